namespace Vexa.Game.Battle;

/// <summary>The cells of one unit that a line crosses, each with a point inside it and the share of the line at its far end.</summary>
internal ref struct CellWalk(Vector2 source, Vector2 way, Vector2 origin)
{
    private readonly Vector2 start = source - origin;
    private float begin;
    private float end;

    public readonly (Vector2 Cell, float End) Current => (source + way * ((begin + end) / 2), end);

    public readonly CellWalk GetEnumerator() => this;

    public bool MoveNext()
    {
        if (end >= 1)
            return false;
        begin = end;
        end = MathF.Min(1, MathF.Min(NextCrossing(start.X, way.X), NextCrossing(start.Y, way.Y)));
        return true;
    }

    /// <summary>The share of the line at which it next reaches a whole number on this axis.</summary>
    private readonly float NextCrossing(float from, float speed)
    {
        if (MathF.Abs(speed) <= MathCommonFunction.Epsilon)
            return 1;
        var place = from + speed * begin;
        var line = speed > 0 ? MathF.Floor(place + 1e-4f) + 1 : MathF.Ceiling(place - 1e-4f) - 1;
        return (line - from) / speed;
    }
}
