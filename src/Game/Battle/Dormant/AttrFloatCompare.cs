namespace Vexa.Game.Battle.Rules;

/// <summary>A measure and its limit; below 0 there is none.</summary>
public record struct AttrFloatCompare(float var, float comparVar)
{
    public readonly bool Check() => comparVar < 0 || var < comparVar;
}
