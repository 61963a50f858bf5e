namespace GameConfig.Internal;

/// <summary>A marker that tells where a skill will strike.</summary>
public sealed class EffectSkillWarningCfg : StrikeMarker
{
    /// <summary>Its size.</summary>
    [Above(0, Or = "nobody sees it")]
    public Vector2 Size { get; init; } = Vector2.One;

    /// <summary>Moves it.</summary>
    public Vector2 OffSet { get; init; }
}
