namespace Vexa.Game.Actors;

/// <summary>Tells the look of a summoned thing which points it needs.</summary>
public sealed class EffectCompoent : Component
{
    [field: NotCopied]
    public Vector2[] param { get; set; } = [];

    public bool IsPause { get; set; }
}
