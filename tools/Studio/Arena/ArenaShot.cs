namespace Vexa.Studio;

/// <summary>What the arena knows of a shot.</summary>
internal struct ArenaShot
{
    public const float Life = 2.5f;
    public const float Speed = 5;

    public float Age;
    public int HitsLeft;
}
