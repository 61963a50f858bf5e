namespace GameConfig.Internal;

/// <summary>A marker where a bullet will strike.</summary>
public sealed class BulletWarningCfg : StrikeMarker
{
    /// <summary>Its size; 0 takes the bullet's.</summary>
    [AtLeast(0)]
    public Vector2 Size { get; init; }

    /// <summary>Keeps the art's own size.</summary>
    public bool IsOriginSize { get; init; }
}
