using System.Collections;

namespace Vexa.Game.Actors;

/// <summary>Stands still and looks round now and then, or waits to be touched.</summary>
public sealed class BulletFixedPoint : BulletBase
{
    public override void InitBullet(FireBullet.BulletInfoExp info, int index, Vector2 start, Vector2 end, FireBullet launcher)
    {
        base.InitBullet(info, index, start, end, launcher);
        Start(Begin(info.checkType == 1 ? WaitToBeTouched() : Watch()));
    }

    public override bool OnTriggerEnterEx(Box collider)
    {
        if (IsActorOfOthers(collider))
            fireBullet.ColliderOneHitTarget(collider.Node, index, Place, Node.WorldTurn);
        return true;
    }

    /// <summary>The look says where to look round, and what can be touched.</summary>
    private IEnumerator Begin(IEnumerator work)
    {
        while (currBulletInfo.IsLoading?.Invoke(Node) is true)
            yield return null;
        yield return work;
    }

    private IEnumerator WaitToBeTouched()
    {
        yield return Wait.Seconds(currBulletInfo.fiexdAndLaserCheckTimes);
        Finish();
    }

    /// <summary>At each place that its look names, or else where it was aimed.</summary>
    protected override IEnumerator CheckOnce()
    {
        if (Node.GetBelow<FixedPointPositionHelper>() is not { fixedPointCheckPositionObjs: { Count: > 0 } places } helper)
        {
            Check(endPos);
            yield break;
        }
        var delays = helper.delayTimes.Count == places.Count ? helper.delayTimes : null;
        for (var i = 0; i < places.Count; i++)
        {
            Check(places[i].Position.AsVector2());
            if (delays is not null)
                yield return Wait.Seconds(delays[i]);
        }
    }
}
