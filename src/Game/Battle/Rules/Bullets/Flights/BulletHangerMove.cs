/*
 * Throws a hook from the owner's place at launch to a point ahead, and draws it back in the same
 * time. OnInit fixes both points, looks up the nodes and the rope in the bullet's art and shows
 * the nodes. OnUpdate then works out the hook's place from the time flown, and hides the nodes
 * when both ways are done.
 */
using Vexa.Engine.Drawing;

namespace Vexa.Game.Battle.Rules;

/// <summary>A hook on a rope that its owner throws out and draws back in. Of its art the first node stays with him, the second is the hook.</summary>
[Flight(BulletMoveType.HANGER)]
public sealed class BulletHangerMove : Flight
{
    private const float WaySeconds = 0.3f;

    private Node? pos0Ts;
    private Node? pos1Ts;
    private Line? rope;
    private Vector2 launchPoint;
    private Vector2 targetPoint;
    private float time;

    public override void OnInit(BulletNormal bullet)
    {
        time = 0;
        launchPoint = bullet.OwnerPlace;
        targetPoint = launchPoint + bullet.Attrs.direction * Param(bullet, 0, 3);
        // Art with fewer than two children gives null here, which is why the nodes are checked
        // before each use.
        if (GameBattleManager.Instance.NodeOf(bullet.Entity) is { } art)
            (pos0Ts, pos1Ts, rope) = (art.Children.ElementAtOrDefault(0), art.Children.ElementAtOrDefault(1), art.GetBelow<Line>());
        Show(true);
        if (bullet.Warning is { } warning)
            (warning.Position, warning.Direction) = (launchPoint, bullet.Attrs.direction);
    }

    public override void OnUpdate(float dt, ref TransformComponent transform, BulletNormal bullet)
    {
        time += dt;
        transform.position = bullet.OwnerPlace;
        if (time >= 2 * WaySeconds)
        {
            Show(false);
            return;
        }
        // At 0.15 seconds the hook is halfway out; at 0.45 the share is 1.5 - 1, halfway back. The
        // way back ends at the owner's present place, so it reaches him even if he has walked on.
        var hook = time < WaySeconds
            ? Vector2.Lerp(launchPoint, targetPoint, time / WaySeconds)
            : Vector2.Lerp(targetPoint, bullet.OwnerPlace, time / WaySeconds - 1);
        if (pos1Ts.Exists())
            pos1Ts.Position = new Vector3(hook, pos1Ts.Position.Z);
        rope.OrNone()?.SetPoints(bullet.OwnerPlace, hook);
    }

    /// <summary>
    /// OnInit leaves these as they are when a bullet has no node, so a reused flight would
    /// otherwise move the art of an earlier one.
    /// </summary>
    public override void Clear() => (pos0Ts, pos1Ts, rope) = (null, null, null);

    private void Show(bool isShown)
    {
        if (pos0Ts.Exists())
            pos0Ts.Active = isShown;
        if (pos1Ts.Exists())
            pos1Ts.Active = isShown;
    }
}
