using System.Globalization;

namespace Vexa.Engine;

/// <summary>Reads the numbers of content: with a point in every country, and without commas, or "1,5" would be fifteen.</summary>
public static class AuthoredNumber
{
    public static bool TryRead(string text, out float number) => float.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out number);

    public static float Read(string text) => TryRead(text, out var number) ? number : throw new FormatException($"\"{text}\" is not a number");
}
