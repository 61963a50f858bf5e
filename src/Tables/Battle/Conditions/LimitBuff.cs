namespace GameConfig.Struct;

/// <summary>A buff that a unit must carry.</summary>
public sealed class LimitBuff : BeanBase
{
    /// <summary>The buff.</summary>
    [Row(nameof(Tables.InEffectBuff))]
    public int ID { get; init; }

    /// <summary>How many stacks of it at least.</summary>
    [AtLeast(1)]
    public int Layer { get; init; } = 1;
}
