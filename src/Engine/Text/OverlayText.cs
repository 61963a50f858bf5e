/*
 * Each draw lays the text out again only when it differs from the one last shown, then draws it
 * through its picture with axes that make one unit one window pixel.
 */
using System.Numerics;
using Vexa.Engine.Drawing;

namespace Vexa.Engine.Text;

/// <summary>A line above everything else, in the window's own pixels: for the developer's eyes.</summary>
public sealed class OverlayText : Component, IDrawable
{
    private const int AboveAll = 1 << 18;

    private readonly TextPicture picture = new();
    [NotCopied] private string shown = "";

    [Setting] public string Text { get; set; } = "";

    /// <summary>Pixels from the window's left and upper edge.</summary>
    [Setting] public Vector2 Inset { get; set; }

    [Setting] public float Size { get; set; } = 20;

    void IDrawable.Draw(in DrawContext context)
    {
        var style = new TextStyle(Size, Markup: false);
        var extent = TextLayout.Measure(Text, style);
        if (shown != Text)
            picture.Set(shown = Text, style, extent);
        var renderer = context.Renderer;
        var own = context;
        own.EnterCanvas(AboveAll, SortingLayer.UITop, renderer.InterfaceCamera);
        own.IsInCanvas = false;
        (own.Clip, own.Round, own.Alpha) = (default, null, 1);
        // The inverse cancels the picture's own way to pixels. Heights count from the lower edge,
        // so the corner lies an inset and a text height below the top: 1080 high, inset 10 and
        // extent 25 give 1045.
        if (Matrix3x2.Invert(TextPicture.WorldToPixels(renderer.ScreenSize, own.Camera), out own.World))
            picture.Draw(own, new Vector2(Inset.X, renderer.ScreenSize.Y - Inset.Y - extent.Y), new TextInk(Colour.White, Colour.Black, 2));
    }
}
