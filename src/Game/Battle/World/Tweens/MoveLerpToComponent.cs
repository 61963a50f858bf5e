namespace Vexa.Game.Battle;

/// <summary>Moves the entity by a share of the way left, each second.</summary>
public struct MoveLerpToComponent : ITween
{
    public Vector2 to;
    public float speed;

    /// <summary>How near is near enough; the lowest number ends it after the first step.</summary>
    public float min = float.MinValue;
    public bool autoDelete;
    public Action? onComplete;

    public MoveLerpToComponent() { }

    readonly bool ITween.AutoDelete => autoDelete;
    readonly Action? ITween.OnComplete => onComplete;
}
