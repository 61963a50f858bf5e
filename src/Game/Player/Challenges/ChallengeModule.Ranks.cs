using GameConfig.Chapter;

namespace Vexa.Game.Player;

/// <summary>The older challenge: three ranks for each chapter of the main line, each with a chest. Chapters count from 1, ranks from 0.</summary>
public sealed partial class ChallengeModule
{
    private const int Ranks = 3;

    private int focusChpater = 1;
    private int focusRank;

    /// <summary>One for each passed chapter, added when somebody asks.</summary>
    private List<ChallengeChapterInfo> Chapters
    {
        get
        {
            CheckAddChpaterInfo();
            return data.ChapterInfoList;
        }
    }

    public IReadOnlyList<ChallengeChapterInfo> GetChapterInfoList() => Chapters;

    /// <summary>Passes the rank that comes next; any other changes nothing.</summary>
    public void AddChapterRank(int chapter, int rank)
    {
        var info = Chapters[chapter - 1];
        if (rank == info.CurRank)
        {
            info.CurRank++;
            GameDataManager.Instance.AddDataField(DataFieldName.ChallengeBattlePass, 1);
            TAMgr.Track(TAMgr.TAType.Challenge, (TAPropertyName.passChapter, chapter), (TAPropertyName.rank, rank));
        }
        SetDirty();
        UpdateRedState();
    }

    /// <summary>For developers: passes so many of the ranks that come next.</summary>
    public void AddChapterRank(int count)
    {
        for (; count > 0 && Chapters.Find(static info => info.CurRank < Ranks) is { } next; count--)
            next.CurRank++;
        GameDataManager.Instance.AddDataField(DataFieldName.ChallengeBattlePass, 1);
        SetDirty();
        UpdateRedState();
    }

    /// <summary>Takes the chest of a rank, once.</summary>
    public bool GetChapterReward(int chapter, int rank)
    {
        var tags = Chapters[chapter - 1].CollectTag;
        if (tags[rank])
            return false;
        tags[rank] = true;
        GameDataManager.Instance.AddProp(GetPropReward(chapter, rank));
        SetDirty();
        UpdateRedState();
        return true;
    }

    public static PropInfo[] GetPropReward(int chapter, int rank) => RowOf(chapter).ChallengeRewards[rank];

    /// <summary>The rows begin anew after the last one.</summary>
    public static Challenge RowOf(int chapter)
    {
        var rows = TableManager.Instance.Config.TbChallenge.DataList;
        return rows[(chapter - 1) % rows.Count];
    }

    /// <summary>Whether a challenge is fought for a rank, on the map of its chapter. The defence has maps of its own.</summary>
    public static bool IsForRank(EchoInfo battle) =>
        battle.Type == WarType.Challenge && TableManager.Instance.Config.TbChapterMain.GetOrDefault(battle.Index)?.MapID == battle.MapID;

    public bool HasCollectReward(int chapter, int rank) => Chapters.ElementAtOrDefault(chapter - 1)?.CollectTag[rank] == true;

    /// <summary>The handicaps of a rank.</summary>
    public static int[] GetChpaterEntry(int chapter, int rank) => RowOf(chapter).DebuffEntryArr[rank];

    public void SetFocusChapter(int chapter, int rank) => (focusChpater, focusRank) = (chapter, rank);

    public int GetFocusChapter() => focusChpater;

    public int GetFocusRank() => focusRank;

    /// <summary>Whether the rank in focus is passed.</summary>
    public bool IsPass() => focusRank < Chapters[focusChpater - 1].CurRank;

    /// <summary>Whether all ranks of a chapter are passed.</summary>
    public bool IsPass(int chapter) => chapter >= 1 && chapter <= Chapters.Count && Chapters[chapter - 1].CurRank >= Ranks;

    /// <summary>The first chapter with a chest left, or else the last one.</summary>
    public int GetFirstFocusIndex() => Chapters.FindIndex(static info => info.CollectTag.Contains(false)) is >= 0 and var first
        ? first
        : Math.Max(0, Chapters.Count - 1);

    /// <summary>A chest waits.</summary>
    public bool IsHaveReward() => data.ChapterInfoList.Exists(static info => info.CollectTag.Take(info.CurRank).Contains(false));

    public void UpdateRedState() => RedotMgr.Instance.SetRedNodeState(RedotMgr.RedPathType.ChallengeReward, IsHaveReward() ? 1 : 0);

    private void CheckAddChpaterInfo()
    {
        while (data.ChapterInfoList.Count < GameDataManager.Instance.PlayerModule.GetRealUnLockChapter() - 1)
            data.ChapterInfoList.Add(new ChallengeChapterInfo());
    }
}
