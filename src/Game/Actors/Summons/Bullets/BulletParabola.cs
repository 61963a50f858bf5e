/*
 * Follows a curve cut into straight parts, driven by a tween from 0 to 1, then checks for hits at
 * the landing place and ends. Touching a wall swaps that tween for a straight drop, which lands
 * the same way.
 */
namespace Vexa.Game.Actors;

/// <summary>Flies in a high arc and works where it comes down. Only a wall stops it on the way.</summary>
public sealed class BulletParabola : BulletBase
{
    private const int Points = 10;

    /// <summary>How much of the flight is done.</summary>
    [NotCopied] private float share;

    public override void InitBullet(FireBullet.BulletInfoExp info, int index, Vector2 start, Vector2 end, FireBullet launcher)
    {
        base.InitBullet(info, index, start, end, launcher);
        // The curve only bends towards this point: with a height of 4, it passes 2 above the
        // middle.
        var top = Vector2.Lerp(start, end, 0.5f) + new Vector2(0, info.parabolaHeight);
        Vector2[] path = [start, .. BezierUtils.GetBeizerList(start, top, end, Points)];
        Node.Position = new Vector3(start, Node.Depth);
        Tween.Of(Node).Value(0, 1, Vector2.Distance(start, end) / info.speed, now => Follow(path, now), Curve(info)).Then(Land);
    }

    public override bool OnTriggerEnterEx(Box collider)
    {
        if (collider.Node.Layer != WallLayer)
            return true;
        Tween.StopAll(Node);
        // The place on the straight line from start to end that matches the share flown.
        var ground = Vector2.Lerp(startPos, endPos, share);
        Tween.Of(Node).MoveInWorld(Node, ground, Vector2.Distance(Place, ground) / currBulletInfo.speed, Ease.Linear).Then(Land);
        return true;
    }

    private void Follow(Vector2[] path, float now)
    {
        share = now;
        // At 0.37 this is part 3, seven tenths done; at 1 the clamp keeps part + 1 inside the
        // path.
        var part = Math.Clamp((int)(now * Points), 0, Points - 1);
        var place = Vector2.Lerp(path[part], path[part + 1], now * Points - part);
        // Turns before moving, because LookAt measures from the current place.
        LookAt(place);
        Node.Position = new Vector3(place, Node.Depth);
    }

    private void Land()
    {
        Check(Place);
        Finish();
    }
}
