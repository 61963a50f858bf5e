namespace Vexa.Game.Battle;

/// <summary>Moves the entity to a target plus offset: at once, or by a share of the way each second.</summary>
public struct FollowComponent
{
    public int target;
    public Vector2 offset;
    public float speed;
}
