namespace GameConfig.Struct;

/// <summary>A condition to watch: an event of the battle and the row with its limits.</summary>
public sealed class EffectCondition : BeanBase
{
    /// <summary>The event.</summary>
    public EffectConditionType Type { get; init; }

    /// <summary>The row of the kind's own table; kinds without a table ignore it.</summary>
    public int ID { get; init; }
}
