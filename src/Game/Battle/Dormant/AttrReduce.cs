namespace Vexa.Game.Battle.Rules;

/// <summary>A budget that runs down to 0; one that starts below 0 has no end.</summary>
public readonly record struct AttrReduce(int var)
{
    public int initVar { get; } = var;

    public static AttrReduce operator -(AttrReduce x, int y) => x with { var = Math.Max(x.var - y, 0) };

    public bool Check() => initVar < 0 || (initVar != 0 && var > 0);
}
