using GameConfig.Shop;

namespace Vexa.Game.Player;

/// <summary>Rewards for buying on several days, whatever it is. When all are collected, the next day begins anew.</summary>
public sealed class ShopModuleAccChargeDay : ShopModulePartBase
{
    private AccChargeDayInfo Info => data.AccChargeInfo;

    public int GetAccDays() => Info.AccDays;

    public static IReadOnlyList<AccChargeDay> GetConfigList() => Rows.TbAccChargeDay.DataList;

    public ReceiveState GetRewardState(int id)
    {
        if (Info.ClaimedList.Contains(id))
            return ReceiveState.Received;
        return Rows.TbAccChargeDay.GetOrDefault(id) is { } node && Info.AccDays >= node.Day ? ReceiveState.Receivable : ReceiveState.NotReceive;
    }

    public bool HasReward() => GetConfigList().Any(node => GetRewardState(node.ID) == ReceiveState.Receivable);

    public bool ClaimNodeReward(int id)
    {
        if (GetRewardState(id) != ReceiveState.Receivable)
            return false;
        Info.ClaimedList.Add(id);
        Tell();
        Player.AddProp(Rows.TbAccChargeDay[id].Props);
        return true;
    }

    /// <summary>How full the bar is, on which all rewards stand equally far apart.</summary>
    public float GetShowPrg()
    {
        var (sum, before, nodes) = (0f, 0, GetConfigList());
        foreach (var node in nodes)
        {
            sum += Math.Clamp((Info.AccDays - before) / (float)(node.Day - before), 0, 1) / nodes.Count;
            before = node.Day;
        }
        return sum;
    }

    public override void InitData() => Refresh();

    public override void OnNextDay()
    {
        Refresh();
        GameEventMgr.Instance.Send(LobbyEventDefine.AccChargeDayEvent);
    }

    public override void OnPaySuccess(int shopId)
    {
        if (!FunctionUnlockMgr.Instance.IsAction(FunctionUnlockMgr.FunctionType.LimitedPack) || ServerTimeMgr.Instance.IsSameDay(Info.LastAccTime))
            return;
        Info.LastAccTime = Now;
        AddDay();
    }

    /// <summary>For developers: counts a day on which nothing was bought.</summary>
    public void TestAddAccDay() => AddDay();

    /// <summary>For developers: the days begin anew, and today can count.</summary>
    public void TestClearAccData()
    {
        (Info.AccDays, Info.LastAccTime) = (0, Now.AddDays(-2));
        Info.ClaimedList.Clear();
        Tell();
    }

    private void AddDay()
    {
        Info.AccDays++;
        Tell();
    }

    private void Tell()
    {
        SetDirty();
        GameEventMgr.Instance.Send(LobbyEventDefine.AccChargeDayEvent);
        GameEventMgr.Instance.Send(LobbyEventDefine.UpdateRedStateEvent);
    }

    /// <summary>Whoever took the last gift late has bought on more days than it needs: they count for the next ones.</summary>
    private void Refresh()
    {
        if (GetConfigList().Any(node => !Info.ClaimedList.Contains(node.ID)) || ServerTimeMgr.Instance.IsSameDay(Info.LastAccTime))
            return;
        Info.AccDays = Math.Max(0, Info.AccDays - GetConfigList()[^1].Day);
        Info.ClaimedList.Clear();
        SetDirty();
    }
}
