namespace Vexa.Game.Actors;

/// <summary>Tells a mind whose it is.</summary>
public sealed class BehaviorPlayerHelper : Component
{
    public KovraPlayerControl? value { get; set; }
}
