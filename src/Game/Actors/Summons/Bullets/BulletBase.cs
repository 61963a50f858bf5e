using System.Collections;

namespace Vexa.Game.Actors;

/// <summary>One bullet of a volley. It is over once its node is switched off; whoever made the node destroys it.</summary>
public abstract class BulletBase : Component
{
    protected const int WallLayer = 12;

    protected FireBullet.BulletInfoExp currBulletInfo = null!;
    protected FireBullet fireBullet = null!;
    protected int index;
    protected Vector2 startPos;
    protected Vector2 endPos;

    protected Vector2 Place => Node.Position.AsVector2();

    public virtual void InitBullet(FireBullet.BulletInfoExp info, int index, Vector2 start, Vector2 end, FireBullet launcher)
    {
        (currBulletInfo, this.index, startPos, endPos, fireBullet) = (info, index, start, end, launcher);
        foreach (var helper in Node.GetAll<ColliderHelper>())
            helper.fun = OnTriggerEnterEx;
    }

    /// <summary>Something touched the bullet or a part of it.</summary>
    public virtual bool OnTriggerEnterEx(Box collider) => true;

    protected bool IsActorOfOthers(Box collider) =>
        collider.Node.Layer is KovraPlayerManager.OwnSideLayer or KovraPlayerManager.OtherSideLayer
        && collider.Node.Layer != currBulletInfo.caster.OrNone()?.Layer;

    /// <summary>The curve of its speed; 0 counts as even.</summary>
    protected static Ease Curve(FireBullet.BulletInfo info) => (Ease)Math.Max(info.ease - 1, 0);

    protected void LookAt(Vector2 place)
    {
        var way = place - Place;
        if (way != Vector2.Zero)
            Node.Turn = float.RadiansToDegrees(MathF.Atan2(way.Y, way.X));
    }

    /// <summary>Looks round as often and for as long as the row says, then ends.</summary>
    protected IEnumerator Watch()
    {
        var start = Clock.Now;
        for (var done = 1; ; done++)
        {
            yield return CheckOnce();
            if (done >= currBulletInfo.fiexdAndLaserCheckCount || Clock.Now - start >= currBulletInfo.fiexdAndLaserLiveTime)
                break;
            yield return Wait.Seconds(currBulletInfo.fiexdAndLaserCheckTimes);
        }
        Finish();
    }

    protected virtual IEnumerator CheckOnce()
    {
        Check(endPos);
        yield break;
    }

    protected void Check(Vector2 place) => fireBullet.ColliderOnePosition(index, place, Place, Node.WorldTurn);

    protected void Finish()
    {
        Tween.StopAll(Node);
        Node.Active = false;
    }
}
