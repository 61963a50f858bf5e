namespace GameConfig.Internal;

/// <summary>A marker that tells where a skill will strike.</summary>
public sealed class EffectSkillWarningCfg : BeanBase
{
    [Key]
    public int ID { get; init; }

    /// <summary>What it looks like and where it lies.</summary>
    public WarningType Type { get; init; } = WarningType.RANGE_CIRCLE;

    /// <summary>Its art.</summary>
    [Asset("Prefab/Effect/{0}")]
    public Resource Res { get; init; } = new();

    /// <summary>Seconds until it is full.</summary>
    public float Diffusion { get; init; }

    /// <summary>Seconds that it is shown.</summary>
    public float Duration { get; init; }

    /// <summary>Its size.</summary>
    public Vector2 Size { get; init; } = Vector2.One;

    /// <summary>Moves it.</summary>
    public Vector2 OffSet { get; init; }
}
