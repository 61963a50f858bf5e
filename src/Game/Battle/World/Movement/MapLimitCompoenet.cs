namespace Vexa.Game.Battle;

/// <summary>Keeps the body inside the walkable area.</summary>
public struct MapLimitCompoenet
{
    /// <summary>Where the body stood a step ago; none at its first.</summary>
    public Vector2? last;

    /// <summary>How far from a fence the body's middle stays.</summary>
    public float room;
}
