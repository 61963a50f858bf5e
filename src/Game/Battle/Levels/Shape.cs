namespace Vexa.Game.Battle;

/// <summary>Where the monsters of a clip appear.</summary>
public enum Shape
{
    /// <summary>Evenly on an arc.</summary>
    Circle,

    /// <summary>Anywhere between two radii.</summary>
    RadomCircle,
    Line,

    /// <summary>Evenly along the edge of a rectangle.</summary>
    Rect,

    /// <summary>Anywhere in a rectangle.</summary>
    RandomRect,
}
