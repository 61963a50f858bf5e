/*
 * Grants, takes and counts the player's items, whether they are held as a currency or in the bag.
 * PropCurrencyDic decides which: an id found there goes to PlayerModule.CurrencyDic, any other to
 * EquipmentAndBagModule. The AddProp overloads unpack arrays, dictionaries, texts or settled items
 * and end, item by item, in the one that takes an id, a count, a quality and a reason. A price of
 * several items is checked whole by EnoughProp before CostProp takes its first part.
 */
using System.Globalization;

namespace Vexa.Game.Player;

public sealed partial class GameDataManager
{
    /// <summary>The item that stands for each currency.</summary>
    public static IReadOnlyDictionary<PlayerCurrencyType, PropDefine> CurrencyPropDic { get; } = new Dictionary<PlayerCurrencyType, PropDefine>
    {
        [PlayerCurrencyType.Exp] = PropDefine.Exp,
        [PlayerCurrencyType.GoldCoin] = PropDefine.GoldCoin,
        [PlayerCurrencyType.Diamonds] = PropDefine.Diamonds,
        [PlayerCurrencyType.Energy] = PropDefine.Enegry,
        [PlayerCurrencyType.ReviveCoin] = PropDefine.ReviveCoin,
        [PlayerCurrencyType.TalentPoint] = PropDefine.TalentPoint,
        [PlayerCurrencyType.ChallengePoint] = PropDefine.ChallengePoin,
        [PlayerCurrencyType.EndlessChallengePoint] = PropDefine.EndlessKey,
    };

    /// <summary>The currencies by their items; every other item lies in the bag.</summary>
    public static IReadOnlyDictionary<int, PlayerCurrencyType> PropCurrencyDic { get; } =
        CurrencyPropDic.ToDictionary(static pair => (int)pair.Value, static pair => pair.Key);

    public static bool IsCurrencyProp(int id) => PropCurrencyDic.ContainsKey(id);

    /// <summary>Grants an item of any kind. All that a player gets comes this way.</summary>
    public void AddProp(int propID, int count, PropQuality quality = PropQuality.White, ChangeReason reason = ChangeReason.Normal)
    {
        (propID, count) = (PropDefine)propID switch
        {
            PropDefine.PatrolGold => ((int)PropDefine.GoldCoin, GetGoldCoinAmount(count)),
            PropDefine.BattleCoinHandful => ((int)PropDefine.BattleCoin, count),
            _ => (propID, count),
        };
        // Looks for the id that the switch left: two hours of PatrolGold are gold by now, 2 * 500
        // = 1000 if the chapter has no revenue row.
        if (PropCurrencyDic.TryGetValue(propID, out var type))
        {
            var currency = PlayerModule.CurrencyDic[type];
            // Only a tip: the grant goes on, and PlayerCurrency cuts it at Max, so 28 of 30 plus 5
            // ends at 30. A Max of 0 means no limit and is left out.
            if (currency.Max > 0 && currency.Value + count > currency.Max)
                ShowMessageTip("体力已满");
            currency.Add(count, reason);
            // Comes after Add, because the report reads the new amount through GetPropCount.
            TellOfChange(propID, count, reason);
            return;
        }
        EquipmentAndBagModule.AddEquipmentProp(propID, count, quality, 1, reason);
        // Sent only after the key was handed to the bag, and only once the shop is open to the
        // player.
        if (propID == (int)PropDefine.NormalKey && FunctionUnlockMgr.Instance.IsAction(FunctionUnlockMgr.FunctionType.Shop))
            GameEventMgr.Instance.Send(GuideModule.GetCommonKey);
    }

    /// <summary>The gold that so many hours of patrol bring at the player's place on the map.</summary>
    public int GetGoldCoinAmount(int hours) =>
        hours * (TableManager.Instance.Config.TbPatrolRevenue.GetOrDefault(AreaChapterModule.GetUnLockChapterId())?.GoldCoin ?? 500);

    public void AddProp(PropDefine prop, int value) => AddProp((int)prop, value);

