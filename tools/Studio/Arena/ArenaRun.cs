using Vexa.Engine.Hosts;
using Vexa.Framework;

namespace Vexa.Studio;

/// <summary>An arena without a window, stepped by hand; its monsters hold out long enough to crowd the hero.</summary>
internal sealed class ArenaRun : IDisposable
{
    private readonly HeadlessHost host = new();

    public ArenaRun(int monsters, int shots)
    {
        host.Drawing.IsOn = true;
        BeginGame(host);
        Arena = new Arena(host.Scene, monsters, monsterHealth: 600, shots);
    }

    public Arena Arena { get; }

    /// <summary>Makes the host that of a running game, which the battle's systems expect.</summary>
    public static void BeginGame(Host host)
    {
        if (!GameRun.IsRunning || !ReferenceEquals(GameRun.Host, host))
            GameRun.Begin(host);
    }

    public void Frame()
    {
        Arena.Update();
        Arena.UpdateLate();
        host.Step();
    }

    public void Dispose()
    {
        Arena.End();
        GameRun.End();
        host.Dispose();
    }
}
