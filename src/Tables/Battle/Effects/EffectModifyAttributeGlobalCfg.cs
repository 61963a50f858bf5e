namespace GameConfig.Internal;

/// <summary>Changes something that holds for the whole run.</summary>
public sealed class EffectModifyAttributeGlobalCfg : BeanBase
{
    [Key]
    public int ID { get; init; }

    /// <summary>What changes.</summary>
    public AttributeGlobal AttrType { get; init; }

    /// <summary>Whether the value is added or multiplied.</summary>
    public AttributeMethod Method { get; init; }

    /// <summary>The value, unless the effect brings its own.</summary>
    public float Value { get; init; }

    /// <summary>Unused: the limits always hold.</summary>
    public bool IgnorClamp { get; init; }

    /// <summary>Lowest result.</summary>
    public float Min { get; init; }

    /// <summary>Highest result.</summary>
    public float Max { get; init; }
}
