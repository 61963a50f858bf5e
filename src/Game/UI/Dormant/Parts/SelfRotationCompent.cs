namespace Vexa.Game.UI;

/// <summary>Turns its node about those of its own axes that are chosen.</summary>
public sealed class SelfRotationCompent : Component
{
    /// <summary>Degrees a second.</summary>
    [Setting] public float rotationSpeed { get; set; } = 10;

    [Setting] public bool rotateOnX { get; set; }

    [Setting] public bool rotateOnY { get; set; } = true;

    [Setting] public bool rotateOnZ { get; set; }

    protected override void OnFrame() =>
        Node.Angles += new Vector3(rotateOnX ? 1 : 0, rotateOnY ? 1 : 0, rotateOnZ ? 1 : 0) * rotationSpeed * Clock.Step;
}
