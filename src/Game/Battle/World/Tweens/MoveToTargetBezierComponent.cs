namespace Vexa.Game.Battle;

/// <summary>Moves the entity in a bow to another one.</summary>
public struct MoveToTargetBezierComponent : ITween
{
    public int target;
    public Vector2 p1;
    public Vector2 p2;
    public float duration;
    public float time;
    public bool autoDelete;
    public Action? onComplete;

    readonly bool ITween.AutoDelete => autoDelete;
    readonly Action? ITween.OnComplete => onComplete;
}
