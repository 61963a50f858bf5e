using Vexa.Engine.Drawing;
using Vexa.Game.Battle.Services;

namespace Vexa.Game.Battle.Screens;

/// <summary>How far the level has come, with its bosses on the way, how fast it runs, and the pause.</summary>
public sealed partial class LevelCornerWidget : UIWindowWidget
{
    private const float HintSeconds = 5;

    private readonly List<BossTipWidget> bossTipWidgets = [];
    private int speedRank = 1;
    private int shownSeconds = -1;
    private bool isAwaited;

    private static ServiceCenter Services => GameBattleManager.Instance.SceService;

    protected override void OnRegisterEvent()
    {
        AddUIEvent(CommonGameEvent.OnGameStart, OnGameStart);
        AddUIEvent(BattleEvent.OnTimeChange, OnTimeChange);
        AddUIEvent(BattleEvent.OnWaveChange, OnWaveChange);
        AddUIEvent(BattleEvent.OnBossKill, _ => ShowBossTips());
        m_btn_pause.Clicked.Add(OnClickPause);
        m_btn_time_speed.Clicked.Add(OnClickTimeSpeed);
    }

    /// <summary>The fight waits for a player who has turned to another window or reads a message, also when it only begins or goes on by itself then.</summary>
    protected override void OnUpdate()
    {
        if (Node.Scene.Input.HasFocus && !UILoadMgr.GetActiveUI(UIDefine.UILoadTip).Exists())
        {
            isAwaited = false;
        }
        else if (!isAwaited && GameState.IsRunning)
        {
            isAwaited = true;
            OnClickPause();
        }
        if (GameState.IsRunning && ClockTime() is var seconds && seconds != shownSeconds)
            m_text_time.Text = GameUITool.FormatTimeSimple(shownSeconds = seconds);
    }

    /// <summary>How long he has fought; a coin rush shows what is left of it.</summary>
    private static int ClockTime() =>
        Services.OutSideAttributeInfo.EchoInfo.Type == WarType.CoinChallenge && Services.MapService.Director is { } level
            ? (int)Math.Ceiling(Math.Max(0, level.Duration - level.Time))
            : Services.StatisticsService.SurvivalTime;

    private void OnGameStart()
    {
        OnTimeChange(Services.MapService.ShowTime);
        foreach (var share in Services.MapService.BossProgress)
        {
            var mark = CreateWidgetByType<BossTipWidget>(m_rect_boss_tip_root)!;
            mark.Node.LocalPosition = new((share - 0.5f) * m_rect_boss_tip_root.Width, 0, 0);
            bossTipWidgets.Add(mark);
        }
        ShowBossTips();
        GameState.TimeScale = 1;
    }

    private void OnTimeChange(int _)
    {
        var director = Services.MapService.Director;
        ShowProgress(director.Duration > 0 ? (float)Math.Clamp(director.Time / director.Duration, 0, 1) : 0);
    }

    /// <summary>A daily challenge has no clock: its waves say how far it is.</summary>
    private void OnWaveChange(int wave, int most)
    {
        m_text_time.Node.Active = false;
        ShowProgress((wave - 1f) / most);
    }

    private void ShowProgress(float share)
    {
        m_img_progress.FillAmount = share;
        m_text_progress.Text = $"{MathF.Floor(share * 100) / 100:0%}";
    }

    private void ShowBossTips()
    {
        for (var i = 0; i < bossTipWidgets.Count; i++)
            bossTipWidgets[i].SetDie(i < Services.StatisticsService.BossProgress);
    }

    private static void OnClickPause()
    {
        if (GameState.IsRunning)
            GameEventMgr.Instance.Send(BattleEvent.PushProcedure, GameProcedureDefine.Pause);
    }

    /// <summary>Double speed has to be opened, or comes with any purchase.</summary>
    private void OnClickTimeSpeed()
    {
        if (!FunctionUnlockMgr.Instance.IsAction(FunctionUnlockMgr.FunctionType.BattleTimer) && GameDataManager.Instance.DataFieldModule.GetDataField(DataFieldName.Recharge) <= 0)
        {
            m_rect_time_speed.Active = true;
            GameBattleManager.Instance.DelayExe(() =>
            {
                if (!IsDestroyed)
                    m_rect_time_speed.Active = false;
            }, HintSeconds);
            return;
        }
        speedRank = speedRank == 1 ? 2 : 1;
        GameState.TimeScale = speedRank;
        m_text_time_speed.Text = $"x{speedRank}";
    }
}
