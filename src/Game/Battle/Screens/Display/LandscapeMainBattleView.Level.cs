using Vexa.Engine.Drawing;
using Vexa.Game.Battle.Services;

namespace Vexa.Game.Battle.Screens;

/// <summary>How far the level has come, what it announces, and what it asks for.</summary>
public partial class LandscapeMainBattleView
{
    private const int Waves = 6;
    private const int Crystals = 4;
    private const int towerLimitCount = 50;
    private const int GoalTries = 12;

    /// <summary>An area chapter ends after five minutes.</summary>
    private const int SecondsToWin = 300;
    private const int SecondsToHurry = 60;
    private const float SecondsToAdmire = 3;
    private const float MaskDelay = 0.1f;

    private int currWave;
    private int currActiveCount;

    /// <summary>An area chapter took too long. Newcomers may take as long as they like for their first fight, and whoever has beaten the boss to gather what he has lost.</summary>
    public static bool IsOutOfTime => Run.Type == WarType.AreaChapter && !IsFirstBattle && !Victory.IsNear && Services.StatisticsService.SurvivalTime > SecondsToWin;

    /// <summary>The hero stands where the way goes on, and need only say so.</summary>
    public bool IsCalledOn => _landscapeMainBattleDownWidget.IsCalledOn;

    public void ChangeChatIconBtnState(bool isShown) => m_btn_Chat.Node.Active = isShown;

    public void ChangeHeightLevelUIChat(bool isShown, IReadOnlyList<ChatInfo> lines, SceneTriggerHelper speaker)
    {
        m_go_UIChat.Active = isShown;
        if (!isShown)
            return;
        // Words in passing stand in the same place, and need no answer.
        m_go_UIChatTop.Active = false;
        uiChatWidget.StartChat(lines, speaker);
    }

    public void ChangeHeightLevelUIChatTop(bool isShown, IReadOnlyList<ChatInfo> lines)
    {
        m_go_UIChatTop.Active = isShown && !m_go_UIChat.Active;
        if (m_go_UIChatTop.Active)
            uiChatTopWidget.StartChat(lines);
    }

    public void UserDoHeightLevelUIChatFinish(SceneTriggerHelper speaker, bool isMet)
    {
        m_go_UIChat.Active = false;
        _landscapeMainBattleDownWidget.UserDoHeightLevelUIChatFinish(speaker, isMet);
    }

    /// <summary>Monsters have come through; too many of them lose the battle.</summary>
    public void AddTowerMonsterCount()
    {
        Services.StatisticsService.PassedMonsters++;
        ShowTower();
        if (Services.StatisticsService.PassedMonsters == towerLimitCount + 1)
            Battle.DelayExe(static () => EventMgr.Send(BattleEvent.PushProcedure, GameProcedureDefine.Failed), 1);
    }

    public void ActiveCrystalState(bool isShown)
    {
        m_go_shuijing.Active = isShown;
        m_go_AreaChapterModel.Active = !isShown;
        currActiveCount = 0;
        ShowCrystals();
    }

    /// <summary>One crystal more shines; the last one lets the level go on.</summary>
    public void AddActiveCrystal()
    {
        currActiveCount = Math.Min(Crystals, currActiveCount + 1);
        ShowCrystals();
        m_text_shuijing.Get<Animator>()!.Play("pop", 0, 0);
        if (currActiveCount < Crystals)
            return;
        EventMgr.Send(BattleEvent.BackMainProcedure);
        AddUITimer(SecondsToAdmire, () => ActiveCrystalState(false));
    }

    /// <summary>Closes over the field, has something done in the dark, and opens again.</summary>
    public void ShowLevelMask(Action? inTheDark, Action? after = null)
    {
        m_go_ChangeLevelMask.Active = false;
        m_go_ChangeLevelMask.Active = true;
        m_uiAnimator_ChangeLevelMaskAnim.Intro(then: () =>
        {
            inTheDark?.Invoke();
            if (IsDestroyed)
                return;
            m_uiAnimator_ChangeLevelMaskAnim.Outro(MaskDelay, () =>
            {
                m_go_ChangeLevelMask.Active = false;
                after?.Invoke();
            });
        });
    }

