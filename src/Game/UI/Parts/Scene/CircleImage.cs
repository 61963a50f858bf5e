using Vexa.Engine.Drawing;
using Vexa.Engine.UI;

namespace Vexa.Game.UI;

/// <summary>A disc of segments, of which a share has the picture's colours and the rest is dark; it fades towards its middle.</summary>
public sealed class CircleImage : Graphic
{
    private static readonly Colour Rest = new(60, 60, 60);

    private float shown = 1;

    [Setting] public Sprite? Sprite { get; set; }

    [Setting]
    public float showPercent
    {
        get => shown;
        set
        {
            shown = value;
            Rebuild();
        }
    }

    [Setting] public int segments { get; set; } = 100;

    protected override void Build(Geometry geometry)
    {
        var area = Panel.Area;
        var coloured = (int)MathF.Floor(shown * segments);
        for (var i = 0; i < segments; i++)
        {
            var (from, to) = (PointAt(i), PointAt(i + 1));
            var corners = new Corners(area.Centre, Place(from), Place(to), Place(to));
            var colours = new CornerColours(default, ColourAt(i), ColourAt(i + 1), ColourAt(i + 1));
            var region = Sprite is null ? default : new Corners(In(default), In(from), In(to), In(to));
            geometry.Add(corners, region, Sprite?.Texture, colours);
        }

        Vector2 Place(Vector2 point) => area.Centre + point * area.Width / 2;

        Colour ColourAt(int i) => i < coloured || coloured == segments ? Colour.White : Rest;
    }

    /// <summary>A point of the rim, counted from the middle, where the radius is 1.</summary>
    private Vector2 PointAt(int i)
    {
        var (sine, cosine) = MathF.SinCos(i * MathF.Tau / segments);
        return new Vector2(cosine, sine);
    }

    /// <summary>Where the picture has what lies at such a point.</summary>
    private Vector2 In(Vector2 point)
    {
        var region = Sprite!.Region;
        var share = (point + Vector2.One) / 2;
        return region.BottomLeft + (region.BottomRight - region.BottomLeft) * share.X + (region.TopLeft - region.BottomLeft) * share.Y;
    }
}
