using System.Diagnostics;
using System.Numerics;
using GameConfig;
using GameConfig.Enum;
using GameConfig.Internal;
using Vexa.Engine;
using Vexa.Engine.Hosts;
using Vexa.Framework;
using Vexa.Game.Battle;
using Vexa.Game.Battle.Screens;
using Vexa.Game.Flow;
using Vexa.Game.Lobby;
using Vexa.Game.Player;
using Vexa.Game.UI;
using Vexa.Samples;
using VexaAOT;

namespace Vexa.Studio;

/// <summary>A battle on the headless host, from its first second on.</summary>
internal sealed class BattleStage : IDisposable
{
    private const float Apart = 2.2f, Below = 2.4f, SecondsApart = 0.2f;
    private const int Copies = 4;

    private readonly HeadlessHost host;
    private IAppEnter entry = new BattleEnter();

    /// <param name="start">Asks for the battle.</param>
    public BattleStage(HeadlessHost host, Action start)
    {
        this.host = host;
        GameRun.Begin(host);
        VexaResourcesLoader.SetResourceHelper(host.Scene.Add("Resources").Add<DefaultResLoaderHelper>());
        GameStart.LoadAll();
        start();
        Loading = Enter();
    }

    /// <summary>How long the player waited for the battle.</summary>
    public TimeSpan Loading { get; }

    /// <summary>Some fights begin with skills to choose.</summary>
    private static bool IsChoosing => UIManager.Instance.GetWindow<LandscapeSelectSkillView>() is { Visible: true };

    /// <summary>A map with the hero on it, or what stands and flies on one, several times in a row, each a little further in its movement. None when the template belongs elsewhere.</summary>
    public static BattleStage? Show(HeadlessHost host, string path)
    {
        if (path.Split('/') is not ["Prefab", var folder, var name])
            return null;
        var isMap = folder == "Map";
        var kind = ResPath.Effect;
        if (!isMap && !Enum.TryParse(folder, out kind))
            return null;
        var stage = new BattleStage(host, () => Visit(map => !isMap || map.ResourceID == name));
        if (!isMap)
            stage.LineUp(kind, name);
        return stage;
    }

    /// <summary>The game was closed, and goes on with what it has saved of the battle.</summary>
    public void Resume()
    {
        entry.OnLeave();
        UIManager.Instance.CloseAllWindows();
        host.Step(2);
        Enter();
    }

    /// <summary>Leaves the battle for the town; answers with how long that took.</summary>
    public TimeSpan GoHome()
    {
        var before = Stopwatch.GetTimestamp();
        Leave();
        GC.Collect();
        entry = new LobbyEnter();
        entry.OnEnter();
        return Stopwatch.GetElapsedTime(before) + WaitFor(static () => UIManager.Instance.GetWindow<LandscapeMainLobbyView>() is not null);
    }

    /// <summary>Ends the battle, and goes nowhere yet.</summary>
    public void Leave()
    {
        entry.OnLeave();
        UIManager.Instance.CloseAllWindows();
        VexaResourcesLoader.Unload();
    }

    public void Dispose()
    {
        entry.OnLeave();
        GameRun.End();
    }

    private TimeSpan Enter()
    {
        var before = Stopwatch.GetTimestamp();
        entry.OnEnter();
        return Stopwatch.GetElapsedTime(before)
            + WaitFor(static () => (GameState.IsStart || IsChoosing) && UIManager.Instance.GetWindow<LandscapeBattleLoadingView>() is null);
    }

    /// <summary>Steps until something is there; answers with how long that takes in a window, which shows no step earlier than it is due.</summary>
    private TimeSpan WaitFor(Func<bool> isThere)
    {
        var (time, start) = (TimeSpan.Zero, Stopwatch.GetTimestamp());
        while (!isThere())
        {
            // What is loaded meanwhile needs its own time, however fast the steps are.
            if (Stopwatch.GetElapsedTime(start).TotalSeconds > 60)
                throw new InvalidOperationException("The next part of the game did not open.");
            var before = Stopwatch.GetTimestamp();
            host.Step();
            time += TimeSpan.FromSeconds(Math.Max(Clocks.StepSeconds, Stopwatch.GetElapsedTime(before).TotalSeconds));
        }
        return time;
    }

    private static void Visit(Func<MapCfg, bool> isWanted)
    {
        var map = TableManager.Instance.Config.InMap.DataList.FirstOrDefault(isWanted) ?? throw new InvalidOperationException("No row of InMap has this scene.");
        GameDataManager.Instance.StartBattle(WarType.AreaChapter, 0, map.ID, BattleType.Task, BattleDiff.Dif1);
    }

    private void LineUp(ResPath kind, string name)
    {
        var battle = GameBattleManager.Instance;
        var first = battle.PlaceOf(battle.SceService.HeroService.heroEntity) + new Vector2(-Apart * (Copies - 1) / 2, -Below);
        for (var i = 0; i < Copies; i++)
        {
            battle.CreateResContent(ResourceType.TEMPLATE, name, kind, first + new Vector2(Apart * i, 0), out _);
            host.StepSeconds(SecondsApart);
        }
    }
}
