namespace GameConfig.Struct;

/// <summary>A factor on one attribute.</summary>
public sealed class AttrRatio : BeanBase
{
    /// <summary>The attribute.</summary>
    public Enum.Attribute Type { get; init; }

    /// <summary>What it is multiplied by.</summary>
    [Above(0)]
    public float Ratio { get; init; } = 1;
}
