using System.Collections;
using Vexa.Engine;
using Vexa.Engine.Hosts;

namespace Vexa.Framework;

/// <summary>The run of the game in this process, from the launch scene to the end at which every singleton is forgotten.</summary>
public static class GameRun
{
    private static Host? host;
    private static Action? launch;
    private static bool isEnding;

    public static Host Host => host ?? throw new InvalidOperationException("No game is running; call GameRun.Begin first.");

    public static Scene Scene => Host.Scene;

    /// <summary>The secret that client and back end share.</summary>
    public static string EnvelopeKey { get; private set; } = "";

    /// <summary>From the beginning of a run to the moment when it starts to end.</summary>
    public static bool IsRunning => host is not null && !isEnding;

    /// <summary>Starts a run on a host whose scene is still empty; a run under way ends first.</summary>
    public static void Begin(Host ownHost, string envelopeKey = "", Action? setUpLaunchScene = null)
    {
        End();
        TLogger.Instance.Release();
        (host, launch, EnvelopeKey) = (ownHost, setUpLaunchScene, envelopeKey);
        _ = TLogger.Instance;
        launch?.Invoke();
    }

    /// <summary>Ends the run once this step is over, and begins it anew on the same host.</summary>
    public static void Restart()
    {
        Scene.Start(Again(Host, EnvelopeKey, launch));

        static IEnumerator Again(Host host, string envelopeKey, Action? setUpLaunchScene)
        {
            yield return Wait.EndOfFrame;
            if (GameRun.host != host)
                yield break;
            host.Scene.Clocks.Engine.Scale = 1;
            Begin(host, envelopeKey, setUpLaunchScene);
        }
    }

    /// <summary>Destroys what is in the scene and brings all shared state back to that of a fresh process. The host stays.</summary>
    public static void End()
    {
        if (host is null)
            return;
        isEnding = true;
        foreach (var node in Scene.Roots.ToArray())
            node.DestroyNow();
        SingletonMamager.Release();
        AutoResetHandler.AutoResetAction();
        (host, launch, EnvelopeKey) = (null, null, "");
        isEnding = false;
    }
}
