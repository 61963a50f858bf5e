/*
 * Keeps the node's places newest first and draws them as a band. OnLate adds the present place and
 * drops expired ones from the end; Draw gives each a width and colour that fade with its age.
 * Being shown or reset empties the list.
 */
using System.Numerics;
using System.Runtime.InteropServices;

namespace Vexa.Engine.Drawing;

/// <summary>A band behind a moving node that narrows and fades.</summary>
public sealed class Trail : Renderer
{
    private readonly List<(Vector2 Place, double Time)> way = [];
    private readonly List<BandPoint> band = [];

    /// <summary>Seconds until a place is forgotten.</summary>
    [Setting] public float Time { get; set; } = 0.4f;

    /// <summary>At the node, in world units.</summary>
    [Setting] public float Width { get; set; } = 0.3f;

    /// <summary>Forgets the way so far.</summary>
    public void Clear() => way.Clear();

    protected override void OnShown() => Clear();

    protected internal override void OnReset()
    {
        base.OnReset();
        Clear();
    }

    protected override void OnLate()
    {
        if (Clock.Delta == 0)
            return;
        var now = Clock.Now;
        way.Insert(0, (Node.WorldMatrix.Translation, now));
        // The last two places stay even when expired.
        while (way.Count > 2 && now - way[^1].Time > Time)
            way.RemoveAt(way.Count - 1);
    }

    protected override void Draw(in DrawContext context)
    {
        var colour = Look(out var effects);
        band.Clear();
        foreach (var (place, time) in way)
        {
            // With Time at 0.4, a place 0.1 seconds old keeps 0.75 of the width; the clamp gives
            // expired ones 0.
            var rest = 1 - (float)Math.Clamp((Clock.Now - time) / Time, 0, 1);
            band.Add(new BandPoint(place, Width * rest, colour.Fade(rest)));
        }
        Band.Draw(context, CollectionsMarshal.AsSpan(band), effects);
    }
}
