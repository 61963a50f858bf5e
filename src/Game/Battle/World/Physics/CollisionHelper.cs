/*
 * Works out whether and how two shapes touch, and where a ray meets one, without keeping any
 * state. Test picks the routine for the pair of shapes, and each fills a ContactInfo whose normal
 * points from its first shape to its second, or leaves it at default on a miss. Rectangles are
 * handled along their own unit axes, Right and Up, so a turned box needs no special case. Ray
 * tests answer with a share of the way, from 0 at the source to 1 at its end.
 */
namespace Vexa.Game.Battle;

/// <summary>Exact contact tests between circles and rectangles.</summary>
public static class CollisionHelper
{
    /// <summary>Whether two shapes touch, whatever they are.</summary>
    public static bool Test(in BodyShape a, in BodyShape b, out ContactInfo contact)
    {
        if (a.IsCircle && b.IsCircle)
            return OnCircleCircleCollision(a, b, out contact);
        if (a.IsCircle)
            return OnCircleRectCollision(a, b, out contact);
        if (!b.IsCircle)
            return OnRectRectCollision(a, b, out contact);
        // The circle has to come first, so the pair is swapped and the normal turned back to point
        // from a to b.
        var isHit = OnCircleRectCollision(b, a, out contact);
        contact.Normal = -contact.Normal;
        return isHit;
    }

    /// <summary>A circle inside the other is pushed out until it touches from inside.</summary>
    public static bool OnCircleCircleCollision(in BodyShape a, in BodyShape b, out ContactInfo contact)
    {
        contact = default;
        var way = b.Centre - a.Centre;
        var reach = a.Half.X + b.Half.X;
        var square = way.LengthSquared();
        // Circles that merely touch do not count, unlike a circle and a rectangle.
        if (square >= reach * reach)
            return false;
        var distance = MathF.Sqrt(square);
        contact.Hit = true;
        // With the centres together there is no direction to divide out, so the x axis stands in.
        if (distance <= MathCommonFunction.Epsilon)
            (contact.Penetration, contact.HitPoint, contact.Normal) = (a.Half.X, a.Centre, Vector2.UnitX);
        else if (b.Half.X + distance <= a.Half.X)
            (contact.Penetration, contact.HitPoint, contact.Normal) = (a.Half.X - b.Half.X - distance, b.Centre, way / distance);
        else if (a.Half.X + distance <= b.Half.X)
            (contact.Penetration, contact.HitPoint, contact.Normal) = (b.Half.X - a.Half.X - distance, a.Centre, way / distance);
        else
            Meet(ref contact, a, way / distance, reach - distance);
        return true;

        // The hit point lies in the middle of the overlap: radii 2 and 1 at distance 2.5 give
        // depth 0.5 and a point 1.75 from a's centre.
        static void Meet(ref ContactInfo contact, in BodyShape a, Vector2 normal, float depth) =>
            (contact.Penetration, contact.Normal, contact.HitPoint) = (depth, normal, a.Centre + normal * (a.Half.X - depth / 2));
    }

    /// <summary>Touching counts as a hit; a circle whose centre lies inside leaves by the nearest side.</summary>
    public static bool OnCircleRectCollision(in BodyShape circle, in BodyShape rect, out ContactInfo contact)
    {
        contact = default;
        var way = circle.Centre - rect.Centre;
        // The circle's centre in the rectangle's own axes, where clamping finds the nearest point.
        var place = new Vector2(Vector2.Dot(way, rect.Right), Vector2.Dot(way, rect.Up));
        var nearest = Vector2.Clamp(place, -rect.Half, rect.Half);
        var outward = place - nearest;
        var square = outward.LengthSquared();
        if (square > circle.Half.X * circle.Half.X)
            return false;
        var distance = MathF.Sqrt(square);
        // Zero means the centre is inside or on the edge. WayOut's negative distance then adds to
        // the radius: radius 1 and a centre 0.5 inside the right side give penetration 1.5.
        if (distance > 0)
            outward /= distance;
        else
            (outward, distance) = WayOut(place, rect.Half);
        contact.Hit = true;
        contact.Penetration = circle.Half.X - distance;
        // Outward leads from rectangle to circle, so it is negated, and turned back into world
        // axes.
        contact.Normal = -(outward.X * rect.Right + outward.Y * rect.Up);
        contact.HitPoint = rect.Centre + nearest.X * rect.Right + nearest.Y * rect.Up;
        return true;
    }

    /// <summary>Of all axes on which the rectangles overlap, the one with the least overlap parts them.</summary>
    public static bool OnRectRectCollision(in BodyShape a, in BodyShape b, out ContactInfo contact)
    {
        // Starts at the maximum so that the first overlapping axis replaces it. A gap on any one
        // of the four axes proves the rectangles apart.
        contact = new ContactInfo { Penetration = float.MaxValue };
        var way = b.Centre - a.Centre;
        if (!Overlap(a.Right, a, b, way, ref contact) || !Overlap(a.Up, a, b, way, ref contact)
            || !Overlap(b.Right, a, b, way, ref contact) || !Overlap(b.Up, a, b, way, ref contact))
        {
            // Axes tested before the gap have already written here.
            contact = default;
            return false;
        }
        contact.Hit = true;
        contact.HitPoint = (a.Centre + b.Centre) / 2;
        return true;
    }

