namespace Vexa.Game.Battle;

/// <summary>Moves the entity from a point to another entity, wherever that goes.</summary>
public struct MoveToTargetComponent : ITween
{
    public Vector2 from;
    public int target;
    public float duration;
    public float time;
    public bool autoDelete;
    public Action? onComplete;

    readonly bool ITween.AutoDelete => autoDelete;
    readonly Action? ITween.OnComplete => onComplete;
}
