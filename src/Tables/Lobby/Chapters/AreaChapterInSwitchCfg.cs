namespace GameConfig.External;

public sealed class AreaChapterInSwitchCfg : BeanBase
{
    [Key]
    public int ID { get; init; }

    public int SubArea { get; init; }

    public int Group { get; init; }

    public string Title { get; init; } = "";

    public ChapterSwitch RewardType { get; init; }

    public string RewardIcon { get; init; } = "";

    public string Icon { get; init; } = "";

    public int[] ChapterIds { get; init; } = [];

    public PropInfo[] AreaChapterPassRewards { get; init; } = [];
}
