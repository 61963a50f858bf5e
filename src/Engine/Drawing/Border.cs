namespace Vexa.Engine.Drawing;

/// <summary>Widths along the four edges of a rectangle.</summary>
public readonly record struct Border(float Left, float Bottom, float Right, float Top)
{
    public bool IsEmpty => this == default;
}
