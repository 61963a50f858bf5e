namespace GameConfig.Internal;

public sealed class EffectModifyAttributeWaveCfg : BeanBase
{
    [Key]
    public int ID { get; init; }

    public Enum.Attribute AttrType { get; init; }

    public AttributeMethod Method { get; init; }

    public float Value { get; init; }

    public bool IgnorClamp { get; init; }

    public float Min { get; init; }

    public float Max { get; init; }
}
