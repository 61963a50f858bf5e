/*
 * Adds up frame time, reads the curve at it, and uses the result as the share of the way between
 * two values. That blend is then written to the node's position, angles or scale, or to the alpha
 * of its panel group. Values that are not local are converted through the parent where the node
 * takes only local ones.
 */
using Vexa.Engine.UI;

namespace Vexa.Game.UI;

/// <summary>Moves, turns, scales or fades its node along a curve, from the moment it shows.</summary>
public sealed class TweenUtil : Component
{
    [NotCopied] private float timer;

    [Setting] public bool isLocal { get; set; }

    [Setting] public TweenType type { get; set; }

    [Setting] public Vector3 from { get; set; }

    [Setting] public Vector3 to { get; set; }

    /// <summary>Read in seconds; a loop reads it from 0 to 1 in each round.</summary>
    [Setting] public Curve curve { get; set; } = Curve.Straight();

    /// <summary>Seconds of a round.</summary>
    [Setting] public float duration { get; set; } = 1;

    [Setting] public bool isLoop { get; set; }

    /// <summary>Every other round runs backwards.</summary>
    [Setting] public bool isPingPong { get; set; }

    protected override void OnFrame()
    {
        if (duration <= 0)
            return;
        timer += Clock.Step;
        Apply(Vector3.Lerp(from, to, Math.Clamp(curve.At(isLoop ? PlaceInRound() : timer), 0, 1)));
    }

    private float PlaceInRound()
    {
        // With a duration of 2 and a timer of 2.5, the place is 0.25 in round 1; ping-pong turns
        // odd rounds round, giving 0.75.
        var place = timer % duration / duration;
        return isPingPong && (int)(timer / duration) % 2 == 1 ? 1 - place : place;
    }

    private void Apply(Vector3 value)
    {
        switch (type)
        {
            case TweenType.Position when isLocal:
                Node.LocalPosition = value;
                break;
            case TweenType.Position:
                Node.Position = value;
                break;
            case TweenType.Rotation:
                // Only the turn about Z is made up for; X and Y are written as given.
                Node.Angles = isLocal || Node.Parent is not { } above ? value : value with { Z = value.Z - above.WorldTurn };
                break;
            case TweenType.Scale:
                var wanted = value.AsVector2();
                // Dividing by the parent's scale cancels it, so a wanted 1 under a parent of 2
                // becomes 0.5.
                Node.Scale = isLocal || Node.Parent is not { } holder ? wanted : wanted / ScaleOf(holder);
                break;
            case TweenType.Alpha when Get<PanelGroup>() is { } group:
                group.Alpha = value.X;
                break;
            default:
                Log.Error("{0} cannot change the alpha: its node needs a PanelGroup.", this);
                break;
        }
    }

    private static Vector2 ScaleOf(Node node)
    {
        // The length of each row gives the scale whatever the turn.
        var matrix = node.WorldMatrix;
        return new Vector2(new Vector2(matrix.M11, matrix.M12).Length(), new Vector2(matrix.M21, matrix.M22).Length());
    }
}
