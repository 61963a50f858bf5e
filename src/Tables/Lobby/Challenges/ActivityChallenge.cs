namespace GameConfig.Chapter;

/// <summary>A card of the challenge tab; its id is the mode.</summary>
public sealed class ActivityChallenge : BeanBase
{
    [Key]
    public int ID { get; init; }

    /// <summary>Its name.</summary>
    [Row(nameof(Tables.LocalzationCommon))]
    public string Title { get; init; } = "";

    /// <summary>The page that shows it.</summary>
    public int ChallengeType { get; init; }

    /// <summary>The function that opens it.</summary>
    [JsonPropertyName("unlockId")]
    [Row(nameof(Tables.TbFunctionUnlock), OrNone = true)]
    public int UnlockId { get; init; }

    /// <summary>Above 0 it can be played.</summary>
    public int MapID { get; init; }

    /// <summary>Its background, from 0 to 3.</summary>
    [JsonPropertyName("bg")]
    [Between(0, 3)]
    public int Bg { get; init; }

    /// <summary>Colour of its frame.</summary>
    [JsonPropertyName("bg_Color")]
    public string BgColor { get; init; } = "";

    /// <summary>Its picture.</summary>
    [JsonPropertyName("banner")]
    public int Banner { get; init; }

    /// <summary>Has a ranking.</summary>
    [JsonPropertyName("haveRank")]
    public bool HaveRank { get; init; }

    /// <summary>What it is.</summary>
    [JsonPropertyName("get_desc")]
    [Row(nameof(Tables.LocalzationCommon))]
    public string GetDesc { get; init; } = "";

    /// <summary>What can be won.</summary>
    public PropQualityInfo[] DisplayRewards { get; init; } = [];

    /// <summary>What a victory gives.</summary>
    public PropInfo[] ClearanceRewards { get; init; } = [];

    /// <summary>Handicaps.</summary>
    [Row(nameof(Tables.InMapEffect))]
    public int[] DebuffEntryArr { get; init; } = [];

    /// <summary>Tries a day.</summary>
    public int ChallengeTimes { get; init; }
}
