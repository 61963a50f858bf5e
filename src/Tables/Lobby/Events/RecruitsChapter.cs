namespace GameConfig.Player;

public sealed class RecruitsChapter : BeanBase
{
    [Key]
    public int ID { get; init; }

    public PropInfo[] ChapterRewards { get; init; } = [];
}