    /// <summary>Where a ray first crosses the edge of a shape, as a share of the ray.</summary>
    public static bool OnIntersection(Vector2 source, Vector2 way, in BodyShape shape, out float share) =>
        shape.IsCircle ? OnCircleIntersection(source, way, shape, out share) : OnRectIntersection(source, way, shape, out share);

    public static bool OnCircleIntersection(Vector2 source, Vector2 way, in BodyShape circle, out float share)
    {
        share = 0;
        var (from, length) = (source - circle.Centre, way.LengthSquared());
        var along = Vector2.Dot(way, from);
        // Quarter of the quadratic's discriminant; below 0 the line misses. From (0, 0) along (10,
        // 0) to a circle of radius 1 at (5, 0) it is 100, so the share is (50 - 10) / 100 = 0.4.
        var square = along * along - length * (from.LengthSquared() - circle.Half.X * circle.Half.X);
        if (length <= MathCommonFunction.Epsilon || square < 0)
            return false;
        var root = MathF.Sqrt(square);
        share = (-along - root) / length;
        // The near crossing lies behind the source, so the far one is tried: from inside, that is
        // where the ray leaves.
        if (share < 0)
            share = (root - along) / length;
        return share is >= 0 and <= 1;
    }

    public static bool OnRectIntersection(Vector2 source, Vector2 way, in BodyShape rect, out float share)
    {
        var from = source - rect.Centre;
        var (enter, leave) = (float.NegativeInfinity, float.PositiveInfinity);
        foreach (var (axis, half) in (ReadOnlySpan<(Vector2, float)>)[(rect.Right, rect.Half.X), (rect.Up, rect.Half.Y)])
        {
            var (start, speed) = (Vector2.Dot(from, axis), Vector2.Dot(way, axis));
            // Running along this pair of sides the ray never crosses them, and dividing would blow
            // up. It misses if it starts outside the band, otherwise the other axis decides.
            if (MathF.Abs(speed) <= MathCommonFunction.Epsilon)
            {
                if (MathF.Abs(start) > half)
                    leave = float.NegativeInfinity;
                continue;
            }
            var (one, other) = ((-half - start) / speed, (half - start) / speed);
            (enter, leave) = (MathF.Max(enter, MathF.Min(one, other)), MathF.Min(leave, MathF.Max(one, other)));
        }
        // The ray is inside from the last entry to the first exit. A negative entry means it
        // starts inside or past the box; the exit then serves, and the range check drops one that
        // is behind.
        share = enter >= 0 ? enter : leave;
        return enter <= leave && share is >= 0 and <= 1;
    }

    /// <summary>The stretch of an axis that a turned box covers.</summary>
    public static (float Min, float Max) ProjectOBB(Vector2 centre, Vector2 half, Vector2 right, Vector2 up, Vector2 axis)
    {
        // The axis must have unit length for world units. A box of half size (2, 1) turned by 45
        // degrees reaches about 2.12 along x.
        var (place, reach) = (Vector2.Dot(centre, axis), half.X * MathF.Abs(Vector2.Dot(right, axis)) + half.Y * MathF.Abs(Vector2.Dot(up, axis)));
        return (place - reach, place + reach);
    }

    public static Vector2 CalculateCollisionPoint(Vector2 a, Vector2 b) => (a + b) / 2;

    /// <summary>Where a point of a box lies in the world, which may be mirrored by its signs.</summary>
    /// <param name="turn">Cosine and sine of the box's angle.</param>
    public static Vector2 TranslatePointOnBox(Vector2 box, Vector2 turn, Vector2 point, Vector2 sign)
    {
        // Mirrored before turning: point (1, 0) with sign (-1, 1) and turn (0, 1) ends at (0, -1)
        // from the box.
        point *= sign;
        return box + new Vector2(point.X * turn.X - point.Y * turn.Y, point.X * turn.Y + point.Y * turn.X);
    }

    /// <summary>The way to the nearest side from a point inside, and the distance as a negative number.</summary>
    private static (Vector2 Way, float Distance) WayOut(Vector2 place, Vector2 half)
    {
        // Ties go to the sides before top or bottom, and to the left before the right, so the
        // middle of a square leaves leftwards.
        var (right, left, top, bottom) = (half.X - place.X, half.X + place.X, half.Y - place.Y, half.Y + place.Y);
        var aside = MathF.Min(right, left);
        if (top < aside && top < bottom)
            return (Vector2.UnitY, -top);
        if (bottom < aside)
            return (-Vector2.UnitY, -bottom);
        return right < left ? (Vector2.UnitX, -right) : (-Vector2.UnitX, -left);
    }

    private static bool Overlap(Vector2 axis, in BodyShape a, in BodyShape b, Vector2 way, ref ContactInfo contact)
    {
        var (along, reachA, reachB) = (Vector2.Dot(way, axis), a.ReachAlong(axis), b.ReachAlong(axis));
        // Both stretches are measured from a's centre. Reaches 2 and 1 with centres 2.5 apart
        // share 1.5 to 2, so 0.5; exactly 0 still counts as touching.
        var overlap = MathF.Min(reachA, along + reachB) - MathF.Max(-reachA, along - reachB);
        if (overlap < 0)
            return false;
        // On equal overlap the axis tested earlier stays. The sign makes the normal point from a
        // to b.
        if (overlap < contact.Penetration)
            (contact.Penetration, contact.Normal) = (overlap, along < 0 ? -axis : axis);
        return true;
    }
}
