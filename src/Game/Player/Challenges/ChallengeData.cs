namespace Vexa.Game.Player;

/// <summary>The saved progress in challenges.</summary>
public sealed class ChallengeData : IModuleData
{
    /// <summary>An entry for each main chapter that is open for them.</summary>
    public List<ChallengeChapterInfo> ChapterInfoList { get; set; } = [];

    /// <summary>Today's tries by the challenge's row.</summary>
    public Dictionary<int, ActivityChallengeInfo> ActivityChallengeInfo { get; set; } = [];

    public DefenceChallengeInfo DefenceChallengeInfo { get; set; } = new();
}

/// <summary>The three ranks of a chapter's challenge.</summary>
public sealed class ChallengeChapterInfo
{
    /// <summary>Ranks passed.</summary>
    public int CurRank { get; set; }

    /// <summary>Whose chest was taken.</summary>
    public bool[] CollectTag { get; set; } = new bool[3];
}

/// <summary>How often something was tried since its last new day.</summary>
public sealed class ActivityChallengeInfo
{
    public DateTime ResetTime { get; set; }

    public int ChallengeTimes { get; set; }
}

public sealed class DefenceChallengeInfo
{
    /// <summary>Floors held.</summary>
    public int CurentFloor { get; set; }
}
