namespace Vexa.Game.Battle;

/// <summary>Squashes and stretches the entity along a curve.</summary>
public struct ExtrusionToComponent : ITween
{
    public float duration;
    public float time;
    public int curveId;
    public bool autoDelete;

    /// <summary>The scale that it had before.</summary>
    public Vector2 scale;

    readonly bool ITween.AutoDelete => autoDelete;
    readonly Action? ITween.OnComplete => null;
}
