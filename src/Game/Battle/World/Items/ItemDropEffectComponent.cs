namespace Vexa.Game.Battle;

/// <summary>The flight of a dropped item to where it lands.</summary>
public struct ItemDropEffectComponent
{
    public float duration;
    public float offset;
    public Vector2 position;
    public Vector2 beginPosition;
}
