namespace Vexa.Game.Player;

/// <summary>The saved profile and progress.</summary>
public sealed class PlayerData : IModuleData
{
    public double Level { get; set; } = 1;
    public double Exp { get; set; }
    public string Name { get; set; } = "";

    /// <summary>Seconds since 1970 of the last new name.</summary>
    public long ChangeNameTime { get; set; }
    public string Icon { get; set; } = "0";
    public int Frame { get; set; }
    public double Enegry { get; set; } = 30;
    public double GoldCoin { get; set; }
    public double Diamonds { get; set; }
    public double ReviveCoin { get; set; }
    public double TalentPoint { get; set; }
    public double ChallengePoint { get; set; }
    public double EndlessChallengePoint { get; set; }
    public int currJob { get; set; } = 1;

    /// <summary>When this was last saved; the earliest of all times before the player's first day.</summary>
    public DateTime LastOnlineTime { get; set; }
    public DateTime LastReplyEnegryTime { get; set; }
    public DateTime LastPayTime { get; set; }
    public DateTime UnlockChapterTime { get; set; }
    public int Chapter { get; set; } = 1;
    public int UnLockChapter { get; set; } = 1;

    /// <summary>Most seconds survived in the highest chapter, as long as it isn't passed.</summary>
    public int SurvivalTime { get; set; }

    /// <summary>The chapter whose chest comes next, and which of its three.</summary>
    public int RewardChapter { get; set; } = 1;
    public int RewardRank { get; set; }
    public bool IsFirstLoginDay { get; set; }

    /// <summary>How strong the player is, for the rankings.</summary>
    public int FightValue { get; set; }

    /// <summary>Minutes played in all.</summary>
    public double PlayTime { get; set; }

    /// <summary>Minutes played since the last level, up to the last run.</summary>
    public double LastUpgradeTime { get; set; }

    /// <summary>By chapter, how many runs were passed, lost and given up.</summary>
    public Dictionary<int, int[]> MainChapterChallengeData { get; set; } = [];
    public Dictionary<int, ChapterTask> ChapterTaskData { get; set; } = [];
}
