/*
 * Hands out the chests of main chapters, in order. RewardChapter and RewardRank point at the next
 * chest, and TakeChest moves them on; the ChapterChest counter holds how many wait. That counter
 * is derived, so UpdateRewardCount has to run after each change of the pointer, the unlocked
 * chapter or the survival time.
 */
namespace Vexa.Game.Player;

public sealed partial class PlayerModule
{
    private const int ChestsAChapter = 3;

    /// <summary>How many chests of main chapters wait.</summary>
    public int IsHaveChapterChest() => (int)Counters.GetDataField(DataFieldName.ChapterChest);

    public int GetRewardChapter() => Math.Min(data.RewardChapter, GetAllChapterCount());

    /// <summary>
    /// Past the last chapter this is 3, all taken, to go with the last chapter that
    /// GetRewardChapter then gives.
    /// </summary>
    public int GetRewardRank() => data.RewardChapter > GetAllChapterCount() ? ChestsAChapter : data.RewardRank;

    public override void UpdateValue()
    {
        GetChapterTaskEnableRewardInfo(out var tasks);
        RedotMgr.Instance.SetRedNodeState(RedotMgr.RedPathType.ChapterChestBtn, IsHaveChapterChest());
        RedotMgr.Instance.SetRedNodeState(RedotMgr.RedPathType.ChapterTaskNode, tasks);
    }

    /// <summary>Collects the next chest.</summary>
    public void CollectReward()
    {
        if (IsHaveChapterChest() <= 0)
            return;
        var (items, equipment) = TakeChest();
        Counters.AddDataField(DataFieldName.OpenChest, 1);
        Grant(items, equipment);
    }

    public void CollectAllReward()
    {
        var (items, equipment) = (new List<PropInfo>(), new List<EquipmentGetParam>());
        Counters.AddDataField(DataFieldName.OpenChest, IsHaveChapterChest());
        // The counter stays as it is during the loop, as only Grant recounts.
        for (var left = IsHaveChapterChest(); left > 0; left--)
        {
            var chest = TakeChest();
            items.AddRange(chest.Items);
            equipment.AddRange(chest.Equipment);
        }
        // There may be hundreds, after a long time or out of an old save.
        Grant([.. items.GroupBy(static item => item.PropID, static (id, all) => new PropInfo(id, all.Sum(static item => item.Count)))], [.. equipment]);
    }

    /// <summary>Counts the chests that wait: three for each passed chapter, and those earned by surviving in the highest.</summary>
    public void UpdateRewardCount()
    {
        // With chapter 4 unlocked and the pointer at chapter 2, rank 1, this is 2, so 2 * 3 - 1 =
        // 5 chests wait, plus those of chapter 4.
        var passed = Math.Min(data.UnLockChapter, GetAllChapterCount() + 1) - data.RewardChapter;
        Counters.SetDataField(DataFieldName.ChapterChest, passed * ChestsAChapter + CalRewardRank() - data.RewardRank);
    }

    /// <summary>
    /// Chests earned in the highest chapter: with times 60, 120, 180, 240, surviving 130 seconds
    /// gives 2. The last time is not compared.
    /// </summary>
    private int CalRewardRank()
    {
        if (ChapterRows.GetOrDefault(data.UnLockChapter) is not { TimeArr: { Length: > 1 } times })
            return 0;
        var rank = times.Length - 1;
        while (rank > 0 && data.SurvivalTime < times[rank - 1])
            rank--;
        return rank;
    }

    private (PropInfo[] Items, EquipmentGetParam[] Equipment) TakeChest()
    {
        var (row, rank) = (ChapterRows[data.RewardChapter], data.RewardRank);
        // After rank 2 the pointer goes to rank 0 of the next chapter; row and rank still hold the
        // chest being taken.
        if (++data.RewardRank == ChestsAChapter)
            (data.RewardChapter, data.RewardRank) = (data.RewardChapter + 1, 0);
        return (row.ChestPropRewards[rank], rank < row.ChestEquipmentRewards.Length ? row.ChestEquipmentRewards[rank] : []);
    }

    private void Grant(PropInfo[] items, EquipmentGetParam[] equipment)
    {
        UpdateRewardCount();
        SetDirty();
        GameDataManager.Instance.AddProp(items);
        GameDataManager.Instance.AddEquipment(equipment);
    }
}
