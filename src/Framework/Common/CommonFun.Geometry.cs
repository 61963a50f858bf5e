using System.Numerics;

namespace Common;

/// <remarks>Angles are in degrees; three-dimensional points lie on the x-z plane, seen from above.</remarks>
public static partial class CommonFun
{
    public static float AngleToRadian(float angle) => angle * (MathF.PI / 180);

    public static float RadianToAngle(float radian) => radian * (180 / MathF.PI);

    /// <summary>The point at that distance and heading, measured from +z towards +x.</summary>
    public static Vector3 RotateAround(Vector3 worldPos, float worldAngle, float targetDisance, float targetAngle)
    {
        var (sine, cosine) = MathF.SinCos(AngleToRadian(worldAngle + targetAngle));
        return worldPos + new Vector3(sine * targetDisance, 0, cosine * targetDisance);
    }

    /// <summary>The angle between two directions, negative when the second points to the left; -180 to 180.</summary>
    public static float angle_360(Vector2 from_, Vector2 to_)
    {
        var lengths = MathF.Sqrt(from_.LengthSquared() * to_.LengthSquared());
        if (lengths < 1e-15f)
            return 0;
        var angle = RadianToAngle(MathF.Acos(Math.Clamp(Vector2.Dot(from_, to_) / lengths, -1, 1)));
        return Normalize(to_).X < 0 ? -angle : angle;
    }

    /// <summary>The point at a distance from the start towards the end, and beyond it.</summary>
    public static Vector3 GetBetweenPoint(Vector3 start, Vector3 end, float distance) => start + Normalize(end - start) * distance;

    public static Vector3 GetLinePoint(Vector3 start, Vector3 end, float distance) => GetBetweenPoint(start, end, distance);

    /// <summary>The point at a distance from the start towards the end, at most the end itself.</summary>
    public static Vector2 GetBetweenPoint2D(Vector2 start, Vector2 end, float distance)
    {
        var length = Vector2.Distance(start, end);
        if (length == 0)
            return start;
        return distance >= length ? end : start + (end - start) * (1 / length) * distance;
    }

    public static float DistanceXY(Vector3 a, Vector3 b) => Vector2.Distance(a.AsVector2(), b.AsVector2());

    public static Vector3 GetSpacePos(Vector3 target, Vector3 world) => target - world;

    /// <summary>A point given in thousandths.</summary>
    public static Vector3 GetPos(int x, int y, int z) => new(x / 1000f, y / 1000f, z / 1000f);

    /// <summary>A point beside the first one, to either side of the way between two headings.</summary>
    public static Vector3 ComputeVerticalPos(Vector3 a, Vector3 b, float distance)
    {
        var way = Normalize(Normalize(b with { Y = 0 }) - Normalize(a with { Y = 0 }));
        var side = Random.Shared.Next(10) < 6 ? 1 : -1;
        return a + Normalize(new Vector3(-way.Z, 0, way.X)) * side * distance;
    }

    /// <summary>Whether a point lies in a rectangle given corner after corner.</summary>
    public static bool CheckPointInQua(Vector2 a, Vector2 b, Vector2 c, Vector2 d, Vector3 target)
    {
        var point = target.AsVector2();
        return Vector2.Dot(b - a, point - a) >= 0 && Vector2.Dot(c - b, point - b) >= 0
            && Vector2.Dot(d - c, point - c) >= 0 && Vector2.Dot(a - d, point - d) >= 0;
    }

    /// <summary>Whether a target stands in the box in front of a centre that faces right or left.</summary>
    public static bool CheckPointIsInSector(Vector3 center, bool isFaceX, float disance, Vector3 target, float quadrilateral_y)
    {
        var aside = MathF.Abs(center.X - target.X);
        if (MathF.Abs(center.Y - target.Y) > quadrilateral_y || aside >= disance)
            return false;
        return (isFaceX ? target.X > center.X : target.X < center.X) || aside < 0.1f;
    }

    /// <summary>Whether B stands within range of A and at most that angle off A's heading.</summary>
    public static bool CheckPointInSector(Vector3 positionA, Vector3 forwardA, Vector3 positionB, float angle, float range)
    {
        if (Vector3.Distance(positionA, positionB) > range)
            return false;
        var cosine = Math.Clamp(Vector3.Dot(forwardA, Normalize(positionB - positionA)), -1, 1);
        return RadianToAngle(MathF.Acos(cosine)) <= angle;
    }

    public static bool IsPointInTriangle(Vector3 a, Vector3 b, Vector3 c, Vector3 p)
    {
        var (ac, ab, ap) = (c - a, b - a, p - a);
        var (cc, cb, cp) = (Vector3.Dot(ac, ac), Vector3.Dot(ac, ab), Vector3.Dot(ac, ap));
        var (bb, bp) = (Vector3.Dot(ab, ab), Vector3.Dot(ab, ap));
        var scale = 1 / (cc * bb - cb * cb);
        var (u, w) = ((bb * cp - cb * bp) * scale, (cc * bp - cb * cp) * scale);
        return u >= 0 && w >= 0 && u + w < 1;
    }

    /// <summary>Whether a point lies in a quadrilateral, seen from above.</summary>
    public static bool IsPointInQuadrilateral(Vector3 a, Vector3 b, Vector3 c, Vector3 d, Vector3 position)
    {
        (a.Y, b.Y, c.Y, d.Y, position.Y) = (0, 0, 0, 0, 0);
        return IsPointInTriangle(a, b, c, position) || IsPointInTriangle(a, c, d, position);
    }

    /// <summary>Whether a point lies strictly inside a triangle, seen from above.</summary>
    public static bool CheakPointInTriangle(Vector3 triangleA, Vector3 triangleb, Vector3 trianglec, Vector3 point)
    {
        var a = GetTriangleVector(triangleA, point);
        var b = GetTriangleVector(triangleb, point);
        var c = GetTriangleVector(trianglec, point);
        var (ab, bc, ca) = (CrossTriangleValue(a, b), CrossTriangleValue(b, c), CrossTriangleValue(c, a));
        return ab * bc > 0 && bc * ca > 0;
    }

    public static Vector2 GetTriangleVector(Vector3 a, Vector3 b) => new(a.X - b.X, a.Z - b.Z);

    public static float CrossTriangleValue(Vector2 a, Vector2 b) => a.X * b.Y - a.Y * b.X;

    /// <summary>A position in hundredths as one number: x in 24 bits, y in 20, z in 19, and y's sign.</summary>
    public static long SeralizationVc3ToLong(Vector3 value)
    {
        var (x, y, z) = (Hundredths(value.X), Hundredths(MathF.Abs(value.Y)), Hundredths(value.Z));
        return ((x << 40) | (value.Y > 0 ? 1L : 0)) + (z << 1) + (y << 20);
    }

    public static Vector3 SeralizationLongToVc3(long value)
    {
        var y = ((value >> 20) & 0xFFFFF) / 100f;
        return new Vector3((value >> 40) / 100f, (value & 1) == 1 ? y : -y, ((value >> 1) & 0x7FFFF) / 100f);
    }

    private static long Hundredths(float value) => float.IsPositiveInfinity(value * 100) ? 0 : (long)(value * 100);
}
