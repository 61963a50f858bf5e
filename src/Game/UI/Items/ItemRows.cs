namespace Vexa.Game.UI;

/// <summary>Rewards and prices, as many as there are. The node is a panel of the style "rewards" or "prices".</summary>
public static class ItemRows
{
    /// <summary>A cell for each reward; a tap explains it.</summary>
    public static void ShowRewards(this UIWindowBase window, Node row, IEnumerable<SettlePropInfo> rewards) =>
        window.ShowRow<EquipmentItemWidget, SettlePropInfo>(row, rewards, static (cell, reward) =>
        {
            cell.ShowItemDate(reward);
            cell.ClearEvent();
            cell.Init((_, _, place) => Explain(reward, place));
        });

    public static void ShowRewards(this UIWindowBase window, Node row, PropInfo[] rewards) =>
        window.ShowRewards(row, SettlePropInfo.Of(rewards));

    /// <summary>What each thing costs, and in red what the player has too little of.</summary>
    public static void ShowPrices(this UIWindowBase window, Node row, IEnumerable<PropInfo> prices) =>
        window.ShowRow<PriceWidget, PropInfo>(row, prices, static (cell, price) => cell.ShowPrice(price.PropID, price.Count));

    /// <summary>Equipment is worth a look at all that it can do, and so is a gem that the player has; a few words are enough for the rest.</summary>
    public static void Explain(SettlePropInfo item, Vector3 place)
    {
        if (ItemMarks.IsEquipment(item.PropID))
            ShowPropMgr.Instance.ShowProp(ShowPropType.EquipmentShow, item.PropID, item.Quality, 1);
        else if (GameDataManager.Instance.EquipmentAndBagModule.GemInfoDic.Values.FirstOrDefault(gem => gem.ID == item.PropID) is { UID: > 0 } gem)
            ShowPropMgr.Instance.ShowProp(ShowPropType.Gem, gem.UID);
        else
            GameDataManager.ShowInfoBubble(place, item.PropID);
    }
}
