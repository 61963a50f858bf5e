using System.Numerics;

namespace Vexa.Engine;

/// <summary>An authored line or outline, its points given from its node.</summary>
public sealed class PathShape : Component
{
    [Setting] public List<Vector2> Points { get; private set; } = [];

    [Setting] public bool Closed { get; set; }
}
