namespace Vexa.Engine.Drawing;

/// <summary>Widths along the four edges of a rectangle.</summary>
public readonly record struct Border(float Left, float Bottom, float Right, float Top)
{
    public bool IsEmpty => this == default;

    /// <summary>Reads one width for all edges, two for sides and ends, or all four.</summary>
    public static Border Parse(string text)
    {
        var widths = Array.ConvertAll(
            text.Split([' ', ','], StringSplitOptions.RemoveEmptyEntries), AuthoredNumber.Read);
        return widths.Length switch
        {
            1 => new Border(widths[0], widths[0], widths[0], widths[0]),
            2 => new Border(widths[0], widths[1], widths[0], widths[1]),
            4 => new Border(widths[0], widths[1], widths[2], widths[3]),
            _ => throw new FormatException("it needs one, two or four numbers"),
        };
    }
}
