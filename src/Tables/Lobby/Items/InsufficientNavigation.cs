namespace GameConfig.External;

public sealed class InsufficientNavigation : BeanBase
{
    [Key]
    public int ID { get; init; }

    public NavigateType[] NavigateType { get; init; } = [];
}
