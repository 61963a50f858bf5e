namespace GameConfig.Struct;

/// <summary>A condition to watch: an event of the battle and the row with its limits.</summary>
public sealed class EffectCondition : BeanBase
{
    /// <summary>The event.</summary>
    public EffectConditionType Type { get; init; }

    /// <summary>A row of the table that the kind names; other kinds ignore it.</summary>
    public int ID { get; init; }
}
