namespace Vexa.Game.Battle;

/// <summary>A request for another clip; forced, it restarts the same one.</summary>
public struct SpriteNewStateComponent
{
    public int state;
    public bool force;
}
