namespace Vexa.Engine;

/// <summary>Blends angles in degrees.</summary>
public static class Turns
{
    /// <summary>A share of the shorter way from one angle to another.</summary>
    public static float Mix(float from, float to, float share) => from + MathF.IEEERemainder(to - from, 360) * share;
}
