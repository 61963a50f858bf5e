using Vexa.Game.Battle.Screens;
using Vexa.Game.Battle.Services;

namespace Vexa.Game.Flow;

/// <summary>The fight itself: moves the level on, second by second, until it is passed.</summary>
[Procedure(GameProcedureDefine.Normal)]
public class ProcedureNormal : IBattleProcedure
{
    /// <summary>How long the fight goes on after the level's end.</summary>
    private const double Extra = 1;

    /// <summary>And how long for whoever stands where a signpost leads on: at double speed he would hardly have read it.</summary>
    private const double ExtraAtSignpost = 6;

    private MapService map = null!;

    protected static GameBattleManager Battle => GameBattleManager.Instance;

    /// <summary>How long the victory waits.</summary>
    protected virtual float RewardDelay => 0.2f;

    /// <summary>Nothing holds the level once its time is over, but nobody wins lying down.</summary>
    protected virtual bool IsCleared => Battle.SceService.HeroService.IsLive;

    private static bool IsCalledOn => UIManager.Instance.GetWindow<LandscapeMainBattleView>() is { IsCalledOn: true };

    public void OnInit() => map = Battle.SceService.MapService;

    /// <summary>A level that is won does not begin anew when a window closes over its last moments.</summary>
    public void OnEnter(GameProcedureDefine last)
    {
        if (!GameState.IsStart && !GameState.IsWon)
            Battle.DelayExe(static () => GameState.IsStart = true, 0);
        ShowDisplay();
        GameEventMgr.Instance.Send(CommonGameEvent.OnGameResume);
    }

    public void OnUpdate(float dt)
    {
        map.AutoGen();
        // Who has skills to choose first does so before anybody comes.
        if (!GameState.IsStart || (map.RealTime == 0 && Battle.SceService.HeroService.PicksDue > 0))
            return;
        var director = map.Director;
        var old = director.Time;
        director.Time = old + GameState.DeltaTime;
        ShowTime(old, director.Time, director.Duration);
        director.Evaluate();
        if (director.Time > director.Duration && IsCleared && director.Time >= director.Duration + (IsCalledOn ? ExtraAtSignpost : Extra))
            Pass();
    }

    protected virtual void ShowDisplay() => UIManager.Instance.ShowWindow<LandscapeMainBattleView>();

    private static void ShowTime(double old, double now, double duration)
    {
        if (Math.Floor(old) == Math.Ceiling(now))
            return;
        var seconds = (int)Math.Clamp(Math.Ceiling(now), 0, Math.Ceiling(duration));
        GameEventMgr.Instance.Send(BattleEvent.OnTimeChange, seconds);
    }

    private void Pass()
    {
        GameState.IsWon = true;
        GameEventMgr.Instance.Send(BattleEvent.OnPassLevel);
        GameState.IsStart = false;
        Battle.DelayExe(static () =>
        {
            GameState.IsOver = true;
            GameEventMgr.Instance.Send(BattleEvent.ChangeProcedure, GameProcedureDefine.Reward);
        }, RewardDelay);
    }
}
