namespace Vexa.Game.Player;

public sealed partial class PlayerModule
{
    /// <summary>The tasks of a main chapter, as far as they were ever tried.</summary>
    public ChapterTask GetChapterTaskData(int chapterId) => data.ChapterTaskData.GetValueOrDefault(chapterId) ?? new ChapterTask();

    /// <summary>Whether a task of a chapter was ever done.</summary>
    public bool GetChapterTaskEnableReward(int chapterId, int index) => GetChapterTaskData(chapterId).Status.ElementAtOrDefault(index);

    /// <summary>The rewards that wait, by chapter.</summary>
    public Dictionary<int, List<int>> GetChapterTaskEnableRewardInfo(out int total)
    {
        var waiting = data.ChapterTaskData
            .Where(static pair => Done(pair.Value) > pair.Value.RewardCount)
            .ToDictionary(static pair => pair.Key, static pair => Enumerable.Range(pair.Value.RewardCount, Done(pair.Value) - pair.Value.RewardCount).ToList());
        total = waiting.Values.Sum(static rewards => rewards.Count);
        return waiting;
    }

    /// <summary>Collects the rewards of a chapter's tasks. They come in order, whichever tasks were done.</summary>
    public void RewardChapterTask(int chapterId)
    {
        var task = GetChapterTaskData(chapterId);
        var (first, done) = (task.RewardCount, Done(task));
        if (done <= first)
            return;
        task.RewardCount = done;
        SetDirty();
        foreach (var reward in ChapterRows[chapterId].TaskRewards.Take(done).Skip(first))
            GameDataManager.Instance.AddProp(reward);
    }

    public void RewardAllChatperTask()
    {
        foreach (var chapter in data.ChapterTaskData.Keys.ToArray())
            RewardChapterTask(chapter);
    }

    private static int Done(ChapterTask task) => task.Status.Count(static done => done);
}
