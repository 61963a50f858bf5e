namespace Vexa.Game.Battle;

/// <summary>Angles, curves and picks that the whole battle shares. Headings are radians clockwise from up.</summary>
public static class MathCommonFunction
{
    public const float Epsilon = 1.1920929e-7f;

    public static readonly Vector2 up2 = new(0, 1);
    public static readonly Vector2 left2 = new(-1, 0);
    public static readonly Vector2 right2 = new(1, 0);
    public static readonly Vector2 down2 = new(0, -1);
    public static readonly Vector2 one2 = new(1, 1);

    private const float RadiansADegree = 0.017453292f;

    /// <summary>The one generator of the game's rules.</summary>
    public static readonly SharedRandom random = new(AnySeed());

    /// <summary>The source for the few draws that leave the shared generator alone.</summary>
    public static Chance General { get; set; } = Chance.Shared;

    /// <summary>Gives up the seeds of a battle, so that nothing after it can be foretold from them.</summary>
    internal static void Reseed()
    {
        random.Seed(AnySeed());
        General = Chance.Shared;
    }

    /// <summary>The first draw is the seed itself: small ones would always pick the first of what there is.</summary>
    private static uint AnySeed() => (uint)Random.Shared.NextInt64();

    public static bool Equal(float a, float b) => MathF.Abs(a - b) <= Epsilon;

    /// <summary>A vector through a matrix of two columns.</summary>
    public static Vector2 Mul((Vector2 First, Vector2 Second) columns, Vector2 v) => columns.First * v.X + columns.Second * v.Y;

    public static (Vector2 First, Vector2 Second) Transpose((Vector2 First, Vector2 Second) columns) =>
        (new(columns.First.X, columns.Second.X), new(columns.First.Y, columns.Second.Y));

    /// <summary>The heading of a direction.</summary>
    public static float Angle(Vector2 direction) => MathF.Atan2(direction.X, direction.Y);

    /// <summary>The heading from the second point to the first.</summary>
    public static float Angle(Vector2 p1, Vector2 p2) => Angle(Direction(p1, p2));

    public static Vector2 Direction(float angle)
    {
        var (sine, cosine) = MathF.SinCos(angle);
        return new Vector2(sine, cosine);
    }

    /// <summary>The direction from the second point to the first; zero when they are one.</summary>
    public static Vector2 Direction(Vector2 pos1, Vector2 pos2) => Normalize(pos1 - pos2);

    /// <summary>The vector with length 1; zero stays zero.</summary>
    public static Vector2 Normalize(Vector2 way)
    {
        var square = way.LengthSquared();
        return square > 1.1754944e-38f ? way / MathF.Sqrt(square) : Vector2.Zero;
    }

    /// <summary>Where a line meets the plane through a point; false when it runs along it.</summary>
    public static bool GetIntersectWithLineAndPlane(Vector2 point, Vector2 direct, Vector2 planeNormal, Vector2 planePoint, out Vector2 result)
    {
        var approach = Vector2.Dot(direct, planeNormal);
        result = approach == 0 ? Vector2.Zero : point + direct * (Vector2.Dot(planeNormal, planePoint - point) / approach);
        return approach != 0;
    }

    /// <summary>Where the way from a to b crosses that from c to d; false when they miss each other or run side by side.</summary>
    public static bool TryGetIntersectPoint(Vector3 a, Vector3 b, Vector3 c, Vector3 d, out Vector3 point)
    {
        const float Tolerance = 1e-6f;
        var (first, second, between) = (b - a, d - c, c - a);
        var normal = Vector3.Cross(first, second);
        var square = normal.LengthSquared();
        point = default;
        if (square <= Tolerance || MathF.Abs(Vector3.Dot(between, normal)) > Tolerance)
            return false;
        var along = Vector3.Dot(Vector3.Cross(between, second), normal) / square;
        if (along is < 0 or > 1 || Vector3.Dot(Vector3.Cross(between, first), normal) / square is < 0 or > 1)
            return false;
        point = a + first * along;
        return true;
    }

    public static Vector3 Float2ToVector3(Vector2 place) => new(place, 0);

    /// <summary>Sine of degrees.</summary>
    public static float sin(float degrees) => MathF.Sin(degrees * RadiansADegree);

    /// <summary>Cosine of degrees.</summary>
    public static float cos(float degrees) => MathF.Cos(degrees * RadiansADegree);

    public static Vector2 Bezier(Vector2 p0, Vector2 p1, float t) => Vector2.Lerp(p0, p1, t);

    public static Vector2 Bezier(Vector2 p0, Vector2 p1, Vector2 p2, float t) =>
        Vector2.Lerp(Vector2.Lerp(p0, p1, t), Vector2.Lerp(p1, p2, t), t);

    public static Vector2 Bezier(Vector2 p0, Vector2 p1, Vector2 p2, Vector2 p3, float t) =>
        Vector2.Lerp(Bezier(p0, p1, p2, t), Bezier(p1, p2, p3, t), t);

    public static float Bezier(float p0, float p1, float p2, float t) =>
        float.Lerp(float.Lerp(p0, p1, t), float.Lerp(p1, p2, t), t);

    public static float Bezier(float p0, float p1, float p2, float p3, float t) =>
        float.Lerp(Bezier(p0, p1, p2, t), Bezier(p1, p2, p3, t), t);

    /// <summary>An index, each as likely as its weight says.</summary>
    public static int RandWeight(ReadOnlySpan<int> weights)
    {
        var total = 0L;
        foreach (var weight in weights)
            total += weight;
        var mark = random.NextDouble() * total;
        var sum = 0L;
        for (var i = 0; i < weights.Length; i++)
        {
            sum += weights[i];
            if (sum >= mark)
                return i;
        }
        return 0;
    }

    public static T RandArrayElement<T>(ReadOnlySpan<T> array) => array[random.NextInt(array.Length)];

    public static T RandArrayElement<T>(T[] array) => array[random.NextInt(array.Length)];

    public static void ShuffleArray<T>(IList<T> list)
    {
        for (var i = list.Count - 1; i > 0; i--)
        {
            var other = random.NextInt(i + 1);
            (list[i], list[other]) = (list[other], list[i]);
        }
    }

    public static T GetArrayValue<T>(T[] array, int index, T def) => index < array.Length ? array[index] : def;
}
