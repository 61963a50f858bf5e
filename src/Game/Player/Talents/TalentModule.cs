using GameConfig.Player;

namespace Vexa.Game.Player;

/// <summary>The two lines of the old talents.</summary>
public enum TalentType { Normal = 0, Vital = 1 }

/// <summary>How far the player had come in the old talents.</summary>
public sealed class TalentData : IModuleData
{
    public Dictionary<TalentType, int> UnLockIndexDic { get; set; } = new() { [TalentType.Normal] = 0, [TalentType.Vital] = 0 };

    /// <summary>They were paid back.</summary>
    public bool IsObsolete { get; set; }
}

/// <summary>The shape of the old talents' way: its length, where each line begins and ends, and the steps that ask for a higher level.</summary>
public sealed record TalentViewInfo(int ItemCount, int NormalFirst, int NormalLast, int VitalFirst, int VitalLast, IReadOnlyList<int> LevelFist, int LevelLimit);

/// <summary>The talents of earlier versions. What a player had spent on them is paid back once; since then they are closed.</summary>
[Module(9)]
public sealed class TalentModule : ModuleBase<TalentData>, IAttributeSource
{
    public int AttributePlace => 8;

    private static GameDataManager Player => GameDataManager.Instance;

    private static Tables Rows => TableManager.Instance.Config;

    public override void StartLogic()
    {
        if (data.IsObsolete)
            return;
        RevertOldTalent();
        data.IsObsolete = true;
        SetDirty();
    }

    /// <summary>The last step that the player has on a line; 0 for none.</summary>
    public int GetTalentData(TalentType line) => data.IsObsolete ? 0 : data.UnLockIndexDic.GetValueOrDefault(line);

    /// <summary>The player has none of them.</summary>
    public bool AllLock() => Enum.GetValues<TalentType>().All(line => GetTalentData(line) == 0);

    /// <summary>The player has all of them.</summary>
    public bool AllUnLock() => Enum.GetValues<TalentType>().All(line => GetTalentData(line) >= StepsOf(line).Last().ID);

    public static TalentViewInfo GetTalentViewInfo()
    {
        var steps = Rows.TbTalentEntry.DataList;
        var (normal, vital) = (StepsOf(TalentType.Normal), StepsOf(TalentType.Vital));
        return new TalentViewInfo(steps.Count, normal.First().ID, normal.Last().ID, vital.First().ID, vital.Last().ID,
            [.. steps.Where((step, place) => step.Level > (place == 0 ? 0 : steps[place - 1].Level)).Select(static step => step.ID)], GetLevelLimit());
    }

    /// <summary>The one step of a line that can follow; 0 when there is none.</summary>
    public int GetNextIndex(TalentType line) => data.IsObsolete ? 0 : StepsOf(line).FirstOrDefault(step => step.ID > GetTalentData(line))?.ID ?? 0;

    /// <summary>Whether a step is the next one, and the player has grown enough for it.</summary>
    public bool IsCurItemAndUnlcok(int index, TalentType line) => index > 0 && index == GetNextIndex(line) && GetLevelLimit() >= index;

    /// <summary>The same, and he can pay for it.</summary>
    public bool IsCanUnlcokTalent(int index, TalentType line) =>
        IsCurItemAndUnlcok(index, line) && GetPrice(Rows.TbTalentEntry[index], line) is { } price && Player.EnoughProp(price.PropID, price.Count);

    public bool IsHaveCanUnlockTalent() => Enum.GetValues<TalentType>().Any(line => IsCanUnlcokTalent(GetNextIndex(line), line));

    /// <summary>Takes the price of the next step and the step with it; false when that is not to be had.</summary>
    public bool UnLockTalent(int index, TalentType line)
    {
        if (!IsCurItemAndUnlcok(index, line))
            return false;
        var price = GetPrice(Rows.TbTalentEntry[index], line);
        if (!Player.CostProp(price.PropID, price.Count))
            return false;
        data.UnLockIndexDic[line] = index;
        SetDirty();
        return true;
    }

    /// <summary>The last step that the player's level allows.</summary>
    public static int GetLevelLimit() => Rows.TbTalentEntry.DataList.LastOrDefault(static step => step.Level <= (int)Player.PlayerModule.Level.Value)?.ID ?? 0;

    /// <summary>Gold for a usual step, points for a key talent.</summary>
    public static PropInfo GetPrice(TalentEntry step, TalentType line) => line == TalentType.Vital
        ? new PropInfo((int)PropDefine.TalentPoint, step.TalentPoint) : new PropInfo((int)PropDefine.GoldCoin, step.GoldCoin);

    public ModuleAttributeInfo GetAttributeInfo()
    {
        var info = new ModuleAttributeInfo { EntryArr = [.. Bought(TalentType.Vital).Where(static step => step.VitalEntry > 0).Select(static step => step.VitalEntry)] };
        foreach (var step in Bought(TalentType.Normal))
            info.AttrDic.Add(step.AttributeType, step.AttributeValue);
        return info;
    }

    /// <summary>Two of the three chests of each rank challenge had held a talent point.</summary>
    private void RevertOldTalent()
    {
        var gold = Bought(TalentType.Normal).Sum(static step => step.GoldCoin);
        var points = Bought(TalentType.Vital).Sum(static step => step.TalentPoint)
            + Player.ChallengeModule.GetChapterInfoList().Sum(static chapter => (chapter.CollectTag[0] ? 1 : 0) + (chapter.CollectTag[2] ? 1 : 0));
        if (gold > 0)
            Player.AddProp(PropDefine.GoldCoin, gold);
        if (points > 0)
            Player.AddProp(PropDefine.TalentPoint, points);
    }

    private static IEnumerable<TalentEntry> StepsOf(TalentType line) => Rows.TbTalentEntry.DataList.Where(step => (line == TalentType.Vital ? step.VitalEntry : step.Entry) > 0);

    private IEnumerable<TalentEntry> Bought(TalentType line) => Rows.TbTalentEntry.DataList.Take(GetTalentData(line));
}
