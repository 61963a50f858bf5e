namespace GameConfig.Player;

/// <summary>A reward for a new player who passes a chapter; the key is the chapter.</summary>
public sealed class RecruitsChapter : BeanBase
{
    [Key]
    public int ID { get; init; }

    /// <summary>The reward.</summary>
    [Filled]
    public PropInfo[] ChapterRewards { get; init; } = [];
}
