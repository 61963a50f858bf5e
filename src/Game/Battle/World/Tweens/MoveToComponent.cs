namespace Vexa.Game.Battle;

/// <summary>Moves the entity from one point to another.</summary>
public struct MoveToComponent : ITween
{
    public Vector2 from;
    public Vector2 to;
    public float duration;
    public float time;
    public bool autoDelete;
    public Action? onComplete;

    readonly bool ITween.AutoDelete => autoDelete;
    readonly Action? ITween.OnComplete => onComplete;
}
