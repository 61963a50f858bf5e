using Vexa.Engine.Entities;

namespace Vexa.Game.Battle;

/// <summary>The same towards another entity.</summary>
public struct MoveLerpToTargetComponent : ITween, IAutoReset
{
    public int target;
    public float speed;

    /// <summary>How near is near enough; the lowest number ends it after the first step.</summary>
    public float min;
    public bool autoDelete;
    public Action? onComplete;

    readonly bool ITween.AutoDelete => autoDelete;
    readonly Action? ITween.OnComplete => onComplete;

    public void AutoReset() => this = new MoveLerpToTargetComponent { min = float.MinValue };
}
