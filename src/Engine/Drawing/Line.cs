using System.Numerics;
using System.Runtime.InteropServices;

namespace Vexa.Engine.Drawing;

/// <summary>A line through any number of points.</summary>
public sealed class Line : Renderer
{
    private readonly List<Vector2> points = [];
    private readonly List<BandPoint> band = [];

    /// <summary>In world units.</summary>
    [Setting] public float Width { get; set; } = 0.1f;

    /// <summary>The points count from the node instead of the world's origin.</summary>
    [Setting("local")] public bool IsLocal { get; set; }

    /// <summary>Shows exactly these points; fewer than two show nothing.</summary>
    public void SetPoints(params ReadOnlySpan<Vector2> through)
    {
        points.Clear();
        points.AddRange(through);
    }

    public void Clear() => points.Clear();

    protected internal override void OnReset()
    {
        base.OnReset();
        Clear();
    }

    protected override void Draw(in DrawContext context)
    {
        var colour = Look(out var effects);
        band.Clear();
        foreach (var point in points)
            band.Add(new BandPoint(IsLocal ? Vector2.Transform(point, context.World) : point, Width, colour));
        Band.Draw(context, CollectionsMarshal.AsSpan(band), effects);
    }
}
