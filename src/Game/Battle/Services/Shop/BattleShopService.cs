namespace Vexa.Game.Battle.Services;

/// <summary>The merchant of the battlefield: what he offers, and what it costs to see other things.</summary>
public sealed class BattleShopService : ServiceBase
{
    private const int RefreshPrice = 60;
    private const int FewestOffers = 3;
    private const int MostOffers = 4;

    private readonly Dictionary<string, int> otherRefreshCount = [];

    /// <summary>The first offer is free.</summary>
    public BattleShopService() => RefreshRandomItem(pay: false);

    /// <summary>Refreshes paid in this battle.</summary>
    public int RefreshCount { get; private set; }

    /// <summary>Each one costs more than the last.</summary>
    public int NextRefreshPrice => RefreshPrice * (RefreshCount + 1);

    public IReadOnlyList<BattleShopCfg> shopCanBuyList { get; private set; } = [];

    private static GameDataManager Player => GameDataManager.Instance;

    /// <summary>Draws a new offer; false when the player cannot pay for it.</summary>
    public bool RefreshRandomItem(bool pay)
    {
        if (pay && !PayForNow(NextRefreshPrice))
            return false;
        var count = FewestOffers + Chance.Shared.Below(MostOffers - FewestOffers + 1);
        shopCanBuyList = SelectItemsByWeight(TableManager.Instance.Config.InBattleShop.DataList, count);
        if (pay)
            RefreshCount++;
        return true;
    }

    /// <summary>Draws rows, each at most once. A draw past all weights takes nothing, so an offer can be smaller.</summary>
    public static List<BattleShopCfg> SelectItemsByWeight(IEnumerable<BattleShopCfg> rows, int count)
    {
        var left = rows.ToList();
        var chosen = new List<BattleShopCfg>();
        var sum = left.Sum(static row => row.Widget);
        for (var draw = 0; draw < count && left.Count > 0 && sum > 0; draw++)
        {
            var place = Chance.Shared.Between(0, sum + 1);
            var hit = left.FindIndex(row => (place -= row.Widget) <= 0);
            if (hit < 0)
                continue;
            chosen.Add(left[hit]);
            sum -= left[hit].Widget;
            left.RemoveAt(hit);
        }
        return chosen;
    }

    /// <summary>Sells an offer, as often as the player can pay.</summary>
    public void BuyBattleInItem(BattleShopCfg row)
    {
        if (!Pay(row.Price))
            return;
        Player.EquipmentAndBagModule.ClearCacheInfo();
        Player.AddProp(row.PropItemId, row.Count);
        UIManager.Instance.ShowWindow<LandscapePropRewardView>();
    }

    /// <summary>How often something else was paid for in this battle.</summary>
    public int GetOtherRefreshCount(string key) => otherRefreshCount.GetValueOrDefault(key);

    public void RecordOtherRefreshCount(string key, int value) => otherRefreshCount[key] = value;

    /// <summary>Takes battle coins for what lasts no longer than the fight.</summary>
    public static bool PayForNow(int price)
    {
        if (!Pay(price))
            return false;
        GameBattleManager.Instance.SceService.SavePrice(price);
        return true;
    }

    /// <summary>Takes battle coins, or says that there are too few.</summary>
    public static bool Pay(int price)
    {
        if (Player.CostProp((int)PropDefine.BattleCoin, price, ChangeReason.Normal))
            return true;
        GameDataManager.ShowPropNotEnoughTip(PropDefine.BattleCoin);
        return false;
    }
}