    public void AddProp(PropInfo[] infoArr, ChangeReason reason = ChangeReason.Normal, bool isFly = false)
    {
        // Played once for the whole array, before anything is granted.
        if (isFly)
            EffectMgr.PlayEffectCurrentPos(infoArr);
        foreach (var info in infoArr)
            AddProp(info.PropID, info.Count, PropQuality.White, reason);
    }

    public void AddProp(IReadOnlyDictionary<int, int> propDic)
    {
        foreach (var (id, count) in propDic)
            AddProp(id, count);
    }

    /// <summary>Grants what a text names: "1001001,50;1001002,400".</summary>
    public void AddProp(string itemStr) => AddProp([.. itemStr.Split(';', StringSplitOptions.RemoveEmptyEntries)
        .Select(static item => item.Split(',')).Select(static item => new PropInfo(int.Parse(item[0], CultureInfo.InvariantCulture), int.Parse(item[1], CultureInfo.InvariantCulture)))]);

    public void AddProp(int[] ids, int[] counts)
    {
        // Zip would silently stop at the shorter array. With three ids and two counts nothing is
        // granted, and the mismatch is logged.
        if (ids.Length == counts.Length)
            AddProp([.. ids.Zip(counts, static (id, count) => new PropInfo(id, count))]);
        else
            Log.Error("添加道具数量和id个数不对应");
    }

    public void AddProp(IEnumerable<SettlePropInfo> list, ChangeReason reason)
    {
        // Passes on the quality of each item, where the overloads for PropInfo grant everything as
        // White.
        foreach (var info in list)
            AddProp(info.PropID, info.PropCount, info.Quality, reason);
    }

    /// <summary>Takes so many of an item, or nothing when the player has fewer.</summary>
    public bool CostProp(int id, int count, ChangeReason reason = ChangeReason.Cost)
    {
        // A negative count would pass the check for enough and turn the cost into a gain. Zero is
        // let through.
        if (count < 0)
            return false;
        // For items of the bag its module decides whether there are enough, and its answer is
        // returned as it is.
        if (!PropCurrencyDic.TryGetValue(id, out var type))
            return EquipmentAndBagModule.CostEquipmentProp(id, count);
        if (!PlayerModule.CurrencyDic[type].Cost(count, ChangeReason.Cost))
            return false;
        // Reached only when the whole count was taken; the minus marks it as a loss in the report.
        TellOfChange(id, -count, reason);
        return true;
    }

    /// <summary>Takes a whole price of several items, or nothing when one of them is short.</summary>
    public bool CostProp(IReadOnlyCollection<PropInfo> price) =>
        EnoughProp(price) && price.All(info => CostProp(info.PropID, info.Count));

    public bool EnoughProp(int id, int count) => PropCurrencyDic.TryGetValue(id, out var type)
        ? PlayerModule.CurrencyDic[type].Enough(count)
        : GetPropCount(id) >= count;

    /// <summary>
    /// Adds up parts of the same item first: with 50 held, a price of 30 and 30 asks for 60 and
    /// fails, though each part alone would pass. CostProp relies on this, as it takes the parts one
    /// after another and gives none back. An empty price is always enough.
    /// </summary>
    public bool EnoughProp(IEnumerable<PropInfo> price) => price
        .GroupBy(static info => info.PropID, static info => info.Count)
        .All(part => EnoughProp(part.Key, part.Sum()));

    /// <summary>
    /// Currencies are held as doubles and cut to whole numbers here, so 9.7 counts as 9. An item
    /// that the bag doesn't list counts as 0.
    /// </summary>
    public int GetPropCount(int id) => PropCurrencyDic.TryGetValue(id, out var type)
        ? (int)PlayerModule.CurrencyDic[type].Value
        : EquipmentAndBagModule.EquipmentPropDic.GetValueOrDefault(id);

    /// <summary>Coins come by the hundred in a fight: nothing is made up unless somebody listens.</summary>
    private void TellOfChange(int id, int change, ChangeReason reason)
    {
        if (TAMgr.IsHeard)
            TAMgr.Track(TAEventName.resource_change, (TAPropertyName.reason, $"{reason}"), (TAPropertyName.resource_id, id), (TAPropertyName.change_num, change), (TAPropertyName.change_after, GetPropCount(id)));
    }
}
