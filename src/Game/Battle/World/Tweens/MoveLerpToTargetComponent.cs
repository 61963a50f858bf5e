namespace Vexa.Game.Battle;

/// <summary>The same towards another entity.</summary>
public struct MoveLerpToTargetComponent : ITween
{
    public int target;
    public float speed;

    /// <summary>How near is near enough; the lowest number ends it after the first step.</summary>
    public float min = float.MinValue;
    public bool autoDelete;
    public Action? onComplete;

    public MoveLerpToTargetComponent() { }

    readonly bool ITween.AutoDelete => autoDelete;
    readonly Action? ITween.OnComplete => onComplete;
}
