/*
 * Moves one node away from its rest by a TargetPose, touching place, turn, scale and colour only
 * where a bound track uses them. NodeStage.Find calls Use while binding, and NodeStage then passes
 * the mixed pose to Show. Each Held value tells the clips' own last change from one made by
 * others.
 */
using System.Numerics;
using Vexa.Engine.Drawing;
using Vexa.Engine.UI;

namespace Vexa.Engine;

/// <summary>
/// A node that clips move away from its place at rest. Whatever others set in the meantime is its new rest.
/// </summary>
internal sealed class NodeTarget(Node node)
{
    private readonly PanelGroup? group = node.Get<PanelGroup>();
    private readonly Graphic? graphic = node.Get<Graphic>();
    private readonly Renderer? renderer = node.Get<Renderer>();
    private Held<Vector2> place;
    private Held<Vector2> scale;
    private Held<float> turn;
    private Held<float> alpha;
    private Held<Colour> colour;
    private int uses;

    public Node Node { get; } = node;

    private Vector2 Place
    {
        get => Node is Panel panel ? panel.AnchoredPosition : Node.LocalPosition.AsVector2();
        set
        {
            // Clips move in X and Y only, so the node keeps its Z.
            if (Node is Panel panel)
                panel.AnchoredPosition = value;
            else
                Node.LocalPosition = new Vector3(value, Node.LocalPosition.Z);
        }
    }

    private Colour Colour
    {
        get => graphic.Exists() ? graphic.Colour : renderer.Exists() ? renderer.Colour : Colour.White;
        set
        {
            if (graphic.Exists())
                graphic.Colour = value;
            else if (renderer.Exists())
                renderer.Colour = value;
        }
    }

    public void Use(ClipProperty property) => uses |= 1 << (int)property;

    public void Show(in TargetPose pose)
    {
        if (!Node.Exists())
            return;
        if (Uses(ClipProperty.Position))
            Place = place.Take(Place, place.RestFor(Place) + pose.Move);
        if (Uses(ClipProperty.Turn))
            Node.Turn = turn.Take(Node.Turn, turn.RestFor(Node.Turn) + pose.Turn);
        if (Uses(ClipProperty.Scale))
            Node.Scale = scale.Take(Node.Scale, scale.RestFor(Node.Scale) * pose.Scale);
        if (Uses(ClipProperty.Colour))
            ShowColour(pose.Colour);
        // Null leaves the node as it is, empty text switches it off and any other text switches it
        // on.
        if (pose.Part is not null)
            Node.Active = pose.Part.Length > 0;
    }

    private void ShowColour(Vector4 part)
    {
        if (group.Exists())
        {
            group.Alpha = alpha.Take(group.Alpha, alpha.RestFor(group.Alpha) * part.W);
            // The group has taken the fade; left in, 0.5 would also be multiplied into the node's
            // own colour.
            part.W = 1;
        }
        Colour = colour.Take(Colour, colour.RestFor(Colour) * Colour.FromParts(part));
    }

    private bool Uses(ClipProperty property) => (uses & 1 << (int)property) != 0;

    /// <summary>A value at rest, and the one that was shown last.</summary>
    private struct Held<T> where T : struct, IEquatable<T>
    {
        private T rest;
        private T? shown;

        /// <summary>
        /// Rest 10 and a move of 3 show 13. If 13 is still there next time, the rest stays 10; if
        /// others have set 20, the rest becomes 20. Before the first Take, the present value is the
        /// rest.
        /// </summary>
        public T RestFor(T present) => shown is { } last && last.Equals(present) ? rest : present;

        public T Take(T present, T next)
        {
            // Must come before shown is overwritten, since RestFor compares with the previous one.
            rest = RestFor(present);
            shown = next;
            return next;
        }
    }
}
