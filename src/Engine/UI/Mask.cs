using System.Numerics;
using Vexa.Engine.Drawing;

namespace Vexa.Engine.UI;

/// <summary>A window: what lies below its panel shows, and takes hits, only inside the rectangle.</summary>
public sealed class Mask : Component, IDrawScope
{
    private RoundArea? round;

    /// <summary>Radius of its corners: half of a square's side makes it a circle. Of round masks inside each other the innermost rounds.</summary>
    [Setting] public float Rounding { get; set; }

    private Rect WorldArea => Node is Panel panel ? panel.Area.Transform(panel.WorldMatrix) : Rect.Nowhere;

    internal bool Shows(Vector2 point)
    {
        var area = WorldArea;
        return area.Contains(point) && RoundLimit.From(RoundIn(area), Matrix3x2.Identity).CoverOf(point) >= 0.5f;
    }

    void IDrawScope.Enter(ref DrawContext context)
    {
        var area = WorldArea;
        context.ClipTo(area);
        context.Round = RoundIn(area) ?? context.Round;
    }

    private RoundArea? RoundIn(in Rect area)
    {
        if (Rounding <= 0 || Node is not Panel panel || area.Width <= 0 || area.Height <= 0)
            return null;
        var radius = Math.Min(Rounding * area.Height / panel.Area.Height, Math.Min(area.Width, area.Height) / 2);
        return round is not null && round.Area == area && round.Radius == radius ? round : round = new RoundArea(area, radius);
    }
}
