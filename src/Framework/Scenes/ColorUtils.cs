using Vexa.Engine.Drawing;

namespace Vexa.Framework;

/// <summary>Colours as texts, and coloured texts.</summary>
public static class ColorUtils
{
    public const string White = "FFFFFF";
    public const string Black = "000000";
    public const string Red = "FF0000";
    public const string Green = "00FF18";
    public const string Oringe = "FF9400";
    public const string Exception = "FF00BD";

    /// <summary>The text with markup that labels show in that colour.</summary>
    public static string ToColor(string str, string color) => string.IsNullOrEmpty(str) ? str : $"<color=#{color}>{str}</color>";

    /// <summary>The colour behind "#RRGGBB" or "#RRGGBBAA"; white when it is neither.</summary>
    public static Colour ToColor(string str) => Colour.Parse(str);
}
