/*
 * Settles the won battle when the window is created and paints the result: title, kills, time,
 * stars, fighter, gear and gains. The settlement comes early because its result feeds most of what
 * follows. In the endless tower, ShowClimb and ShowPrice also decide whether the buttons for the
 * chest and for going on are shown. OnContinue then chooses what comes next by the chapter flag of
 * the scene.
 */
namespace Vexa.Game.Battle.Screens;

/// <summary>The battle is won: settles it and shows what it has brought.</summary>
public partial class LandscapeRewardNormalView : UIWindow
{
    private const double SecondsToGrow = 0.45;
    private const double SecondsBetweenGains = 0.15;

    public override string UIPath => "Battle/";

    public override UIWindowType GetWindowType() => UIWindowType.WindowTop;

    public override MaskType GetModalType() => MaskType.NormalNoClose;

    private static EndlessChallengeModule Towers => Player.GameDataManager.Instance.EndlessChallengeModule;

    private protected virtual string TitleOf(SettleInfo result) => BattleResult.TitleOf(result);

    protected override void OnRegisterEvent()
    {
        m_btn_back.Clicked.Add(BattleResult.GoHome);
        m_btn_continue.Clicked.Add(OnContinue);
        // The chest is looked up at the click, so it is the one that waits then, not when the
        // window opened.
        m_btn_chest.Clicked.Add(static () => Towers.SetRewarded(BattleResult.TowerType, Towers.GetWaitingChest(BattleResult.TowerType)));
        m_btn_bianqiang.Clicked.Add(() => LandscapeToStrongerView.ShowAfter(this));
        m_btn_statistics.Clicked.Add(static () => UIManager.Instance.ShowWindow<LandscapeStatisticsView>());
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        PlaySound($"Battle/{SoundRes.Sound_Win}");
        var result = BattleResult.Settle(isPass: true, isQuit: false);
        m_text_chapter.Text = TitleOf(result);
        m_text_count.Text = $"{result.MonsterKills}";
        m_text_time.Text = GameUITool.FormatTimeSimple(result.SurvivalTime);
        var kind = GameBattleSetting.Instance.SceneCfg.MapFlag;
        // Set before ShowClimb is handed over, which moves this button to Escape when there is
        // something else to press.
        m_btn_back.Key = Key.Enter;
        if (kind == ChapterFlag.ENDLESS)
            PaintWith(ShowClimb, Towers);
        m_btn_bianqiang.Node.Active = LandscapeToStrongerView.HasWay;
        m_go_KillInfo.Active = kind is not (ChapterFlag.AREA_CHAPTER or ChapterFlag.ENDLESS);
        // Only a main chapter fought as a level has stars; each done task counts for one, whatever
        // its place in the list.
        ShowStars(kind == ChapterFlag.MAIN && result.EchoInfo.Type == WarType.Level, result.TaskInfo.Count(static done => done));
        BattleResult.ShowRoad(m_slider_Slider, result);
        BattleResult.ShowFighter(m_go_Finn, m_go_Other, "show");
        BattleResult.ShowKit(this, m_img_Weapon1Icon, m_go_LeftCardContent);
        BattleResult.ShowLargeGains(this, m_rect_content, result);
        // Comes after ShowLargeGains, which is given this same row. Each gain starts 0.15 s after
        // the one before: the third waits 0.3 s and has its full size at 0.75 s.
        for (var i = 0; i < m_rect_content.Children.Count; i++)
            Grow(m_rect_content.Children[i], i * SecondsBetweenGains);
    }

    /// <summary>A chest that waits has to be taken before the climb goes on.</summary>
    private void ShowClimb()
    {
        m_btn_continue.Node.Active = ShowPrice(BattleResult.TowerType);
        m_btn_chest.Node.Active = Towers.GetWaitingChest(BattleResult.TowerType) > 0;
        m_btn_back.Key = m_btn_continue.Node.Active || m_btn_chest.Node.Active ? Key.Escape : Key.Enter;
    }

    /// <summary>What the next floor costs; no, while a chest waits on the way there.</summary>
    private bool ShowPrice(int tower)
    {
        // Without a config for the floor there is no price to show, and false hides the button to
        // go on, as a waiting chest does.
        if (Towers.GetWaitingChest(tower) > 0 || EndlessChallengeModule.GetCfgBylayer(tower, Towers.EndlessPassLayer(tower)) is not { } floor)
            return false;
        m_img_castIcon.Sprite = IconMgr.Instance.Equip.Get(EquipmentHelper.GetIconID(floor.CastItem[0].PropID, PropQuality.White));
        m_text_CastValue.Text = $"{floor.CastItem[0].Count}";
        return true;
    }

    private void OnContinue()
    {
        switch (GameBattleSetting.Instance.SceneCfg.MapFlag)
        {
            case ChapterFlag.ENDLESS:
                LandscapeEndlessChallengeView.ClimbOn(BattleResult.TowerType);
                break;
            case ChapterFlag.MAIN or ChapterFlag.AREA_CHAPTER:
                BattleResult.BeginNextChapter(this);
                break;
            default:
                Player.GameDataManager.ShowMessageTip("此玩法未开放此功能！");
                break;
        }
    }

    private static void Grow(Node gain, double delay)
    {
        // Zero size hides the gain during its delay; OutBack then overshoots a little before it
        // settles at 1.
        gain.Scale = default;
        Tween.Of(gain).Wait(delay).Scale(gain, 1, SecondsToGrow, Ease.OutBack);
    }

    private void ShowStars(bool hasStars, int count)
    {
        m_go_Star.Active = hasStars;
        // Two done tasks light a and b, but not c.
        m_go_Star_01_Anim_02_a.Active = count >= 1;
        m_go_Star_01_Anim_02_b.Active = count >= 2;
        m_go_Star_01_Anim_02_c.Active = count >= 3;
    }
}
