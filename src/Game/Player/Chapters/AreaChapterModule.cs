using Common;

namespace Vexa.Game.Player;

/// <summary>
/// How far the player has come on the world map. A chapter counts by its place in the table; the first row, the opening
/// battle, is never recorded.
/// </summary>
[Module(2)]
public sealed partial class AreaChapterModule : ModuleBase<AreaChapterData>
{
    private const int NoStars = 1000;
    private const int Stars = 3;

    private static IReadOnlyList<AreaChapterCfg> Rows => TableManager.Instance.Config.TbAreaChapter.DataList;

    /// <summary>The chapter that the player last looked at.</summary>
    public int selectChatper => data.selectChatper;

    public bool CheckHaveStar(int chapterId, int star) => IsSet(data.chapterStar, chapterId, star);

    public bool CheckRewarded(int chapterId, int star) => CheckHaveStar(chapterId, star) && IsSet(data.chapterReward, chapterId, star);

    public bool CheckCanReward(int chapterId, int star) => CheckHaveStar(chapterId, star) && !IsSet(data.chapterReward, chapterId, star);

    /// <summary>A chapter's stars, and how many of its chests wait.</summary>
    public ChapterTask GetChapterTaskData(int chapterId)
    {
        var stars = Enumerable.Range(1, Stars).ToArray();
        return new ChapterTask
        {
            Status = [.. stars.Select(star => CheckHaveStar(chapterId, star))],
            RewardCount = stars.Count(star => CheckCanReward(chapterId, star)),
        };
    }

    /// <summary>Collects the chest of a star.</summary>
    public bool ChapterStarTaskReward(int chapterId, int star)
    {
        if (!CheckCanReward(chapterId, star))
            return false;
        Collect((PlaceOf(chapterId), star));
        return true;
    }

    /// <summary>Collects the chests of all stars on the map.</summary>
    public void CollectAllChests() => Collect(GetWaitingChests());

    public override void Init() => AtEnd(GameEventMgr.Instance.Listen(ModuleEvent.EnterGameTrigger, CountPassed));

    public override void StartLogic() => UpdateValue();

    public override void UpdateValue() => RedotMgr.Instance.SetRedNodeState(RedotMgr.RedPathType.ChapterChestNode, GetWaitingChests().Length);

    public void SetSelectChapter(int chapterId)
    {
        data.selectChatper = chapterId;
        SetDirty();
        GameEventMgr.Instance.Send(LobbyEventDefine.ChapterSelectChange, chapterId);
    }

    /// <summary>The furthest chapter that the player may enter.</summary>
    public int GetUnLockChapterId() => Rows[Math.Min(data.chapterStar.Count + 1, Rows.Count - 1)].ID;

    /// <summary>Takes in how a run ended. Stars that were earned count in a lost one, too, but only a win adds a chapter.</summary>
    public void AddAreaChapterChallengeData(SettleInfo settleInfo)
    {
        var place = PlaceOf(settleInfo.EchoInfo.Index);
        if (place == 0)
            return;
        while (settleInfo.Pass && data.chapterStar.Count < place)
        {
            data.chapterStar.Add(NoStars);
            data.chapterReward.Add(NoStars);
        }
        if (place > data.chapterStar.Count)
            return;
        for (var star = 1; star <= Math.Min(settleInfo.TaskInfo.Length, Stars); star++)
        {
            if (settleInfo.TaskInfo[star - 1] && !CheckHaveStar(Rows[place].ID, star))
                data.chapterStar[place - 1] += ValueOf(star);
        }
        if (settleInfo.Pass && place == data.chapterStar.Count)
            data.selectChatper = GetUnLockChapterId();
        SetDirty();
        CountPassed();
    }

    /// <summary>The number by which players know a chapter: areas and tiers count through.</summary>
    public static int PlaceOf(int chapterId)
    {
        for (var place = 0; place < Rows.Count; place++)
        {
            if (Rows[place].ID == chapterId)
                return place;
        }
        return 0;
    }

    /// <summary>A run leaves out chapters, which count as passed all the same. Saves of former versions have not counted them.</summary>
    private void CountPassed()
    {
        var me = GameDataManager.Instance.PlayerModule;
        while (me.GetRealUnLockChapter() <= data.chapterStar.Count)
            me.PassChapter();
    }

    private void Collect(params (int Place, int Star)[] chests)
    {
        foreach (var (place, star) in chests)
            data.chapterReward[place - 1] += ValueOf(star);
        SetDirty();
        // There may be hundreds, after a long time or out of an old save.
        GameDataManager.Instance.AddProp([.. chests.SelectMany(static chest => Rows[chest.Place].ChestPropRewards[chest.Star - 1])
            .GroupBy(static item => item.PropID, static (id, all) => new PropInfo(id, all.Sum(static item => item.Count)))]);
        GameEventMgr.Instance.Send(LobbyEventDefine.ChapterRewardChange);
    }

    /// <summary>An update may have taken away the last chapters.</summary>
    private (int Place, int Star)[] GetWaitingChests() =>
    [
        .. from chapter in data.chapterStar.Zip(data.chapterReward).Take(Rows.Count - 1).Index()
           from star in Enumerable.Range(1, Stars)
           where CommonFun.GetDigitAtPosition(chapter.Item.First, star) > CommonFun.GetDigitAtPosition(chapter.Item.Second, star)
           select (chapter.Index + 1, star),
    ];

    private static bool IsSet(List<int> entries, int chapterId, int star) =>
        PlaceOf(chapterId) is > 0 and var place && place <= entries.Count && CommonFun.GetDigitAtPosition(entries[place - 1], star) == 1;

    private static int ValueOf(int star) => star switch { 1 => 1, 2 => 10, _ => 100 };
}
