/*
 * Draws one step of a fund. Whether its chapter is reached decides the line, the marks and the
 * colour of the level, and each grade gets a gift cell. Show asks the module for the state of each
 * gift and turns it into a GiftState by StateOf; the cell keeps the claim action only while that
 * state is Ready.
 */
using GameConfig.Player;
using Vexa.Engine.Drawing;
using State = Vexa.Game.Player.GrowthFundViewModule.State;

namespace Vexa.Game.Lobby;

/// <summary>A step of a fund: the chapter, and a gift for each line.</summary>
public sealed partial class LandscapeGrowthFundItem : UIWindowWidget
{
    private static readonly Colour Reached = Colour.Parse("#2B1D33");
    private static readonly Colour Ahead = Colour.Parse("#C9C2E8");

    private static GrowthFundViewModule Funds => GameDataManager.Instance.GrowthFundViewModule;

    public void Show(GrowthFund row)
    {
        var isReached = GrowthFundViewModule.IsUnLock(row.ID);
        m_tf_line.Active = m_go_On.Active = isReached;
        m_go_Ahead.Active = m_go_Off.Active = !isReached;
        m_text_lv.Text = $"{row.Lv}";
        m_text_lv.Colour = isReached ? Reached : Ahead;
        ShowRow<GiftCellWidget, int>(m_go_Gifts, Enumerable.Range(0, GrowthFundViewModule.Grades.Count), (cell, line) =>
        {
            var grade = GrowthFundViewModule.Grades[line];
            // Rewards is read by the place of the grade in Grades, so a row needs an entry for
            // each grade; only the first reward of an entry is shown.
            cell.Show(row.Rewards[line][0], StateOf(Funds.GetStateBy(row.ID, grade)), "", () => LandscapePropRewardView.ShowIf(Funds.ClaimReward(row.ID, grade)));
        });
    }

    private static GiftState StateOf(State state) => state switch
    {
        State.CanClaim => GiftState.Ready,
        State.Claimed => GiftState.Taken,
        State.UnBuy => GiftState.Locked,
        _ => GiftState.Ahead,
    };
}
