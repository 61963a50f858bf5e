using System.Diagnostics.CodeAnalysis;
using GameConfig;
using Vexa.Engine;
using Vexa.Engine.Hosts;
using Vexa.Framework;
using Vexa.Game.Online;
using Vexa.Game.Player;

namespace Vexa.Game.Tests.Player;

/// <summary>A player in a game without a screen, whose days pass as quickly as a test likes.</summary>
public abstract class PlayerFixture : IDisposable
{
    private HeadlessHost host;

    protected PlayerFixture() => Begin([], TimeSpan.Zero);

    protected static GameDataManager Player => GameDataManager.Instance;

    protected static PlayerModule Profile => Player.PlayerModule;

    protected static Tables Tables => TableManager.Instance.Config;

    protected Clock Real => host.Scene.Clocks.Real;

    public void Dispose()
    {
        GameRun.End();
        host.Dispose();
        GC.SuppressFinalize(this);
    }

    /// <summary>What the back end would have of the player now.</summary>
    protected static Dictionary<string, string> Save()
    {
        ArchiveMgr.Instance.SaveArchive();
        var settings = SettingComponent.Instance;
        return settings.GetAllSettingNames().ToDictionary(static name => name, settings.GetString)!;
    }

    /// <summary>The game is killed and started again with a save, some time later.</summary>
    protected void Restart(Dictionary<string, string> save, TimeSpan later = default)
    {
        var now = TimeSpan.FromSeconds(Real.Now);
        GameRun.End();
        host.Dispose();
        Begin(save, now + later);
    }

    /// <summary>Time goes by while the game runs.</summary>
    protected void Pass(TimeSpan time)
    {
        Jump(time);
        host.StepSeconds(1.1);
    }

    private void Jump(TimeSpan time)
    {
        Real.Scale = time / TimeSpan.FromSeconds(Clocks.StepSeconds);
        host.Step();
        Real.Scale = 1;
    }

    [MemberNotNull(nameof(host))]
    private void Begin(Dictionary<string, string> save, TimeSpan now)
    {
        host = new HeadlessHost();
        GameRun.Begin(host);
        Jump(now);
        foreach (var (name, text) in save)
            SettingComponent.Instance.SetString(name, text);
        TableManager.Instance.Active();
        Player.InitData();
        Player.StartLogic();
    }
}
