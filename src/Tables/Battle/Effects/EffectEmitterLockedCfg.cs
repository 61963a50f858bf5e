namespace GameConfig.Internal;

/// <summary>Shoots at enemies near the owner.</summary>
public sealed class EffectEmitterLockedCfg : BulletEmitter
{
    /// <summary>At the nearest one rather than at any.</summary>
    public bool IsNearest { get; init; } = true;

    /// <summary>Half the box in which enemies are found.</summary>
    [Above(0, Or = "it finds nobody")]
    public Vector2 Range { get; init; }
}
