/*
 * Turns purchases into ranks of rewards that unlock by the day. OnPaySuccess hands the product to
 * GivePackage, then opens the rank that GetShowRank names, provided it is still locked. Rank and
 * reward states are not stored but worked out from the table and the saved records, whose
 * CollectReward list grows through ClaimReward.
 */
using GameConfig.Shop;

namespace Vexa.Game.Player;

/// <summary>Rewards for buying anything at all: a purchase opens a rank, whose rewards come over some days. The next rank waits until they are collected.</summary>
public sealed partial class ShopModuleFirstCharge : ShopModulePartBase
{
    public enum FirstChargeRankState { None = 0, Lock = 1, Open = 2, Close = 3 }

    /// <summary>Whether a rank is left to show.</summary>
    public bool Open => GetShowRank() != -1;

    private List<FirstChargeInfo> Opened => data.FirstChargeInfo;

    /// <summary>Nobody waits for a day that a wrong clock has invented.</summary>
    public override void InitData()
    {
        foreach (var opened in Opened.Where(static opened => opened.OpenTime > Now))
            opened.OpenTime = Now;
    }

    public static IEnumerable<int> GetAllCfgRank() => Rows.TbShopFirstCharge.DataList.Select(static row => row.Rank).Distinct();

    public static FirstCharge[] GetFirstChargeCfgByRank(int rank) => [.. Rows.TbShopFirstCharge.DataList.Where(row => row.Rank == rank)];

    public FirstChargeRankState GetRankState(int rank)
    {
        var rows = GetFirstChargeCfgByRank(rank);
        // Without this an unknown rank would count as Close, since All is true for an empty array.
        if (rows.Length == 0)
            return FirstChargeRankState.None;
        if (Opened.Find(info => info.Rank == rank) is not { } opened)
            return FirstChargeRankState.Lock;
        return rows.All(row => opened.CollectReward.Contains(row.ID)) ? FirstChargeRankState.Close : FirstChargeRankState.Open;
    }

    public ReceiveState GetRewardState(int id)
    {
        if (Rows.TbShopFirstCharge.GetOrDefault(id) is not { } row || Opened.Find(info => info.Rank == row.Rank) is not { } opened)
            return ReceiveState.NotReceive;
        if (opened.CollectReward.Contains(id))
            return ReceiveState.Received;
        // Days count from midnight of the opening day: opened at 22:00, a row with UnLockDay 1 can
        // be taken two hours later, one with 0 at once.
        return Now >= opened.OpenTime.Date.AddDays(row.UnLockDay) ? ReceiveState.Receivable : ReceiveState.NotReceive;
    }

    public int GetReceivableCount() => Rows.TbShopFirstCharge.DataList.Count(row => GetRewardState(row.ID) == ReceiveState.Receivable);

    /// <summary>The first rank that isn't done; -1 when all are.</summary>
    public int GetShowRank() => GetAllCfgRank().Where(rank => GetRankState(rank) != FirstChargeRankState.Close).DefaultIfEmpty(-1).First();

    public bool ClaimReward(int id)
    {
        if (GetRewardState(id) != ReceiveState.Receivable)
            return false;
        var row = Rows.TbShopFirstCharge[id];
        // Receivable implies that the rank has a record, hence the "!". The id is noted before the
        // goods are given, so a second call returns false.
        Opened.Find(info => info.Rank == row.Rank)!.CollectReward.Add(id);
        SetDirty();
        Player.AddProp(row.PropRewards);
        Player.AddEquipment(row.EquipRewards);
        GameEventMgr.Instance.Send(LobbyEventDefine.UpdateRedStateEvent);
        return true;
    }

    public override void OnPaySuccess(int shopId)
    {
        GivePackage(shopId);
        // An open rank blocks the next one. With no rank left, next is -1, which has no rows and
        // gives None, so nothing opens.
        if (!FunctionUnlockMgr.Instance.IsAction(FunctionUnlockMgr.FunctionType.FirstCharge) || GetShowRank() is var next && GetRankState(next) != FirstChargeRankState.Lock)
            return;
        Opened.Add(new FirstChargeInfo { Rank = next, OpenTime = Now });
        SetDirty();
        UpdateRedState();
    }

    public override void UpdateRedState() => RedotMgr.Instance.SetRedNodeState(RedotMgr.RedPathType.FirstCharge, GetReceivableCount());
}
