namespace GameConfig.Internal;

/// <summary>A change of a number that holds for as long as the effect lasts.</summary>
public abstract class AttributeChange<TAttribute> : BeanBase where TAttribute : struct, System.Enum
{
    [Key]
    public int ID { get; init; }

    /// <summary>The number.</summary>
    public TAttribute AttrType { get; init; }

    /// <summary>Whether the value is added or multiplied.</summary>
    public AttributeMethod Method { get; init; }

    /// <summary>The value, unless the effect brings its own.</summary>
    [Signed]
    public float Value { get; init; }

    /// <summary>No limits.</summary>
    public bool IgnorClamp { get; init; } = true;

    /// <summary>Lowest result.</summary>
    [Signed]
    public float Min { get; init; }

    /// <summary>Highest result.</summary>
    [Signed]
    public float Max { get; init; }
}
