/*
 * Holds a range from which Pick draws one value; a single number becomes a range with equal ends.
 */
namespace Vexa.Engine.Drawing;

/// <summary>A start value: one number, or any between two.</summary>
public readonly record struct Spread(float Low, float High)
{
    public static implicit operator Spread(float value) => new(value, value);

    public static Spread operator *(Spread spread, float by) => new(spread.Low * by, spread.High * by);

    /// <summary>Reads "2" or "1..3".</summary>
    public static Spread Parse(string text)
    {
        var parts = text.Split("..");
        if (parts.Length > 2)
            throw new FormatException("write one number, or two as 1..3");
        var low = AuthoredNumber.Read(parts[0]);
        return new Spread(low, parts.Length == 1 ? low : AuthoredNumber.Read(parts[1]));
    }

    /// <summary>
    /// Equal ends return at once without asking chance, so a fixed value uses up none of its random
    /// numbers.
    /// </summary>
    public float Pick(Chance chance) => Low == High ? Low : chance.Between(Low, High);
}
