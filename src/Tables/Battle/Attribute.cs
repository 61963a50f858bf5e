namespace GameConfig.Struct;

/// <summary>A value of one attribute.</summary>
public sealed class Attribute : BeanBase
{
    /// <summary>The attribute.</summary>
    public Enum.Attribute Type { get; init; }

    /// <summary>The value.</summary>
    [Signed]
    public float Value { get; init; }
}
