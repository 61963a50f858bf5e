namespace GameConfig.Internal;

/// <summary>A marker on the ground where something will strike.</summary>
public abstract class StrikeMarker : BeanBase
{
    [Key]
    public int ID { get; init; }

    /// <summary>What it looks like and where it lies.</summary>
    public WarningType Type { get; init; } = WarningType.RANGE_CIRCLE;

    /// <summary>Its art.</summary>
    [Asset("Prefab/Effect/{0}")]
    public Resource Res { get; init; } = new();

    /// <summary>Seconds until it is full and the strike comes.</summary>
    [NotAbove(nameof(Duration), Or = "the marker goes before the strike comes")]
    public float Diffusion { get; init; }

    /// <summary>Seconds that it is shown.</summary>
    [Above(0, Or = "nobody sees it")]
    public float Duration { get; init; }
}
