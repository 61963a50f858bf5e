namespace Vexa.Game.Battle.Rules;

/// <summary>A count and its limit; below 0 there is none.</summary>
public record struct AttrIntCompare(int var, int comparVar)
{
    public readonly bool Check() => comparVar < 0 || var < comparVar;
}
