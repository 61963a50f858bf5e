using GameConfig.Chapter;

namespace Vexa.Game.Player;

/// <summary>The daily challenge: which difficulties are open, when the next try is due, what it earns, and the shop for its points.</summary>
[Module(25)]
public sealed class DaliyChallengeModule : ModuleBase<DaliyChallengeData>, IBattleRecord
{
    private const int Hour = 3600;

    public WarType WarType => WarType.DayChallenge;

    private static Table<int, DailyChallenge> Rows => TableManager.Instance.Config.TbDailyChallenge;

    private static DateTime Now => ServerTimeMgr.Instance.GetNowTime();

    public override void Init() => AtEnd(GameEventMgr.Instance.Listen(LobbyEventDefine.UpdateRedStateEvent, UpdateValue));

    public override void InitData()
    {
        base.InitData();
        Refresh();
        // The clock may have been put back since.
        if (data.LastTime > Now)
            data.LastTime = Now;
    }

    public override void UpdateValue() => RedotMgr.Instance.SetRedNodeState(RedotMgr.RedPathType.DaliyChallenge, EnableChallenge() ? 1 : 0);

    /// <summary>A new day fills the shop.</summary>
    public void Refresh()
    {
        if (ServerTimeMgr.Instance.IsSameDay(data.InitTime))
            return;
        data.InitTime = Now;
        data.BuyItems.Clear();
        SetDirty();
    }

    /// <summary>The highest difficulty that is open, by progress on the map or by a victory in the one before.</summary>
    public int GetUnLockRank()
    {
        var chapter = GameDataManager.Instance.PlayerModule.GetRealUnLockChapter();
        return Rows.DataList.Where(row => row.UnLockChapter <= chapter).Select(static row => row.ID).Append(data.BestRank).Max();
    }

    /// <summary>Seconds since the last one ended.</summary>
    public int GetCoolTime() => (int)Math.Min((Now - data.LastTime).TotalSeconds, int.MaxValue);

    /// <summary>Seconds until a difficulty can be tried; below 1 it can now.</summary>
    public int GetWaitTime(DailyChallenge row) => row.CoolTime * Hour - GetCoolTime();

    public bool EnableChallenge() => GetWaitTime(HighestOpen) < 1;

    /// <summary>The row of the highest difficulty that is open, or else the first.</summary>
    public DailyChallenge HighestOpen => Rows.GetOrDefault(GetUnLockRank()) ?? Rows.DataList[0];

    public void RecordData(int rank, bool isPass)
    {
        if (isPass)
            data.BestRank = Math.Max(data.BestRank, Rows.GetOrDefault(rank + 1)?.ID ?? rank);
        data.LastTime = Now;
        SetDirty();
    }

    public IEnumerable<SettlePropInfo> GetPassReward(SettleInfo result) =>
        GetDaliyChallengeReward(result.EchoInfo.Index, result.Wave, result.Pass, out _);

    public void Record(SettleInfo result)
    {
        if (!result.IsQuit)
            GameDataManager.Instance.PlayerModule.AddDaliyChallengeData(result);
        RecordData(result.EchoInfo.Index, result.Pass);
    }

    /// <summary>A part for each wave survived, and the chests that were reached; a victory brings all of them.</summary>
    public static List<SettlePropInfo> GetDaliyChallengeReward(int rank, int waves, bool isPass, out int chests)
    {
        var row = Rows[rank];
        var chestList = row.ChallengeRewards;
        var step = chestList.Length > 0 ? row.Wave / chestList.Length : 0;
        chests = isPass ? chestList.Length : step > 0 ? Math.Min(waves / step, chestList.Length) : 0;
        return
        [
            .. row.FixedReward.Select(prop => new SettlePropInfo(prop.PropID, prop.Count * waves))
                .Concat(chestList.Take(chests).SelectMany(SettlePropInfo.Of))
                .Where(static prop => prop.PropCount > 0)
                .GroupBy(static prop => prop.PropID, static (id, parts) => new SettlePropInfo(id, parts.Sum(static part => part.PropCount))),
        ];
    }

    /// <summary>Still for sale today.</summary>
    public bool HasItem(int id) => !data.BuyItems.Contains(id);

    /// <summary>Hands over what was paid for; once a day.</summary>
    public bool Get(int id)
    {
        if (!HasItem(id) || TableManager.Instance.Config.TbChallengeShop.GetOrDefault(id) is not { } row)
            return false;
        data.BuyItems.Add(id);
        GameDataManager.Instance.AddProp(row.Item.PropID, row.Item.Count, PropQuality.White, ChangeReason.ChallengeShop);
        SetDirty();
        TAMgr.Track(TAEventName.store_buy, (TAPropertyName.store_type, "DailyChallengeShopBuy"), (TAPropertyName.goods_id, row.Item.PropID), (TAPropertyName.goods_num, row.Item.Count));
        return true;
    }
}
