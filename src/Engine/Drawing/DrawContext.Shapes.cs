using System.Numerics;

namespace Vexa.Engine.Drawing;

public partial struct DrawContext
{
    /// <summary>What can be seen from this place, in the node's axes: whoever draws much can leave out the rest.</summary>
    public readonly Rect Seen => Matrix3x2.Invert(World, out var inverse) ? SeenInWorld.Transform(inverse) : Rect.Nowhere;

    internal readonly Rect SeenInWorld
    {
        get
        {
            var view = Renderer.SeenBy(Camera);
            return Clip == default ? view : view.Intersect(Clip);
        }
    }

    /// <summary>How high a pixel of the screen is in the world.</summary>
    public readonly float PixelSize => Renderer.SeenBy(Camera).Height / Renderer.ScreenSize.Y;

    /// <summary>Adds a rectangle of the node's axes, filled by a sprite or, without one, by its colour.</summary>
    public readonly void Add(Sprite? sprite, in Rect area, Colour colour, in Effects effects = default)
    {
        var corners = new Corners(area).Transform(World);
        if (!IsInCanvas && !Renderer.Seen.Overlaps(corners.Bounds))
            return;
        var quad = NewQuad();
        quad.Corners = corners;
        quad.Colour = colour.Fade(Alpha);
        quad.Effects = effects;
        if (sprite is not null)
            (quad.Texture, quad.Region) = (sprite.Texture, sprite.Region);
        List.Add(quad);
    }

    /// <summary>Fills a rectangle with a sprite again and again, from its lower left; what does not fit is cut off.</summary>
    public readonly void AddTiled(Sprite sprite, in Rect area, Vector2 tile, Colour colour, in Effects effects = default)
    {
        var seen = Seen.Intersect(area);
        if (seen == Rect.Nowhere || tile.X <= 0 || tile.Y <= 0)
            return;
        var quad = NewQuad();
        quad.Texture = sprite.Texture;
        quad.Colour = colour.Fade(Alpha);
        quad.Effects = effects;
        var first = Vector2.Max((seen.Min - area.Min) / tile, Vector2.Zero);
        for (var y = area.Min.Y + MathF.Floor(first.Y) * tile.Y; y < seen.Max.Y; y += tile.Y)
        {
            for (var x = area.Min.X + MathF.Floor(first.X) * tile.X; x < seen.Max.X; x += tile.X)
            {
                var place = new Vector2(x, y);
                var end = Vector2.Min(place + tile, area.Max);
                quad.Corners = new Corners(new Rect(place, end)).Transform(World);
                quad.Region = CutOff(sprite.Region, (end - place) / tile);
                List.Add(quad);
            }
        }
    }

    /// <summary>Keeps the lower left share of a region.</summary>
    private static Corners CutOff(in Corners region, Vector2 share)
    {
        var right = (region.BottomRight - region.BottomLeft) * share.X;
        var up = (region.TopLeft - region.BottomLeft) * share.Y;
        var start = region.BottomLeft;
        return new Corners(start, start + up, start + right + up, start + right);
    }
}
