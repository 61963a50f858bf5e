namespace Vexa.Game.Actors;

/// <summary>A ray: its light follows the target, but it burns where it was aimed.</summary>
public sealed class BulletLaser : BulletBase
{
    public override void InitBullet(FireBullet.BulletInfoExp info, int index, Vector2 start, Vector2 end, FireBullet launcher)
    {
        base.InitBullet(info, index, start, end, launcher);
        if (Node.GetBelow<LaserHelper>() is { } light)
            light.InitTarget(info.target, end);
        Start(Watch());
    }

    internal void Aim(LaserHelper light) => light.InitTarget(currBulletInfo.target, endPos);
}
