/*
 * Settles a lost battle while the window is being created, then fills the window from the
 * SettleInfo that comes back and from the battle's services. The pictures, gains and road are
 * drawn by BattleResult, which other result windows share. Continuing only goes to the lobby,
 * since the settlement is already done by then.
 */
namespace Vexa.Game.Battle.Screens;

/// <summary>The battle is lost: settles it and shows what is left of it.</summary>
public partial class LandscapeFailedNormalView : UIWindow
{
    /// <summary>More gains take a second row, and the room of the last skill.</summary>
    private const int GainsInARow = 8;

    public override string UIPath => "Battle/";

    public override MaskType GetModalType() => MaskType.NormalNoClose;

    /// <summary>
    /// FailedChallengeView overrides this to name the battle by its chapter number.
    /// </summary>
    private protected virtual string TitleOf(SettleInfo result) => BattleResult.TitleOf(result);

    protected override void OnRegisterEvent()
    {
        m_btn_continue.Clicked.Add(BattleResult.GoHome);
        m_btn_bianqiang.Clicked.Add(() => LandscapeToStrongerView.ShowAfter(this));
        m_btn_statistics.Clicked.Add(static () => UIManager.Instance.ShowWindow<LandscapeStatisticsView>());
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        PlaySound($"Battle/{SoundRes.Sound_Lose}");
        var result = BattleResult.Settle(isPass: false, isQuit: false);
        if (LandscapeMainBattleView.IsOutOfTime)
            m_text_Title.SetLocalText("时间到！");
        m_text_chapter.Text = TitleOf(result);
        m_text_count.Text = $"{result.MonsterKills}";
        m_go_KillInfo.Active = GameBattleSetting.Instance.SceneCfg.MapFlag != ChapterFlag.AREA_CHAPTER;
        m_text_time.Text = GameUITool.FormatTimeSimple(result.SurvivalTime);
        m_btn_bianqiang.Node.Active = LandscapeToStrongerView.HasWay;
        BattleResult.ShowFallen(m_go_Finn, m_go_Lying, m_go_Sitting);
        BattleResult.ShowKit(this, m_img_Weapon1Icon, m_go_LeftCardContent);
        BattleResult.ShowRoad(m_slider_Slider, result);
        var best = GameBattleManager.Instance.SceService.OutSideAttributeInfo.MaxTime;
        // A negative best time never lights the mark, nor does an equal one: 120 against 150
        // survived does, 150 against 150 does not.
        m_go_new_record.Active = best >= 0 && best < result.SurvivalTime;
        var gains = BattleResult.ShowGains(this, m_rect_content, result);
        m_go_Gains.Active = gains > 0;
        // The first child is left out of the nodes that DamageShares fills; the whole block hides
        // when it reports none.
        m_go_hurt.Active = DamageShares.Show(this, [.. m_go_hurt.Children.Skip(1)]) > 0;
        // Can only hide the last child, never show it: with nine gains it goes, with eight it
        // stays as DamageShares left it.
        m_go_hurt.Children[^1].Active &= gains <= GainsInARow;
    }
}
