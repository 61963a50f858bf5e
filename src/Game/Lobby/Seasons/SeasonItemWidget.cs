/*
 * Paints one season tier: its gift with the right state, the points it needs and their colour, all
 * read from the season module when OnEnter runs.
 */
using Vexa.Engine.Drawing;

namespace Vexa.Game.Lobby;

/// <summary>A tier of the season with its gift.</summary>
public sealed partial class SeasonItemWidget : UIWindowWidget
{
    private static readonly Colour Reached = Colour.Parse("#FFE9A8"), Ahead = Colour.Parse("#C9C2E8");

    private static SeasonModule Season => GameDataManager.Instance.SeasonModule;

    public void OnEnter(SeasonCfg cfg)
    {
        // Taken is tested first, so a tier already rewarded never asks CanTake and cannot show as
        // ready.
        var state = Season.seasonData.rewarded.Contains(cfg.ID) ? GiftState.Taken : Season.CanTake(cfg) ? GiftState.Ready : GiftState.Ahead;
        WidgetOn<GiftCellWidget>(m_tf_propItem).Show(
            cfg.Reward[0][0], state, LocalizationMgr.Instance.GetText(cfg.StepTitle, TextSheet.UI), () => LandscapePropRewardView.ShowIf(Season.RequestGetReward(cfg.ID)));
        m_text_Points.Text = $"{cfg.Points:N0}";
        m_text_Points.Colour = cfg.Points <= Season.seasonData.point ? Reached : Ahead;
    }
}
