using GameConfig.Chapter;

namespace Vexa.Game.Player;

public sealed partial class PlayerModule
{
    private static Table<int, ChapterMain> ChapterRows => TableManager.Instance.Config.TbChapterMain;

    /// <summary>The selected main chapter, one that exists.</summary>
    public int GetChapter() => Math.Min(data.Chapter, GetAllChapterCount());

    public int GetUnLockChapter() => Math.Min(data.UnLockChapter, GetAllChapterCount());

    /// <summary>One more than the chapters passed, also beyond the last one.</summary>
    public int GetRealUnLockChapter() => data.UnLockChapter;

    public int GetPassChapter() => Math.Clamp(data.Chapter - 1, 0, GetAllChapterCount());

    public static int GetAllChapterCount() => ChapterRows.DataList.Count;

    /// <summary>Most seconds survived in the highest chapter.</summary>
    public int GetSurvivalTime() => data.SurvivalTime;

    public void SetChapter(int chapter)
    {
        if (chapter > data.UnLockChapter)
            return;
        data.Chapter = chapter;
        SetDirty();
        GameEventMgr.Instance.Send(ModuleEvent.PlayerOnFieldChange, PlayerFiled.Chapter, chapter);
    }

    /// <summary>Takes in how a run of the main line ended. Only runs of the highest chapter count.</summary>
    public void OnSurvival(int time, bool pass)
    {
        if (data.Chapter < data.UnLockChapter || ChapterRows.GetOrDefault(data.UnLockChapter) is null)
            return;
        if (pass)
            PassChapter();
        else
            KeepSurvival(time);
    }

    /// <summary>The longest time that the player has stood in the highest chapter opens its chests, one after the other.</summary>
    public void KeepSurvival(int time)
    {
        data.SurvivalTime = Math.Max(data.SurvivalTime, time);
        UpdateRewardCount();
        SetDirty();
    }

    /// <summary>Opens the next chapter, for the first win of a chapter of either map.</summary>
    public void PassChapter()
    {
        data.Chapter = ++data.UnLockChapter;
        data.SurvivalTime = 0;
        data.UnlockChapterTime = Now;
        Counters.AddDataField(DataFieldName.ChapterPass, 1);
        UpdateRewardCount();
        SetDirty();
        GameEventMgr.Instance.Send(ModuleEvent.PlayerOnFieldChange, PlayerFiled.UnLockChapter, data.UnLockChapter);
        GameEventMgr.Instance.Send(GuideModule.UpChapterEventID);
        GameEventMgr.Instance.Send(LobbyEventDefine.UnlcokChapterAddEvent);
    }

    /// <summary>For developers: the main line begins anew.</summary>
    public void GM_ClearChapter() => (data.Chapter, data.UnLockChapter, data.SurvivalTime) = (1, 1, 0);

    /// <summary>The handicaps of a chapter's task battle.</summary>
    public static int[] GetChapterTaskEntry(int chapterId) => ChapterRows[chapterId].TaskEntry;

    /// <summary>What the victory in a challenge of the day gives.</summary>
    public static PropInfo[] GetActivityChallengeReward(int id, bool pass) =>
        pass ? TableManager.Instance.Config.TbActivityChallenge.GetOrDefault(id)?.ClearanceRewards ?? [] : [];

    /// <summary>Counts a run of a main chapter as passed (0), lost (1) or given up (2), and the tasks done in it.</summary>
    public void AddMainChapterChallengeData(SettleInfo settleInfo, int type)
    {
        var (chapter, tag) = (settleInfo.EchoInfo.Index, settleInfo.EchoInfo.Tag);
        if (tag.HasFlag(BattleType.Def))
        {
            if (!data.MainChapterChallengeData.TryGetValue(chapter, out var counts))
                data.MainChapterChallengeData[chapter] = counts = new int[3];
            counts[type]++;
        }
        if (settleInfo.Pass && tag.HasFlag(BattleType.Task))
            Merge((data.ChapterTaskData[chapter] = GetChapterTaskData(chapter)).Status, settleInfo.TaskInfo);
        SetDirty();
    }

    public void AddDaliyChallengeData(SettleInfo settleInfo)
    {
        if (settleInfo.Pass)
            Counters.AddDataField(DataFieldName.ChallengeBattlePass, 1);
    }

    public int GetMainChapterChallengeData(int chapterId, int type) =>
        data.MainChapterChallengeData.TryGetValue(chapterId, out var counts) ? counts[type] : 0;

    /// <summary>What was done once stays done.</summary>
    internal static void Merge(List<bool> done, bool[] news)
    {
        for (var i = 0; i < news.Length; i++)
        {
            if (i == done.Count)
                done.Add(news[i]);
            else
                done[i] |= news[i];
        }
    }
}
