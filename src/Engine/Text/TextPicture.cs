using System.Numerics;
using System.Runtime.InteropServices;
using Vexa.Engine.Drawing;
using Vexa.Engine.UI;

namespace Vexa.Engine.Text;

/// <summary>Draws a laid-out text glyph by glyph, sharp at the size in which it is seen.</summary>
public sealed class TextPicture
{
    /// <summary>Above this size in pixels, nobody sees whether a letter stands a quarter of a pixel further.</summary>
    private const float LargestShifted = 48;

    private readonly List<Piece> pieces = [];
    private readonly List<GlyphPage> pages = [];
    private PixelScale scale;
    private TextInk builtInk;
    private float builtScale;
    private Vector2 lastOrigin = new(float.NaN);
    private bool isBuilt;

    private enum Coat : byte { Shadow, Outline, Fill }

    public TextLayout Layout { get; } = new();

    /// <summary>Sets the text anew into a rectangle of that size.</summary>
    public void Set(string text, in TextStyle style, Vector2 box)
    {
        Layout.Set(text, style, box);
        pieces.Clear();
        isBuilt = false;
    }

    /// <summary>Adds the text to the picture, with the lower left of its rectangle at a point of the context's axes.</summary>
    public void Draw(in DrawContext context, Vector2 corner, in TextInk ink, in Effects effects = default)
    {
        if (Layout.Glyphs.Length == 0)
            return;
        var toPixels = context.World * WorldToPixels(context.Renderer.ScreenSize, context.Camera);
        var shown = new Vector2(toPixels.M21, toPixels.M22).Length();
        if (shown == 0)
            return;
        if (scale.Follow(shown, UsualScale(context, shown)) | !isBuilt | !ink.HasShapeOf(builtInk) | KeepPages(context))
            Build(context, ink);
        var start = corner + SnapAt(Vector2.Transform(corner, toPixels), toPixels) / shown;
        var quad = context.NewQuad();
        quad.Effects = effects;
        foreach (ref readonly var piece in CollectionsMarshal.AsSpan(pieces))
        {
            var area = new Rect(start + piece.Area.Min / builtScale, start + piece.Area.Max / builtScale);
            quad.Corners = new Corners(area).Transform(context.World);
            quad.Region = piece.Region;
            quad.Texture = piece.Page.Texture;
            quad.Colour = ColourOf(piece, ink, context.Alpha);
            context.List.Add(quad);
        }
    }

    /// <summary>What lies behind the letters fades faster than they do, or it would shine through and make them muddy.</summary>
    private static Colour ColourOf(in Piece piece, in TextInk ink, float alpha)
    {
        var solid = ink.Fill.A / 255f * alpha;
        return piece.Coat switch
        {
            Coat.Shadow => ink.Shadow.Fade(solid * solid),
            Coat.Outline => ink.Outline.Fade(solid * solid),
            _ => piece.Colour is { } own ? own.Fade(solid) : ink.Fill.Fade(alpha),
        };
    }

    /// <summary>From what a camera shows of the world to the window's pixels, from the lower left.</summary>
    internal static Matrix3x2 WorldToPixels(Vector2 screen, Camera? camera)
    {
        var half = screen / 2;
        var toView = camera.Exists()
            ? camera.ToView
            : Matrix3x2.CreateScale(half.Y / half.X / Camera.UsualHalfHeight, 1 / Camera.UsualHalfHeight);
        return toView * Matrix3x2.CreateScale(half) * Matrix3x2.CreateTranslation(half);
    }

    private static float UsualScale(in DrawContext context, float shown)
    {
        var screen = context.Renderer.ScreenSize / Canvas.UsualSize;
        return context.IsInCanvas ? Math.Min(screen.X, screen.Y) : shown;
    }

    /// <summary>Keeps the pages that this text needs; tells whether one of them is about to go.</summary>
    private bool KeepPages(in DrawContext context)
    {
        var isRetired = false;
        foreach (var page in pages)
        {
            page.LastUse = context.Renderer.Scene.StepNumber;
            isRetired |= page.IsRetired;
        }
        return isRetired;
    }

    /// <summary>From a pixel's edge, where a text at rest is sharpest. A moving one stays where it is, or it would tremble.</summary>
    private Vector2 SnapAt(Vector2 origin, in Matrix3x2 toPixels)
    {
        var isMoving = !float.IsNaN(lastOrigin.X) && Vector2.DistanceSquared(origin, lastOrigin) > 1e-4f;
        lastOrigin = origin;
        return isMoving || toPixels is not { M12: 0, M21: 0, M11: > 0, M22: > 0 }
            ? Vector2.Zero
            : new Vector2(MathF.Round(origin.X), MathF.Round(origin.Y)) - origin;
    }

    /// <summary>What is shown stays until all new glyphs are there: texts would go out whenever the window changes its size.</summary>
    private void Build(in DrawContext context, in TextInk ink)
    {
        var shown = pieces.Count;
        var atlas = context.Renderer.Scene.System<GlyphAtlas>();
        isBuilt = (ink.Shadow.A == 0 || AddCoat(atlas, Coat.Shadow, ink.OutlineWidth, ink.ShadowOffset * scale.Value))
            && (ink.OutlineWidth <= 0 || AddCoat(atlas, Coat.Outline, ink.OutlineWidth, default))
            && AddCoat(atlas, Coat.Fill, 0, default);
        if (isBuilt)
        {
            pieces.RemoveRange(0, shown);
            (builtInk, builtScale) = (ink, scale.Value);
            pages.Clear();
            foreach (var piece in pieces)
            {
                if (!pages.Contains(piece.Page))
                    pages.Add(piece.Page);
            }
        }
        else
        {
            // After a while unseen, the old glyphs are gone too.
            var left = pages.Exists(static page => page.Texture.IsDisposed) ? 0 : shown;
            pieces.RemoveRange(left, pieces.Count - left);
        }
        KeepPages(context);
    }

    /// <summary>False when some of its glyphs are still to be painted: half a word would look odd.</summary>
    private bool AddCoat(GlyphAtlas atlas, Coat coat, float outline, Vector2 offset)
    {
        foreach (ref readonly var glyph in Layout.Glyphs)
        {
            var place = glyph.Place * scale.Value + offset;
            var isShifted = glyph.Size * scale.Value < LargestShifted && glyph.Face != Fonts.Chinese;
            var left = isShifted ? MathF.Floor(place.X + 0.125f) : MathF.Round(place.X);
            var key = new GlyphKey(glyph, scale.Value, outline, isShifted ? place.X + 0.125f - left : 0);
            if (!atlas.TryFind(key, out var picture))
                return false;
            if (picture.Page is not { } page)
                continue;
            var enlarged = Math.Max(1, glyph.Size * scale.Value / GlyphKey.LargestSize);
            var start = new Vector2(left, MathF.Round(place.Y));
            var area = new Rect(start + picture.Area.Min * enlarged, start + picture.Area.Max * enlarged);
            pieces.Add(new Piece(area, picture.Region, page, coat, Layout.ColourOf(glyph)));
        }
        return true;
    }

    /// <summary>One picture of a glyph, in pixels from the lower left of the text's rectangle.</summary>
    private readonly record struct Piece(Rect Area, Corners Region, GlyphPage Page, Coat Coat, Colour? Colour);
}
