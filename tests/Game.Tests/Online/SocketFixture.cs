using System.Diagnostics;
using CManager;
using Vexa.Engine;
using Vexa.Engine.Hosts;
using Vexa.Framework;

namespace Vexa.Game.Tests.Online;

/// <summary>A game without a screen whose time stands still while it waits for a server of the test's own.</summary>
public abstract class SocketFixture : IDisposable
{
    private readonly HeadlessHost host = new();

    protected SocketFixture()
    {
        EngineLog.Written += Take;
        GameRun.Begin(host);
        host.Scene.Clocks.Engine.Scale = 0;
        KovGameManager.Instance.InitManager();
    }

    /// <summary>Errors and warnings, without where they came from.</summary>
    protected List<string> Complaints { get; } = [];

    public virtual void Dispose()
    {
        GameRun.End();
        host.Dispose();
        EngineLog.Written -= Take;
        GC.SuppressFinalize(this);
    }

    /// <summary>Steps until something is so; other threads get their time in between.</summary>
    protected void Until(Func<bool> isSo)
    {
        var watch = Stopwatch.StartNew();
        while (!isSo())
        {
            Assert.True(watch.Elapsed.TotalSeconds < 60, "That took too long. " + string.Join('\n', Complaints));
            Step();
            Thread.Sleep(1);
        }
    }

    /// <summary>One step in which that much game time passes.</summary>
    protected void Pass(double seconds)
    {
        host.Scene.Clocks.Engine.Scale = seconds / Clocks.StepSeconds;
        Step();
        host.Scene.Clocks.Engine.Scale = 0;
    }

    protected void Step()
    {
        host.Step();
        KovGameManager.Instance.Update();
        KovGameManager.Instance.LateUpdate();
    }

    private void Take(LogKind kind, string text, string stack)
    {
        if (kind != LogKind.Log)
            Complaints.Add(text);
    }
}
