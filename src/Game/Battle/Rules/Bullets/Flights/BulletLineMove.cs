namespace Vexa.Game.Battle.Rules;

/// <summary>Flies straight on, and back from the edge of the view if it may.</summary>
[Flight(BulletMoveType.LINE)]
public sealed class BulletLineMove : Flight
{
    /// <summary>The direction last turned to, and its angle: thousands fly, and few ever turn.</summary>
    private (Vector2 Direction, float Angle) heading;

    public override void OnInit(BulletNormal bullet)
    {
        if (bullet.Warning is { } warning)
            warning.Direction = bullet.Attrs.direction;
    }

    public override void OnUpdate(float dt, ref TransformComponent transform, BulletNormal bullet)
    {
        ref var attr = ref bullet.Attrs;
        if (attr.direction == Vector2.Zero)
            attr.direction = MathCommonFunction.up2;
        if ((attr.RefType & BulletRefType.SCREEN) != 0 && bullet.CheckReflectTimes())
            GameBattleManager.Instance.SceService.CameraService.CalculateReflect(ref transform.position, attr.size, ref attr.direction);
        transform.position += attr.direction * attr.moveSpeed * dt;
        if (bullet.Config.NoRotate)
            transform.rotation = 0;
        else if (attr.RotateSpeed == 0 && !bullet.Config.IsFlipX)
        {
            if (heading.Direction != attr.direction)
                heading = (attr.direction, MathCommonFunction.Angle(attr.direction));
            transform.rotation = heading.Angle;
        }
    }
}
