namespace Vexa.Game.Battle;

/// <summary>The running clip: time into it, length in seconds, number of frames.</summary>
public struct SpriteAnimationComponent
{
    public bool loop;
    public float deltaTime;
    public float during;
    public int length;
}
