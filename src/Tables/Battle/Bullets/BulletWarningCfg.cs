namespace GameConfig.Internal;

/// <summary>A marker where a bullet will strike.</summary>
public sealed class BulletWarningCfg : BeanBase
{
    [Key]
    public int ID { get; init; }

    /// <summary>What it looks like and where it lies.</summary>
    public WarningType Type { get; init; } = WarningType.RANGE_CIRCLE;

    /// <summary>Its art.</summary>
    [Asset("Prefab/Effect/{0}")]
    public Resource Res { get; init; } = new();

    /// <summary>Seconds until it is full and the bullet comes.</summary>
    public float Diffusion { get; init; }

    /// <summary>Seconds that it is shown.</summary>
    public float Duration { get; init; }

    /// <summary>Its size; 0 takes the bullet's.</summary>
    public Vector2 Size { get; init; }

    /// <summary>Keeps the art's own size.</summary>
    public bool IsOriginSize { get; init; }
}
