namespace Vexa.Game.Battle.Rules;

/// <summary>A count that stays between two ends and starts at the upper one.</summary>
public readonly record struct AttrInterval
{
    public AttrInterval(int max, int min) => (this.min, this.max, var) = (min, max, max);

    public int min { get; }

    public int max { get; }

    public int var { get; private init; }

    public static AttrInterval operator +(AttrInterval x, int y) => x with { var = Math.Max(Math.Min(x.var + y, x.max), x.min) };

    public static AttrInterval operator -(AttrInterval x, int y) => x + -y;

    public static bool operator >(AttrInterval x, int y) => x.var > y;

    public static bool operator <(AttrInterval x, int y) => x.var < y;
}
