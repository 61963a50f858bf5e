using Vexa.Engine.UI;

namespace Vexa.Game.Lobby;

/// <summary>The season: its twelve tiers on two lines, and how far the player has climbed.</summary>
public sealed partial class LandscapeSeasonView : UIWindow
{
    private const int TiersALine = 6;
    private const float SecondsToClimb = 1;

    /// <summary>Where each line begins, and how far it is to its first tier and on to each other one, as shares of the line.</summary>
    private static readonly (float Start, float ToFirst, float ToNext) Line1 = (0.13f, 0.04f, 0.125f), Line2 = (0.15f, 0.063f, 0.1574f);

    /// <summary>Where the first line's last tier stands. Full, the line goes on from there and leaves the window.</summary>
    private static readonly float LastTier = Line1.Start + Line1.ToFirst + (TiersALine - 1) * Line1.ToNext;

    private const string Rules = "精英和首领会掉落赛季币，每一枚就是一分。升上新段位，就有礼物可拿。新赛季从零开始。";

    public override string UIPath => "Lobby/View/";

    public override UIWindowType GetWindowType() => UIWindowType.WindowTop;

    public override MaskType GetModalType() => MaskType.NormalHaveClose;

    public override UIAnimation DefaultUIAnimation => UIAnimation.None;

    private static SeasonModule Season => GameDataManager.Instance.SeasonModule;

    /// <summary>
    /// How full the two lines are. The first one leads to its six tiers in even steps and, past the last of them, on to the second
    /// line; that one begins where the first tier of the other stands.
    /// </summary>
    public static (float Line1, float Line2) GetProgress(int points, IReadOnlyList<int> tiers)
    {
        var first = Climb(0, Line1);
        return (first, first < 1 ? 0 : Climb(TiersALine, Line2));

        float Climb(int from, (float Start, float ToFirst, float ToNext) line)
        {
            if (points < tiers[from])
                return line.Start + line.ToFirst * points / tiers[from];
            for (var tier = from + 1; tier < from + TiersALine; tier++)
            {
                if (points < tiers[tier])
                    return line.Start + line.ToFirst + line.ToNext * (tier - from - 1 + (float)(points - tiers[tier - 1]) / (tiers[1] - tiers[0]));
            }
            return 1;
        }
    }

    protected override void OnRegisterEvent()
    {
        m_btn_Back.Clicked.Add(Close);
        m_btn_AboutBtn.Clicked.Add(static () => UIManager.Instance.ShowWindow<LandscapeCommonTipsView>(static tips => tips.SetTipsInfo(LocalizationMgr.Instance.GetText(Rules))));
        m_btn_RankBtn.Clicked.Add(static () => UIManager.Instance.ShowWindow<LandscapeRankView>());
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        var me = GameDataManager.Instance;
        m_go_Role.Get<HeroStand>()!.ShowHero(me.HeroModule.GetCurrentHeroInfo().ID);
        m_img_Line1HeadIcon.Sprite = m_img_Line2HeadIcon.Sprite = IconMgr.Instance.OfHead(me.PlayerModule.Icon);
        m_img_Line1FrameIcon.Sprite = m_img_Line2FrameIcon.Sprite = IconMgr.Instance.OfFrame(me.PlayerModule.Frame);
        PaintWith(Refresh, Season);
        AddUITimer(1, ShowTime, isLoop: true);
        ShowTime();
    }

    private void ShowTime() => m_text_Time.SetLocalTextFormat("本赛季剩余时间:{0}", TextSheet.UI, SeasonWidget.GetLeftTime());

    private void Refresh()
    {
        var (season, tiers) = (Season.seasonData, Season.GetSteps());
        m_text_SeasonStep.SetLocalTextFormat("第{0}赛季-挑战赛", TextSheet.UI, season.idx);
        m_text_PlayerSeasonValue.Text = $"{season.point:N0}";
        m_text_MyStep.SetLocalText(tiers.LastOrDefault(tier => tier.Points <= season.point)?.StepTitle ?? "青铜", TextSheet.UI);
        ShowRow<SeasonItemWidget, SeasonCfg>(m_rect_Line1RewardParent, tiers.Take(TiersALine), static (cell, tier) => cell.OnEnter(tier));
        ShowRow<SeasonItemWidget, SeasonCfg>(m_rect_Line2RewardParent, tiers.Skip(TiersALine).Take(TiersALine), static (cell, tier) => cell.OnEnter(tier));
        if (tiers.Length < 2 * TiersALine)
            return;
        var (line1, line2) = GetProgress(season.point, [.. tiers.Select(static tier => tier.Points)]);
        Move(m_slider_Line1Slider, line1, line1 < 1 ? SecondsToClimb : 0);
        Move(m_slider_Line2Slider, line2, SecondsToClimb);
        var isAbove = season.point > tiers[TiersALine - 1].Points;
        (m_go_Line1Marker.Active, m_go_Line2Marker.Active) = (!isAbove, isAbove);
        // Whoever stands on that tier stays in sight.
        var marker = (Panel)m_go_Line1Marker;
        marker.AnchoredPosition = marker.AnchoredPosition with { X = line1 < 1 ? 0 : (LastTier - 1) * ((Panel)m_slider_Line1Slider.Node).Width };
    }

    private static void Move(Slider line, float share, float seconds) => line.Get<UISliderChange>()!.NumberChangeToTarget(share, seconds);
}
