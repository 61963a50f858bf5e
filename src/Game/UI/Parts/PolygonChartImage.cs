using Vexa.Engine.UI;

namespace Vexa.Game.UI;

/// <summary>A radar chart: one corner a value, clockwise from the top.</summary>
public sealed class PolygonChartImage : Graphic
{
    /// <summary>How far out one corner lies, as a share of the full length.</summary>
    public sealed class PolygonEx
    {
        [Setting] public float polygonLength { get; set; }
    }

    private Vector2[] corners = [];

    [Setting] public int polygonCount { get; set; }

    /// <summary>Corners without an entry lie at the full length.</summary>
    [Setting] public PolygonEx[] allPolygonPointLength { get; set; } = [];

    /// <summary>From the middle to a full corner.</summary>
    [Setting] public float length { get; set; } = 100;

    /// <summary>The corners as drawn last, from the first after the top on.</summary>
    public IReadOnlyList<Vector2> vertPostionArr => corners;

    /// <summary>Shows values that have changed.</summary>
    public void RefreshData() => Rebuild();

    protected override void Build(Geometry geometry)
    {
        PlaceCorners();
        var centre = geometry.AddPoint(Vector2.Zero);
        foreach (var corner in corners)
            geometry.AddPoint(corner);
        for (var i = 1; i <= polygonCount; i++)
            geometry.AddTriangle(centre, centre + i, centre + i % polygonCount + 1);
    }

    private void PlaceCorners()
    {
        Array.Resize(ref corners, Math.Max(0, polygonCount));
        for (var i = 0; i < corners.Length; i++)
        {
            var (sine, cosine) = MathF.SinCos(float.DegreesToRadians(360 / polygonCount * (i + 1)));
            var share = i < allPolygonPointLength.Length ? allPolygonPointLength[i].polygonLength : 1;
            corners[i] = new Vector2(sine, cosine) * length * share;
        }
    }
}
