namespace Vexa.Game.Battle.Rules;

/// <summary>Stays with its owner and points where the caster looks.</summary>
[Flight(BulletMoveType.DIR_FOLLOW)]
public sealed class BulletDirFollowMove : Flight
{
    public override void OnUpdate(float dt, ref TransformComponent transform, BulletNormal bullet)
    {
        transform.position = bullet.OwnerPlace;
        if (GameBattleManager.Instance.AttributesOf(bullet.CasterEntity) is { } caster)
            transform.rotation = MathCommonFunction.Angle(caster.GetValue<Vector2>(AttrType.DIRECTION));
    }
}
