namespace Vexa.Game.Player;

/// <summary>The saved place on the treasure ladder.</summary>
public sealed class EndlessTreasureData : IModuleData
{
    public int Progress { get; set; }
}

/// <summary>A ladder of gifts without an end: one after the other, free, for an advert or bought; after the last comes the first.</summary>
[Module(27)]
public sealed class EndlessTreasureModule : ModuleBase<EndlessTreasureData>
{
    /// <summary>Steps taken so far.</summary>
    public int Progress => data.Progress;

    private static IReadOnlyList<EndlessTreasure> Rows => TableManager.Instance.Config.TbEndlessTreasure.DataList;

    /// <summary>What was bought comes also when the ladder is no longer in sight, or only in the next run.</summary>
    public override void Init() => AtEnd(GameEventMgr.Instance.Listen(LoginPayDefine.OnIAPBuySuccess, OnPaySuccess));

    /// <summary>The steps that come next.</summary>
    public EndlessTreasure[] ShowRewards(int count) =>
        [.. Enumerable.Range(Progress, count).Select(static place => Rows[place % Rows.Count])];

    /// <summary>Gives what a step holds, and leads to the next one. A step that was bought comes in any case; the others have their turn.</summary>
    public void GetRewards(int id)
    {
        var row = TableManager.Instance.Config.TbEndlessTreasure[id];
        var isNext = ShowRewards(1)[0] == row;
        if (!isNext && row.ShopID < 1)
            return;
        TAMgr.Track(TAEventName.endless_treasure, (TAPropertyName.endless_treasure_type, row.Type), (TAPropertyName.endless_treasure_progress, data.Progress));
        if (isNext)
            data.Progress++;
        SetDirty();
        GameDataManager.Instance.AddProp(row.Rewards);
        RedotMgr.Instance.Track(RedotMgr.RedPathType.EndlessTreasure);
    }

    /// <summary>The next step costs no money.</summary>
    public bool HasFreeReward() => Rows.Count > 0 && ShowRewards(1)[0].ShopID < 1;

    private void OnPaySuccess(int shopId)
    {
        if (Rows.FirstOrDefault(step => step.ShopID == shopId) is { } bought)
            GetRewards(bought.ID);
    }
}
