using Vexa.Engine;
using Vexa.Engine.Drawing;
using Vexa.Framework;

namespace Vexa.Studio;

/// <summary>An arena without a window, stepped by hand; its monsters hold out long enough to crowd the hero.</summary>
internal sealed class ArenaRun : IDisposable
{
    private readonly Scene scene = new();

    public ArenaRun(int monsters, int shots)
    {
        BeginGame(scene);
        scene.System<SceneRenderer>();
        Arena = new Arena(scene, monsters, monsterHealth: 600, shots);
    }

    public Arena Arena { get; }

    /// <summary>Makes the scene that of a running game, which the battle's systems expect.</summary>
    public static void BeginGame(Scene scene)
    {
        if (GameRun.IsRunning && ReferenceEquals(GameRun.Scene, scene))
            return;
        var folder = Path.Combine(Path.GetTempPath(), "vexa-studio");
        GameRun.Begin(scene, new GameFacts { DataFolder = folder, PackagedFolder = folder });
    }

    public void Frame()
    {
        Arena.Update();
        Arena.UpdateLate();
        scene.Step();
    }

    public void Dispose()
    {
        Arena.End();
        GameRun.End();
    }
}
