/*
 * Runs one volley. DoFireBullet resets the counters and starts Volley, which waits out the delays
 * and calls Fire for each index. Fire asks the order for a node, puts the bullet for its type on
 * it and hands over start, end and this object. Reports of bullets come in through
 * ColliderOneHitTarget or ColliderOnePosition, and both end in HitTarget, where the limits are
 * kept. The limits are shared by the whole volley, not held per bullet.
 */
using System.Collections;
using Common;

namespace Vexa.Game.Actors;

/// <summary>Fires a volley of bullets and finds out whom each of them hits. Actors and damage are its owner's affair.</summary>
public sealed partial class FireBullet : Component
{
    [NotCopied] private readonly List<BulletBase> allBullet = [];
    /// <summary>
    /// Hits per target over all bullets of the volley; only those that HitOne accepted are counted.
    /// </summary>
    [NotCopied] private readonly Dictionary<Node, int> currBulletHitCountDic = [];
    [NotCopied] private BulletInfoExp currBulletInfo = new();
    [NotCopied] private int currHitTotalCount;
    /// <summary>
    /// Numbers the attempts, refused ones too, so it can run ahead of currHitTotalCount.
    /// </summary>
    [NotCopied] private int hitIndex;
    [NotCopied] private bool isStopBullet;

    /// <summary>The bullets of this volley, in the order in which they were made.</summary>
    public IReadOnlyList<BulletBase> AllBullet => allBullet;

    public void DoFireBullet(BulletInfoExp bulletInfo)
    {
        (currBulletInfo, isStopBullet) = (bulletInfo, false);
        (hitIndex, currHitTotalCount) = (0, 0);
        currBulletHitCountDic.Clear();
        // Only forgets the earlier bullets; their nodes are left to whoever made them.
        allBullet.Clear();
        Start(Volley(bulletInfo));
    }

    /// <summary>What has not been fired stays where it is.</summary>
    public void StopFire() => isStopBullet = true;

    /// <summary>A bullet touched somebody. False when no more hits are allowed.</summary>
    public bool ColliderOneHitTarget(Node hitTarget, int index, Vector2 bulletPos, float bulletTurn) =>
        HitTarget(currBulletInfo.checkType == 1 ? [hitTarget] : AreaCheck(hitTarget.Position.AsVector2()), bulletPos, bulletTurn);

    /// <summary>A bullet looks round at a place.</summary>
    public bool ColliderOnePosition(int index, Vector2 position, Vector2 bulletPos, float bulletTurn)
    {
        // Check type 1 has no shape to look round with, so the call is logged and answered with
        // false, the same answer as when the hits are used up.
        if (currBulletInfo.checkType != 1)
            return HitTarget(AreaCheck(position), bulletPos, bulletTurn);
        EngineLog.Error("监测点对于碰撞目标来说是失效的");
        return false;
    }

    /// <summary>Everybody in the shape that the bullet checks.</summary>
    public List<Node> AreaCheck(Vector2 position)
    {
        var info = currBulletInfo;
        var candidates = info.FindTargetsFun?.Invoke(info.checkTargetCampType) ?? [];
        // A candidate counts by its position alone; the size of its body plays no part.
        return [.. candidates.Where(candidate => IsInside(info, position, candidate.Position.AsVector2()))];
    }

    /// <summary>Hands out hits for as long as the volley may still hit, and each target as often as is allowed.</summary>
    public bool HitTarget(IReadOnlyList<Node> hitTargets, Vector2 bulletPos, float bulletTurn)
    {
        foreach (var target in hitTargets)
        {
            // Tested before each target. With a total of 2 and one hit each, A, B and C give hits
            // on A and B, and C returns false. A and B alone return true, and the next call with a
            // target returns false.
            if (currHitTotalCount >= currBulletInfo.totalMaxHitCount)
                return false;
            var before = currBulletHitCountDic.GetValueOrDefault(target);
            if (before >= currBulletInfo.onceMaxHitCount)
                continue;
            // A refused hit uses up neither limit, so the same target can be tried again later.
            if (currBulletInfo.HitOne?.Invoke(target, bulletPos, bulletTurn, hitIndex++) is not true)
                continue;
            currBulletHitCountDic[target] = before + 1;
            currHitTotalCount++;
        }
        return true;
    }

    /// <summary>
    /// Circles leave out their edge, so a range of 0 catches nobody. The rectangle ignores the
    /// centre, and type 1 falls to false like an unknown type.
    /// </summary>
    private static bool IsInside(BulletInfoExp info, Vector2 centre, Vector2 place) => info.checkType switch
    {
        2 or 5 => Vector2.Distance(centre, place) < info.checkColliderRange,
        3 => CommonFun.CheckPointInSector(
            new Vector3(centre, 0), new Vector3(Ahead(info), 0), new Vector3(place, 0), info.checkAngle, info.checkColliderRange),
        4 => IsInRectangle(info, place),
        _ => false,
    };

