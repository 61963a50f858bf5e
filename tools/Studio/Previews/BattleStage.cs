using System.Diagnostics;
using System.Numerics;
using GameConfig;
using GameConfig.Enum;
using GameConfig.Internal;
using Vexa.Engine;
using Vexa.Engine.Hosts;
using Vexa.Framework;
using Vexa.Game.Battle;
using Vexa.Game.Flow;
using Vexa.Game.Player;
using Vexa.Game.UI;
using VexaAOT;

namespace Vexa.Studio;

/// <summary>A battle on the headless host, from its first second on.</summary>
internal sealed class BattleStage : IDisposable
{
    private const float Apart = 2.2f, Below = 2.4f, SecondsApart = 0.2f;
    private const int Copies = 4;

    private readonly HeadlessHost host;
    private readonly BattleEnter entry = new();

    /// <param name="start">Asks for the battle.</param>
    public BattleStage(HeadlessHost host, Action start)
    {
        this.host = host;
        GameRun.Begin(host);
        VexaResourcesLoader.SetResourceHelper(host.Scene.Add("Resources").Add<DefaultResLoaderHelper>());
        TableManager.Instance.Active();
        LocalizationMgr.Instance.Active();
        IconMgr.Instance.Active();
        GameDataManager.Instance.InitData();
        GameDataManager.Instance.StartLogic();
        start();
        var (before, step) = (Stopwatch.GetTimestamp(), host.Scene.StepNumber);
        Enter();
        (Loading, LoadingSteps) = (Stopwatch.GetElapsedTime(before), host.Scene.StepNumber - step);
    }

    /// <summary>What it took to begin, in time and in steps.</summary>
    public TimeSpan Loading { get; }

    public long LoadingSteps { get; }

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
        host.StepUntil(static () => UIManager.Instance.GetWindow<LandscapeBattleLoadingView>() is null, 5);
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

    public void Dispose()
    {
        entry.OnLeave();
        GameRun.End();
    }

    private void Enter()
    {
        entry.OnEnter();
        if (!host.StepUntil(static () => GameState.IsStart, 20))
            throw new InvalidOperationException("The battle did not begin.");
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
