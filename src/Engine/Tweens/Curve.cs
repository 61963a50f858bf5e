namespace Vexa.Engine;

/// <summary>A value over time, drawn through keys with a slope on either side.</summary>
public sealed class Curve
{
    public Curve() { }

    public Curve(params CurveKey[] keys) => Keys = keys;

    /// <summary>By rising time.</summary>
    [Setting] public CurveKey[] Keys { get; private set; } = [];

    /// <summary>From 0 to 1 in a straight line.</summary>
    public static Curve Straight() => new(new CurveKey(0, 0, 1, 1), new CurveKey(1, 1, 1, 1));

    /// <summary>
    /// Reads keys such as "0 0; 0.3 1.2; 1 1 0": time, value, and one slope for both sides or two. A key without slopes
    /// runs straight to its neighbours.
    /// </summary>
    public static Curve Parse(string text)
    {
        var rows = text.Split(';', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries)
            .Select(static row => row.Split([' ', ','], StringSplitOptions.RemoveEmptyEntries)
                .Select(AuthoredNumber.Read).ToArray()).ToArray();
        if (rows.Any(static row => row.Length is < 2 or > 4))
            throw new FormatException("each key needs a time, a value and at most two slopes");
        for (var i = 1; i < rows.Length; i++)
        {
            if (rows[i][0] <= rows[i - 1][0])
                throw new FormatException("the keys must stand in the order of their times");
        }
        return new Curve([.. rows.Select((row, i) => new CurveKey(row[0], row[1],
            row.Length > 2 ? row[2] : SlopeTo(i - 1, i), row.Length > 2 ? row[^1] : SlopeTo(i, i + 1)))]);

        float SlopeTo(int from, int to) =>
            from < 0 || to == rows.Length ? 0 : (rows[to][1] - rows[from][1]) / (rows[to][0] - rows[from][0]);
    }

    /// <summary>The value at a time; beyond the ends it stays at theirs, and without keys it is 0.</summary>
    public float At(float time)
    {
        if (Keys.Length == 0)
            return 0;
        if (time <= Keys[0].Time)
            return Keys[0].Value;
        for (var i = 1; i < Keys.Length; i++)
        {
            if (time < Keys[i].Time)
                return Between(Keys[i - 1], Keys[i], time);
        }
        return Keys[^1].Value;
    }

    private static float Between(in CurveKey from, in CurveKey to, float time)
    {
        var length = to.Time - from.Time;
        var t = (time - from.Time) / length;
        var rest = 1 - t;
        return rest * rest * ((1 + 2 * t) * from.Value + t * length * from.Leaving)
            + t * t * ((1 + 2 * rest) * to.Value - rest * length * to.Arriving);
    }
}

/// <summary>A point of a curve and its slopes before and behind it.</summary>
public readonly record struct CurveKey(float Time, float Value, float Arriving, float Leaving);
