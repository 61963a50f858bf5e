namespace GameConfig.External;

/// <summary>A stop on the route through a stage.</summary>
public sealed class AreaChapterInSwitchCfg : BeanBase
{
    [Key]
    public int ID { get; init; }

    /// <summary>The stage.</summary>
    [Between(1, 4)]
    public int SubArea { get; init; }

    /// <summary>The step of the route; the player picks one stop of each.</summary>
    public int Group { get; init; }

    /// <summary>Its name, where it is not that of its chapter.</summary>
    [Row(nameof(Tables.LocalzationCommon), OrNone = true)]
    public string Title { get; init; } = "";

    /// <summary>What waits there.</summary>
    public ChapterSwitch RewardType { get; init; }

    /// <summary>Picture of what waits there.</summary>
    [Sprite("Icons/Common")]
    public string RewardIcon { get; init; } = "";

    /// <summary>Its picture.</summary>
    [Sprite("Icons/Common")]
    public string Icon { get; init; } = "";

    /// <summary>Chapters, counted within their area, that give these rewards.</summary>
    [Between(1, 40)]
    [Filled]
    public int[] ChapterIds { get; init; } = [];

    /// <summary>Rewards of which three are offered.</summary>
    public PropInfo[] AreaChapterPassRewards { get; init; } = [];
}