    /// <summary>The rectangle lies around the place from which the volley came.</summary>
    private static bool IsInRectangle(BulletInfoExp info, Vector2 place)
    {
        // Splits the way into a part along the volley and a part across it, and compares each with
        // half the size. With long 4, wide 2 and ahead (1, 0), a way of (2, -1) is just inside;
        // the area reaches as far behind the start as before it.
        var (ahead, way) = (Ahead(info), place - info.castingPos);
        return MathF.Abs(Vector2.Dot(way, ahead)) <= info.quadrilateral_long / 2
            && MathF.Abs(Vector2.Dot(way, Across(ahead))) <= info.quadrilateral_wide / 2;
    }

    /// <summary>
    /// A zero vector has no direction and would normalize to NaN, so it becomes the X axis.
    /// </summary>
    private static Vector2 Ahead(BulletInfoExp info) =>
        info.lanuchForward == Vector2.Zero ? Vector2.UnitX : Vector2.Normalize(info.lanuchForward);

    /// <summary>
    /// A quarter turn: (1, 0) becomes (0, 1).
    /// </summary>
    private static Vector2 Across(Vector2 direction) => new(-direction.Y, direction.X);

    private IEnumerator Volley(BulletInfoExp info)
    {
        if (info.startDelay > 0)
            yield return Wait.Seconds(info.startDelay);
        // Even without a start delay, control is handed back once before the first bullet.
        yield return null;
        for (var i = 0; i < info.count; i++)
        {
            // The wait comes before each bullet, the first included. For 3 bullets, three delays
            // are used one by one; with two delays the first serves for all 3.
            if (info.delayArr is { Length: > 0 } delays)
                yield return Wait.Seconds(delays.Length == info.count ? delays[i] : delays[0]);
            // Tested after the wait, so a stop that comes during the wait still holds back the
            // next bullet.
            if (isStopBullet)
                yield break;
            Fire(info, i);
        }
    }

    private void Fire(BulletInfoExp info, int index) => info.GetBulletTemplateFun?.Invoke(info.bulletTemplatePath, host =>
    {
        BulletBase? bullet = info.bulletType switch
        {
            1 => host.Add<BulletLine>(),
            2 => host.Add<BulletParabola>(),
            3 => host.Add<BulletFixedPoint>(),
            4 => host.Add<BulletLaser>(),
            _ => null,
        };
        // An unknown type leaves the node without a bullet and out of AllBullet.
        if (bullet is null)
            return;
        allBullet.Add(bullet);
        // Only types 1 and 2 reach FlightOf here; 3 and 4 take the casting and target places as
        // they are.
        var (start, end) = info.bulletType < 3 ? FlightOf(info, index) : (info.castingPos, info.targetPos);
        host.Position = new Vector3(start, host.Depth);
        bullet.InitBullet(info, index, start, end, this);
    });

    private static (Vector2 Start, Vector2 End) FlightOf(BulletInfoExp info, int index)
    {
        var (start, ahead) = (info.castingPos, Ahead(info));
        switch (info.lanuchMode)
        {
            case 2:
                if (!info.haveForward)
                    EngineLog.Error("扇形必须拥有朝向");
                // Spreads the fan evenly about the middle. With an angle of 30, three bullets turn
                // by -30, 0 and 30 degrees, and four by -45, -15, 15 and 45.
                ahead = Vector2.TransformNormal(ahead, Matrix3x2.CreateRotation(
                    float.DegreesToRadians(info.lanuchAngle * (index - (info.count - 1) / 2f))));
                break;
            case 3:
                // Only the start moves sideways, so the bullets of a row fly parallel.
                start += Across(ahead) * RowOffset(info, index);
                break;
            default:
                // When both places are the same there is no direction to take, and the one from
                // Ahead stays.
                if (!info.haveForward && info.targetPos != start)
                    ahead = Vector2.Normalize(info.targetPos - start);
                break;
        }
        // The end depends on maxDictance and not on the target, so a flight can stop short of him
        // or go past him.
        return (start, start + ahead * info.maxDictance);
    }

    /// <summary>From the middle outwards, by turns to either side.</summary>
    private static float RowOffset(BulletInfo info, int index)
    {
        // Relies on whole-number division. With a distance of 2, three bullets stand at 0, -2 and
        // 2, and four at 1, -1, 3 and -3.
        var side = index % 2 == 0 ? 1 : -1;
        return side * info.lanuchDistance * (info.count % 2 == 0 ? index / 2 + 0.5f : (index + 1) / 2);
    }
}
