namespace GameConfig.External;

/// <summary>Where a player finds more of something he lacks; the key is the item.</summary>
public sealed class InsufficientNavigation : BeanBase
{
    [Key]
    public int ID { get; init; }

    /// <summary>The places, in order.</summary>
    public NavigateType[] NavigateType { get; init; } = [];
}
