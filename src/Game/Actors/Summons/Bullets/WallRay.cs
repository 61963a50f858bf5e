namespace Vexa.Game.Actors;

/// <summary>Finds the first wall on the way from a place.</summary>
internal static class WallRay
{
    /// <summary>The nearest side of a body on that layer which faces the ray, and the direction in which the side looks.</summary>
    public static bool Cast(Scene scene, int layer, Vector2 from, Vector2 direction, float length, out Vector2 point, out Vector2 normal)
    {
        (var nearest, normal) = (length, Vector2.Zero);
        foreach (var body in scene.FindAll<Box>().Where(body => body.Node.Layer == layer && body.IsShown))
        {
            var corners = body.WorldCorners;
            ReadOnlySpan<Vector2> points = [corners.BottomLeft, corners.TopLeft, corners.TopRight, corners.BottomRight, corners.BottomLeft];
            for (var i = 0; i < 4; i++)
            {
                var (start, side) = (points[i], points[i + 1] - points[i]);
                var outward = Vector2.Normalize(new Vector2(-side.Y, side.X));
                if (Vector2.Dot(outward, start - corners.Centre) < 0)
                    outward = -outward;
                var crossing = Cross(direction, side);
                if (Vector2.Dot(direction, outward) >= 0 || crossing == 0)
                    continue;
                var distance = Cross(start - from, side) / crossing;
                if (distance >= 0 && distance <= nearest && Cross(start - from, direction) / crossing is >= 0 and <= 1)
                    (nearest, normal) = (distance, outward);
            }
        }
        point = from + direction * nearest;
        return normal != Vector2.Zero;
    }

    private static float Cross(Vector2 a, Vector2 b) => a.X * b.Y - a.Y * b.X;
}
