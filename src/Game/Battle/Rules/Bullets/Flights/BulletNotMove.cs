/*
 * Its update is empty, so this flight leaves place and rotation as they are.
 */
namespace Vexa.Game.Battle.Rules;

/// <summary>Lies where it fell.</summary>
[Flight(BulletMoveType.NONE)]
public sealed class BulletNotMove : Flight
{
    public override void OnUpdate(float dt, ref TransformComponent transform, BulletNormal bullet) { }
}
