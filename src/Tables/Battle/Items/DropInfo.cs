namespace GameConfig.Struct;

/// <summary>Some pick-ups of one kind.</summary>
public sealed class DropInfo : BeanBase
{
    /// <summary>The pick-up; 0 stands for nothing.</summary>
    [Row(nameof(Tables.InItem), OrNone = true)]
    public int ID { get; init; }

    /// <summary>How many fall.</summary>
    [AtLeast(1, When = nameof(ID))]
    public int Count { get; init; } = 1;

    /// <summary>How likely it is drawn among its list.</summary>
    public int Weight { get; init; } = 1;
}
