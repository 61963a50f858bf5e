/*
 * Puts the bullet at its owner's present place on each update and leaves the rotation alone.
 */
namespace Vexa.Game.Battle.Rules;

/// <summary>Stays with its owner.</summary>
[Flight(BulletMoveType.FOLLOW)]
public sealed class BulletFollowMove : Flight
{
    public override void OnUpdate(float dt, ref TransformComponent transform, BulletNormal bullet) => transform.position = bullet.OwnerPlace;
}
