using System.Globalization;

namespace Vexa.Framework;

/// <summary>Small helpers without state, by theme.</summary>
public static partial class Utility
{
    /// <summary>Texts with numbered places.</summary>
    public static class Text
    {
        public static string Format(string format, params object?[] args) => string.Format(CultureInfo.InvariantCulture, format, args);
    }
}
