/*
 * Turns authored text into two corners, given as shares from 0 at the left and bottom to 1 at the
 * right and top. Parse looks among the known words first, whatever their case, and only then reads
 * numbers. Equal corners make a point, corners apart a stretch.
 */
using System.Numerics;

namespace Vexa.Engine.UI;

/// <summary>The part of the rectangle above to which a panel holds, as shares of its width and height.</summary>
public readonly record struct Anchors(Vector2 Min, Vector2 Max)
{
    private static readonly Dictionary<string, Anchors> Words = new(StringComparer.OrdinalIgnoreCase)
    {
        ["TopLeft"] = new(0, 1, 0, 1), ["Top"] = new(0.5f, 1, 0.5f, 1), ["TopRight"] = new(1, 1, 1, 1),
        ["Left"] = new(0, 0.5f, 0, 0.5f), ["Centre"] = new(0.5f, 0.5f, 0.5f, 0.5f), ["Right"] = new(1, 0.5f, 1, 0.5f),
        ["BottomLeft"] = new(0, 0, 0, 0), ["Bottom"] = new(0.5f, 0, 0.5f, 0), ["BottomRight"] = new(1, 0, 1, 0),
        ["TopEdge"] = new(0, 1, 1, 1), ["BottomEdge"] = new(0, 0, 1, 0), ["MiddleRow"] = new(0, 0.5f, 1, 0.5f),
        ["LeftEdge"] = new(0, 0, 0, 1), ["RightEdge"] = new(1, 0, 1, 1), ["MiddleColumn"] = new(0.5f, 0, 0.5f, 1),
        ["Fill"] = new(0, 0, 1, 1),
    };

    /// <summary>
    /// Must stay below Words: static fields are set in the order of the text, and this one reads
    /// the table.
    /// </summary>
    public static readonly Anchors Centre = Words["Centre"];

    private Anchors(float left, float bottom, float right, float top) : this(new Vector2(left, bottom), new Vector2(right, top)) { }

    public Vector2 Middle => (Min + Max) / 2;

    /// <summary>Reads a word such as "TopLeft", "BottomEdge" or "Fill", one point ("0 1") or two ("0 0 1 1").</summary>
    public static Anchors Parse(string text)
    {
        if (Words.TryGetValue(text, out var known))
            return known;
        var parts = text.Split([' ', ','], StringSplitOptions.RemoveEmptyEntries);
        if (parts.Length is not (2 or 4) || !AuthoredNumber.TryRead(parts[0], out _))
            throw new FormatException($"it can be two or four numbers, or {string.Join(", ", Words.Keys)}");
        var numbers = Array.ConvertAll(parts, AuthoredNumber.Read);
        // Counting from the end serves both lengths: "0 1" gives (0, 1) for both corners, "0 0 1
        // 1" gives (0, 0) and (1, 1).
        return new Anchors(numbers[0], numbers[1], numbers[^2], numbers[^1]);
    }
}
