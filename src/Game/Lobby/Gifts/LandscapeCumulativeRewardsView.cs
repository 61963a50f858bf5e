/*
 * Lists the gifts for the total that was spent, and takes those that are ready with one button.
 * RefreshUI gets the number of ready and taken gifts, an offset for the goals and the sum spent
 * from the module, and works out each state from the place in the list.
 */
namespace Vexa.Game.Lobby;

/// <summary>Gifts for all that a player has spent, taken together.</summary>
public partial class LandscapeCumulativeRewardsView : DialogView
{
    private const string Rule = "每笔消费都会计入总额。总额每到一档就有一份奖励，全部领完后开始新的一轮。";

    private static CumulativeRewardsModule Gifts => GameDataManager.Instance.CumulativeRewardsModule;

    protected override void OnRegisterEvent()
    {
        m_btn_back.Clicked.Add(Close);
        m_btn_start.Clicked.Add(OnStartClick);
        m_btn_gold.Clicked.Add(() => GameDataManager.ShowSimpleInfoBubble(m_btn_gold.Node.Position, LocalizationMgr.Instance.GetText(Rule, TextSheet.UI)));
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        PaintWith(RefreshUI, Gifts);
    }

    private void RefreshUI()
    {
        Gifts.UpdateReardState(out var ready, out var taken, out var from, out var spent);
        // Taken gifts come first, then the ready ones: with taken = 2 and ready = 1, places 0 and
        // 1 are Taken, place 2 is Ready and the rest are Ahead. The offset is added to each goal
        // so that it can be held against spent.
        ShowList<CumulativeRewardsWidget, (CumulativeRewards Row, int Place)>(m_list_Gifts, Gifts.ShowRewards().Select(static (row, i) => (row, i)), (cell, gift) =>
            cell.Display(gift.Row, spent, gift.Row.UnlockPrize + from, gift.Place < taken ? GiftState.Taken : gift.Place < taken + ready ? GiftState.Ready : GiftState.Ahead));
        m_btn_start.Node.Active = ready > 0;
        m_text_gold_total.SetLocalTextFormat("累计充值：{0}", TextSheet.UI, $"{spent:C}");
    }

    private void OnStartClick()
    {
        // Set before GetRewards, so that the reason is in place while the gifts are handed out.
        GameDataManager.Instance.EquipmentAndBagModule.curReason = ChangeReason.CumulativeRewards;
        Gifts.GetRewards();
        UIManager.Instance.ShowWindow<LandscapePropRewardView>();
    }
}
