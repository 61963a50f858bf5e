namespace Vexa.Game.Actors;

/// <summary>Flies straight on; what it touches may stop it, end it, or turn it back.</summary>
public sealed class BulletLine : BulletBase
{
    /// <summary>How far behind the bullet, and how far ahead of that, a wall is looked for.</summary>
    private const float Back = 1, Ahead = 20;

    [NotCopied] private int currEjectionCount, currBoxEjectionCount, currPenetrationCount, currWallPenetrationCount;

    public override void InitBullet(FireBullet.BulletInfoExp info, int index, Vector2 start, Vector2 end, FireBullet launcher)
    {
        base.InitBullet(info, index, start, end, launcher);
        Node.Position = new Vector3(start, Node.Depth);
        Fly(Curve(info));
    }

    public override bool OnTriggerEnterEx(Box collider)
    {
        if (IsActorOfOthers(collider))
        {
            fireBullet.ColliderOneHitTarget(collider.Node, index, Place, Node.WorldTurn);
            if (currBulletInfo.ejectionCount > 0)
                Survive(ref currEjectionCount, currBulletInfo.ejectionCount, () => Tween.StopAll(Node));
            else if (currBulletInfo.penetrationCount > 0)
                Survive(ref currPenetrationCount, currBulletInfo.penetrationCount);
        }
        else if (collider.Node.Layer == WallLayer)
        {
            if (currBulletInfo.boxEjectionCount > 0)
                Survive(ref currBoxEjectionCount, currBulletInfo.boxEjectionCount, Bounce);
            else if (currBulletInfo.wallPenetrationCount > 0)
                Survive(ref currWallPenetrationCount, currBulletInfo.wallPenetrationCount);
        }
        return true;
    }

    private void Survive(ref int count, int most, Action? then = null)
    {
        if (count >= most)
        {
            Finish();
            return;
        }
        count++;
        then?.Invoke();
    }

    /// <summary>Turns back from the wall as light does from a mirror, for another flight of full length.</summary>
    private void Bounce()
    {
        var ahead = Vector2.Normalize(endPos - startPos);
        if (!WallRay.Cast(Scene, WallLayer, Place - ahead * Back, ahead, Ahead, out var point, out var normal))
            return;
        (startPos, endPos) = (point, point + Vector2.Reflect(ahead, normal) * currBulletInfo.maxDictance);
        Fly(Ease.Linear);
    }

    private void Fly(Ease ease)
    {
        Tween.StopAll(Node);
        Tween.Of(Node).MoveInWorld(Node, endPos, Vector2.Distance(startPos, endPos) / currBulletInfo.speed, ease).Then(Finish);
        LookAt(endPos);
    }
}
