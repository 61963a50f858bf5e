namespace GameConfig.Chapter;

public sealed class ActivityChallenge : BeanBase
{
    [Key]
    public int ID { get; init; }

    public string Title { get; init; } = "";

    public int ChallengeType { get; init; }

    [JsonPropertyName("unlockId")]
    public int UnlockId { get; init; }

    public int MapID { get; init; }

    [JsonPropertyName("bg")]
    public int Bg { get; init; }

    [JsonPropertyName("bg_Color")]
    public string BgColor { get; init; } = "";

    [JsonPropertyName("banner")]
    public int Banner { get; init; }

    [JsonPropertyName("haveRank")]
    public bool HaveRank { get; init; }

    [JsonPropertyName("get_desc")]
    public string GetDesc { get; init; } = "";

    public PropQualityInfo[] DisplayRewards { get; init; } = [];

    public PropInfo[] ClearanceRewards { get; init; } = [];

    public int[] DebuffEntryArr { get; init; } = [];

    public int ChallengeTimes { get; init; }
}
