/*
 * Ties three things together in each frame: a line runs from this node to the follower, and the
 * target is put at the follower's place, turned along the line. OnShown prepares the line and the
 * target, then calls OnFrame so that the first drawing need not wait.
 */
using Vexa.Engine.Drawing;

namespace Vexa.Game.Lobby;

/// <summary>Draws a line to a point that moves, and turns something there along it.</summary>
public sealed class PositionSyncController : Component
{
    [Setting] public Node? targetTransform { get; set; }
    [Setting] public Node? position1Follower { get; set; }
    [Setting] public Colour lineColor { get; set; } = new(0, 255, 255);

    private Line lineRenderer = null!;

    protected override void OnShown()
    {
        lineRenderer = Node.GetOrAdd<Line>();
        (lineRenderer.Colour, lineRenderer.Width) = (lineColor, 0.1f);
        if (!targetTransform.Exists())
        {
            targetTransform = new Node("PositionTarget");
            targetTransform.SetParent(Node);
        }
        targetTransform.LocalPosition = Vector3.Zero;
        if (position1Follower.Exists())
            position1Follower.LocalPosition = Vector3.Zero;
        OnFrame();
    }

    protected override void OnFrame()
    {
        // Without a follower, the line and the target stay as they were.
        if (!position1Follower.Exists() || !targetTransform.Exists())
            return;
        var (from, to) = (Node.Position, position1Follower.Position);
        lineRenderer.SetPoints(new Vector2(from.X, from.Y), new Vector2(to.X, to.Y));
        targetTransform.Position = to;
        // Measured from the X axis: a follower 3 to the right and 3 up gives 45 degrees.
        targetTransform.Turn = float.RadiansToDegrees(MathF.Atan2(to.Y - from.Y, to.X - from.X));
    }
}