    private void OnTimeLineEvent(TimeLineEvent news, object parameter)
    {
        switch (news)
        {
            case TimeLineEvent.BossStep:
                EventMgr.Send(BattleEvent.ChangeProcedure, GameProcedureDefine.Boss);
                break;
            case TimeLineEvent.WaveMonster:
                currWave++;
                ShowWave(currWave, Waves);
                EventMgr.Send(BattleEvent.ChangeProcedure, GameProcedureDefine.WaveMonster);
                break;
            case TimeLineEvent.SceneEvent when parameter is GenSceneEventData { colliderEventIds: var triggers } && triggers.Contains(1):
                EventMgr.Send(BattleEvent.ChangeProcedure, GameProcedureDefine.Teleport);
                break;
            case TimeLineEvent.WaitPlayerToTrigger when parameter is WaitPlayerToTriggerData goal:
                OpenGoal(goal);
                break;
            case TimeLineEvent.HideSceneTrigger when parameter is HideTriggerData { hideTriggerNames: var names }:
                Services.MapService.HideMapTriggerByNames(names);
                break;
            case TimeLineEvent.TutorialMaskTrigger when Numbers(parameter) is [var x, var y, var z, var step]:
                UIManager.Instance.ShowWindow<LandscapeTutorialMaskView>(mask => mask.SetPos(new(x, y, z), (int)step));
                break;
            case TimeLineEvent.InMapEvent when Run.Type == WarType.AreaChapter:
                EventMgr.Send(BattleEvent.PushProcedure, GameProcedureDefine.LandscapeInMapView);
                break;
            case TimeLineEvent.InBattleSubMap2:
                LandscapeInMap2View.Open(haveClose: false);
                break;
            case TimeLineEvent.InBattleStartTips:
                UIManager.Instance.ShowWindow<LandscapeInBattleStartTipsView>(title => title.Teach($"{parameter}"));
                break;
            case TimeLineEvent.InBattleClear:
                UIManager.Instance.ShowWindow<LandscapeInBattleClearView>();
                break;
            case TimeLineEvent.InCommonTips:
                UIManager.Instance.ShowWindow<LandscapeInBattleCommonTipsView>(tip => tip.SetId(LocalizationMgr.Instance.GetText($"{parameter}")));
                break;
            case TimeLineEvent.InShowTowerUIBar:
                m_go_exp.Active = true;
                ShowTower();
                break;
            case TimeLineEvent.InShowShuijingUIBar:
                ActiveCrystalState(true);
                break;
        }
    }

    /// <summary>None unless the text holds nothing but numbers.</summary>
    private static float[] Numbers(object parameter)
    {
        var numbers = new List<float>();
        foreach (var part in $"{parameter}".Split(','))
        {
            if (!float.TryParse(part, System.Globalization.CultureInfo.InvariantCulture, out var number))
                return [];
            numbers.Add(number);
        }
        return [.. numbers];
    }

    /// <summary>Opens a place for the hero, near him if the level wants it so, and may have the level wait there.</summary>
    private static void OpenGoal(WaitPlayerToTriggerData goal)
    {
        var (map, place) = (Services.MapService, System.Numerics.Vector2.Zero);
        if (goal.ResetPos)
        {
            // Nobody can reach what stands in a pond.
            var turn = MathCommonFunction.random.NextFloat() * MathF.Tau;
            for (var tries = 0; tries == 0 || (tries < GoalTries && map.IsInWall(place, 1)); tries++)
            {
                place = Services.HeroService.HeroPosition + goal.distance * MathCommonFunction.Direction(turn + tries * MathF.Tau / GoalTries);
                map.FixAirBoundsPosition(ref place);
                map.PositionFix(ref place, 1.5f, 1.5f);
            }
        }
        // The level would wait for ever at a place that the map doesn't have.
        if (map.OpenMapTriggerByName(goal.triggerName, goal.ResetPos, place) is not { } trigger)
            return;
        if (goal.needInWaitProcedure)
            EventMgr.Send(BattleEvent.ChangeProcedure, GameProcedureDefine.WaitPlayerToTrigger);
        if (goal.doOnce)
            trigger.Enter(null);
    }

    /// <summary>A daily challenge has waves of its own, and all the time in the world.</summary>
    private void OnWaveChange(int wave, int most)
    {
        m_go_AreaChapterModel.Active = true;
        m_go_TimeLeft.Active = false;
        ShowWave(wave, most);
    }

    private void ShowWave(int wave, int most)
    {
        m_text_AreaChapterPrgress.SetLocalTextFormat("波次{0}/{1}", TextSheet.UI, wave, most);
        m_img_StarProgress.FillAmount = (float)wave / most;
    }

    private void ShowTower()
    {
        var passed = Services.StatisticsService.PassedMonsters;
        m_text_lv.Text = $"{passed}";
        m_img_exp.FillAmount = (float)passed / towerLimitCount;
    }

    private void ShowCrystals() => m_text_shuijing.SetLocalTextFormat("激活水晶：{0}/{1}", TextSheet.UI, currActiveCount, Crystals);

    /// <summary>The display says what can't be done any more, and an area chapter when its time runs out.</summary>
    private void OnWaveTimerCall()
    {
        tasks.ShowMissed();
        if (!GameState.IsRunning || GameState.IsOver || Run.Type != WarType.AreaChapter || IsFirstBattle)
            return;
        var left = SecondsToWin - Services.StatisticsService.SurvivalTime;
        m_go_TimeLeft.Active = left <= SecondsToHurry && !Victory.IsNear;
        m_text_AreaChapterTimePrgress.Text = GameUITool.FormatTimeSimple(Math.Max(0, left));
        if (IsOutOfTime)
            EventMgr.Send(BattleEvent.PushProcedure, GameProcedureDefine.Failed);
    }
}
