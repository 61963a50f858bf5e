namespace Vexa.Game.Battle;

/// <summary>A request for an animator state.</summary>
public struct AnimatorNewStateCompoent
{
    public string? state;
}
