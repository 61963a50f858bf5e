namespace GameConfig.Struct;

/// <summary>A quality in a pool.</summary>
public sealed class PoolQualityWeight : BeanBase
{
    /// <summary>The number by which contents name it.</summary>
    public int WeightID { get; init; }

    /// <summary>The quality.</summary>
    public PropQuality Quality { get; init; }

    /// <summary>The kind of item that comes with it.</summary>
    public PropType Type { get; init; } = PropType.Equipment;

    /// <summary>The chance that the window shows.</summary>
    public float Probability { get; init; }

    /// <summary>How likely it is.</summary>
    [Above(0, Or = "it never comes")]
    public int Weight { get; init; } = 1;
}
