/*
 * Collects the graphics under a world point by walking the canvases' node trees, then picks the
 * topmost or sorts them all. What canvases, panel groups and masks impose on the nodes below them
 * travels down the walk in an Above value. Both queries share the list and the fields and empty
 * the list before they return, so one instance answers one query at a time.
 */
using System.Numerics;
using Vexa.Engine.Drawing;

namespace Vexa.Engine.UI;

/// <summary>Finds the graphics under a point, the topmost first, in the order in which they are drawn.</summary>
internal sealed class HitTest
{
    private readonly List<(SortingLayer Layer, int Order, int Place, Graphic Graphic)> found = [];
    private Vector2 point;
    /// <summary>
    /// Numbers the active nodes in the order of the walk, parents before children, so a greater
    /// number lies further up. Graphics on one node share it.
    /// </summary>
    private int place;

    private readonly record struct Above(bool TakesHits, bool IsOpen, SortingLayer Layer, int Order, bool IsClipped);

    /// <summary>The topmost graphic; none when nothing there takes hits.</summary>
    public Graphic? FindTop(IReadOnlyList<Canvas> canvases, Vector2 world)
    {
        Collect(canvases, world);
        var top = -1;
        for (var i = 0; i < found.Count; i++)
        {
            // Graphics on one node compare as equal, and the strict test keeps the first of them.
            if (top < 0 || Compare(found[i], found[top]) > 0)
                top = i;
        }
        var result = top < 0 ? null : found[top].Graphic;
        found.Clear();
        return result;
    }

    public Graphic[] FindAll(IReadOnlyList<Canvas> canvases, Vector2 world)
    {
        Collect(canvases, world);
        found.Sort(static (a, b) => Compare(b, a));
        Graphic[] result = [.. found.Select(static hit => hit.Graphic)];
        found.Clear();
        return result;
    }

    private static int Compare(
        in (SortingLayer Layer, int Order, int Place, Graphic Graphic) a,
        in (SortingLayer Layer, int Order, int Place, Graphic Graphic) b)
    {
        // Layer decides first, then order, then place: within one layer, order 5 at place 2 beats
        // order 3 at place 40.
        var byLayer = (int)a.Layer - (int)b.Layer;
        if (byLayer != 0)
            return byLayer;
        var byOrder = a.Order.CompareTo(b.Order);
        return byOrder != 0 ? byOrder : a.Place.CompareTo(b.Place);
    }

    private void Collect(IReadOnlyList<Canvas> canvases, Vector2 world)
    {
        (point, place) = (world, 0);
        for (var i = 0; i < canvases.Count; i++)
        {
            // One that has moved below another since it was shown is reached from there.
            if (canvases[i].IsTopmost)
                Walk(canvases[i].Node, new Above(true, true, SortingLayer.Default, 0, false));
        }
    }

    private void Walk(Node node, Above above)
    {
        if (!node.IsActiveInTree)
            return;
        place++;
        foreach (var component in node.ComponentSpan)
        {
            if (component.IsShown)
                above = Enter(component, above);
        }
        // A node that fails here still has its children walked, since a canvas further down can
        // turn hits on again.
        if (above is { TakesHits: true, IsOpen: true, IsClipped: false } && node.Layer != Node.UnseenLayer)
            Test(node, above);
        foreach (var child in node.ChildSpan)
            Walk(child, above);
    }

    /// <summary>
    /// A nested canvas replaces the inherited TakesHits, and one with its own order replaces layer
    /// and order too. A closed group or a missed mask holds for the whole branch.
    /// </summary>
    private Above Enter(Component component, in Above above) => component switch
    {
        Canvas { Order: { } order } canvas => above with { TakesHits = canvas.TakesHits, Layer = canvas.SortingLayer, Order = order },
        Canvas canvas => above with { TakesHits = canvas.TakesHits },
        PanelGroup { TakesHits: false } => above with { IsOpen = false },
        Mask mask when !mask.Shows(point) => above with { IsClipped = true },
        _ => above,
    };

    private void Test(Node node, in Above above)
    {
        foreach (var component in node.ComponentSpan)
        {
            // What has no width or no height lies nowhere, though every point would seem to be in it.
            if (component is not Graphic { IsShown: true, TakesHits: true } graphic || !Matrix3x2.Invert(node.WorldMatrix, out var inverse))
                continue;
            // The area is in the node's own axes, so the point is brought there first.
            var local = Vector2.Transform(point, inverse);
            if (graphic.Panel.Area.Contains(local) && graphic.IsHit(local))
                found.Add((above.Layer, above.Order, place, graphic));
        }
    }
}
