namespace Vexa.Game.UI;

/// <summary>Turns its node steadily about the axes of the screen.</summary>
public sealed class SimpleRotator : Component
{
    /// <summary>Degrees a second about each axis.</summary>
    [Setting] public Vector3 rotationPerAxis { get; set; }

    protected override void OnFrame() => Node.Angles += rotationPerAxis * Clock.Step;
}
