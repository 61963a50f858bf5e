namespace GameConfig.Struct;

public sealed class EffetParam : BeanBase
{
    public EffectParamType Type { get; init; }

    public float Value { get; init; }
}
