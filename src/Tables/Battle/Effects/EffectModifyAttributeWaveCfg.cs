namespace GameConfig.Internal;

/// <summary>The same, stronger with each wave.</summary>
public sealed class EffectModifyAttributeWaveCfg : BeanBase
{
    [Key]
    public int ID { get; init; }

    /// <summary>The attribute.</summary>
    public Enum.Attribute AttrType { get; init; }

    /// <summary>Whether the value is added or multiplied.</summary>
    public AttributeMethod Method { get; init; }

    /// <summary>The value for each wave.</summary>
    public float Value { get; init; }

    /// <summary>No limits.</summary>
    public bool IgnorClamp { get; init; } = true;

    /// <summary>Lowest result.</summary>
    public float Min { get; init; }

    /// <summary>Highest result.</summary>
    public float Max { get; init; }
}
