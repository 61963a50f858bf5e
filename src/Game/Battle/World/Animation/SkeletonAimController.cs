namespace Vexa.Game.Battle;

/// <summary>Raises and lowers a bone of the body, so that the hero points where he looks.</summary>
public sealed class SkeletonAimController : Component
{
    private const float Reach = 10;

    [NotCopied] private Figure? figure;
    [NotCopied] private Vector2 aimDirection;

    /// <summary>The bone that is moved.</summary>
    [Setting] public string boneName { get; set; } = "aim";

    /// <summary>How far it goes, as a share.</summary>
    [Setting] public float aimDistance { get; set; } = 1;

    public void SetDir(Vector2 direction)
    {
        aimDirection.Y = direction.Y * Reach;
        if ((figure.Exists() ? figure : figure = Node.GetBelow<Figure>()) is { } body && body.HasBone(boneName))
            body.PlaceBone(boneName, body.RestOf(boneName) + aimDirection * aimDistance);
    }
}
