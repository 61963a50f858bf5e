using Vexa.Engine;

namespace Vexa.Framework;

/// <summary>The run of the game in this process: its scene, and the end at which every singleton is forgotten.</summary>
public static class GameRun
{
    private static Scene? scene;
    private static GameFacts? facts;
    private static Action? launch;
    private static bool isEnding;

    public static Scene Scene => scene ?? throw new InvalidOperationException("No game is running; call GameRun.Begin first.");

    public static GameFacts Facts => facts ?? throw new InvalidOperationException("No game is running; call GameRun.Begin first.");

    /// <summary>From the beginning of a run to the moment when it starts to end.</summary>
    public static bool IsRunning => scene is not null && !isEnding;

    /// <summary>Starts a run in a scene that is still empty; a run under way ends first.</summary>
    public static void Begin(Scene ownScene, GameFacts ownFacts, Action? setUpLaunchScene = null)
    {
        End();
        TLogger.Instance.Release();
        (scene, facts, launch) = (ownScene, ownFacts, setUpLaunchScene);
        _ = TLogger.Instance;
        Launch();
    }

    /// <summary>Puts into the scene what it starts with.</summary>
    public static void Launch() => launch?.Invoke();

    /// <summary>Destroys the scene and brings all shared state back to that of a fresh process.</summary>
    public static void End()
    {
        if (scene is null)
            return;
        isEnding = true;
        scene.Dispose();
        SingletonMamager.Release();
        AutoResetHandler.AutoResetAction();
        (scene, facts, launch) = (null, null, null);
        isEnding = false;
    }
}
