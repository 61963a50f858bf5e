using static Common.CommonEnum;

namespace Vexa.Game.Player;

/// <summary>A collection whose things are unlocked, get stars and levels, and are worn: pets, wings, artifacts.</summary>
public abstract class CompanionModule<TData, TStar, TLevel> : ModuleBase<TData>, IAttributeSource, ICompanions
    where TData : class, ICompanionData, new()
    where TStar : CollectionStar
    where TLevel : CollectionLevel
{
    private const string Lacking = "道具不足";

    /// <summary>Stars of those that the player has.</summary>
    public IReadOnlyDictionary<int, int> Stars => data.unlockStar;

    /// <summary>What is worn, by place from 1; 0 stands for nothing, and what has no row any more doesn't show.</summary>
    public IReadOnlyDictionary<int, int> Worn => data.Worn.Where(worn => worn.Value == 0 || StarRow(worn.Value, 0) is not null).ToDictionary();

    public abstract int AttributePlace { get; }

    /// <summary>How many can be worn together.</summary>
    public virtual int Places => 1;

    IEnumerable<CollectionStar> ICompanions.All => StarRows.Where(static row => row.Star == 0);

    protected static Tables Rows => TableManager.Instance.Config;

    protected abstract IReadOnlyList<TStar> StarRows { get; }

    protected abstract IReadOnlyList<TLevel> LevelRows { get; }

    protected abstract (EventId Star, EventId Level, EventId Worn) News { get; }

    /// <summary>Marked while one of them could help more.</summary>
    protected abstract RedPathType Badge { get; }

    public override void Init()
    {
        AtEnd(GameEventMgr.Instance.Listen(LobbyEventDefine.UpdateRedStateEvent, UpdateValue));
        AtEnd(GameEventMgr.Instance.Listen(LobbyEventDefine.PropChange, OnPropChange));
    }

    public override void UpdateValue() => RedotMgr.Instance.SetRedNodeState(Badge, StarRows.Count(row => row.Star == 0 && CanHelp(row.ItemId)));

    /// <summary>
    /// Whether it could go along to an empty place, or the player can pay for a star of what he wears, or for something new if nothing waits to go along.
    /// Stars of the others bring nothing.
    /// </summary>
    public bool CanHelp(int id)
    {
        var worn = Worn.Values.Where(static one => one > 0).ToArray();
        var (free, waiting) = (Places - worn.Length, StarRows.Count(row => row.Star == 0 && IsUnlock(row.ItemId) && !worn.Contains(row.ItemId)));
        return worn.Contains(id) ? CanPay(id) : free > 0 && (IsUnlock(id) || free > waiting && CanPay(id));
    }

    /// <summary>Unlocks it, or gives it one more star.</summary>
    public CommonRet RequestStarUp(int id)
    {
        var star = data.unlockStar.GetValueOrDefault(id);
        if (StarRow(id, star) is not { UpgradeItem.Length: > 0 } row)
            return CommonRet.ArtifactFullStar;
        if (!Pay(row.UpgradeItem))
            return CommonRet.ItemNotEnough;
        data.unlockStar[id] = star + 1;
        Tell(News.Star);
        return CommonRet.Sccuss;
    }

    public CommonRet RequestLevelUp(int id)
    {
        if (!IsUnlock(id))
            return CommonRet.ComonError;
        data.unlockLevel.TryAdd(id, 1);
        var level = data.unlockLevel[id];
        if (LevelRow(id, level) is not { UpgradeItem.Length: > 0 } row)
            return CommonRet.ArtifactFullStar;
        if (!Pay(row.UpgradeItem))
            return CommonRet.ItemNotEnough;
        data.unlockLevel[id] = level + 1;
        Tell(News.Level);
        return CommonRet.Sccuss;
    }

    /// <summary>What all that is worn gives at its present stars.</summary>
    public ModuleAttributeInfo GetAttributeInfo() => Worn.OrderBy(static worn => worn.Key)
        .Select(worn => StarRow(worn.Value, data.unlockStar.GetValueOrDefault(worn.Value))).OfType<TStar>()
        .Aggregate(new ModuleAttributeInfo(), (sum, row) => sum + Of(row));

    CollectionStar ICompanions.Row(int id, int star) => StarRow(id, star)!;

    CommonRet ICompanions.Wear(bool isOn, int id, int place) => Wear(isOn, id, place);

    protected bool IsUnlock(int id) => data.unlockStar.ContainsKey(id);

    /// <summary>Who has more stars than there are by now has the most.</summary>
    protected TStar? StarRow(int id, int star) => StarRows.Where(row => row.ItemId == id && row.Star <= star).MaxBy(static row => row.Star);

    protected TLevel? LevelRow(int id, int level) =>
        StarRow(id, 1) is { } first ? LevelRows.FirstOrDefault(row => row.Group == first.Group && row.ID == level) : null;

    protected CommonRet Wear(bool isOn, int id, int place)
    {
        if (!IsUnlock(id))
            return CommonRet.NotUnLockArtifact;
        data.Worn[place] = isOn ? id : 0;
        Tell(News.Worn);
        return CommonRet.Sccuss;
    }

    /// <summary>The entry that a star brings into battle; 0 for none.</summary>
    protected virtual int EntryOf(TStar row) => 0;

    /// <summary>Pets, wings and artifacts are paid from one purse. Coins come by the hundred in a fight, and pay for none of them.</summary>
    private void OnPropChange(int id, int count, int change)
    {
        if (id == (int)PropDefine.EndlessKey)
            UpdateValue();
    }

    private bool CanPay(int id) => StarRow(id, data.unlockStar.GetValueOrDefault(id)) is { UpgradeItem.Length: > 0 } row && GameDataManager.Instance.EnoughProp(row.UpgradeItem);

    private static bool Pay(PropInfo[] price)
    {
        if (GameDataManager.Instance.CostProp(price))
            return true;
        GameDataManager.ShowMessageTip(Lacking);
        return false;
    }

    private ModuleAttributeInfo Of(TStar row)
    {
        var info = new ModuleAttributeInfo { EntryArr = EntryOf(row) is > 0 and var entry ? [entry] : [] };
        foreach (var attribute in row.Attributes)
            info.AttrDic.Add(attribute.Type, attribute.Value);
        return info;
    }

    private void Tell(EventId news)
    {
        SetDirty();
        GameEventMgr.Instance.Send(news);
    }
}

/// <summary>What all of these collections save.</summary>
public interface ICompanionData : IModuleData
{
    /// <summary>Stars by id; what has none is still locked.</summary>
    Dictionary<int, int> unlockStar { get; }

    /// <summary>Levels by id; without one it stands at 1.</summary>
    Dictionary<int, int> unlockLevel { get; }

    Dictionary<int, int> Worn { get; }
}
