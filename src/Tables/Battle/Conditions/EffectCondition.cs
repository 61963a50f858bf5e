namespace GameConfig.Struct;

public sealed class EffectCondition : BeanBase
{
    public EffectConditionType Type { get; init; }

    public int ID { get; init; }
}
