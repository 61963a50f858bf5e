/*
 * Sets up a camera, a canvas and a sheet in the constructor, and hands out panels on that sheet. A
 * scene takes a panel from Area, passes it to Write for a label, and may pass the label on to
 * Outline. Write and Outline keep no state and work on panels from elsewhere too.
 */
using System.Numerics;
using Vexa.Engine;
using Vexa.Engine.Drawing;
using Vexa.Engine.Text;
using Vexa.Engine.UI;

namespace Vexa.Studio;

/// <summary>A sheet in the middle of the window; places count from its upper left corner.</summary>
internal sealed class Page
{
    public static readonly Colour Cream = Colour.Parse("#FFF6E0");
    public static readonly Colour Plum = Colour.Parse("#2B1D33");
    public static readonly Colour Amber = Colour.Parse("#FFB52E");
    public static readonly Colour Teal = Colour.Parse("#2FB6A5");

    private static readonly Colour Body = Colour.Parse("#2A2547");
    /// <summary>
    /// The colour of an area when the caller names none.
    /// </summary>
    private static readonly Colour Inset = Colour.Parse("#3B3566");

    private readonly Panel sheet;

    /// <summary>Without a background of its own, what other cameras show can be seen behind it.</summary>
    public Page(Scene scene, bool hasBackground = true)
    {
        var camera = scene.Add("Camera").Add<Camera>();
        camera.IsForInterface = true;
        if (hasBackground)
            camera.Background = Body;
        var canvas = scene.Add(new Panel("Canvas"));
        canvas.Add<Canvas>();
        // The size is fixed, so scenes give their places in units of Canvas.UsualSize and not in
        // pixels of the window.
        sheet = new Panel("Sheet", canvas) { Size = Canvas.UsualSize };
    }

    public Panel Area(float x, float y, float width, float height, Colour? colour = null)
    {
        // Anchors and pivot all lie at (0, 1), the upper left corner, while the engine's y goes
        // up; hence the minus below. A caller who changes the pivot afterwards must shift
        // AnchoredPosition as well, or the panel moves.
        var area = new Panel("Area", sheet) { AnchorMin = Vector2.UnitY, AnchorMax = Vector2.UnitY, Pivot = Vector2.UnitY };
        area.Size = new Vector2(width, height);
        area.AnchoredPosition = new Vector2(x, -y);
        area.Add<Image>().Colour = colour ?? Inset;
        return area;
    }

    /// <summary>A text that fills an area, with a margin.</summary>
    public static Label Write(Panel area, string text, float size, TextAlign align = TextAlign.Left, float margin = 16)
    {
        var panel = new Panel("Text", area);
        panel.FillParent();
        // Relative to the filled parent: a margin of 16 takes 32 off each direction, so an area
        // 336 wide leaves 304.
        panel.SizeDelta = new Vector2(-2 * margin);
        var label = panel.Add<Label>();
        (label.Text, label.Size, label.Align, label.Colour) = (text, size, align, Cream);
        return label;
    }

    public static void Outline(Label label, float width) => (label.Outline, label.OutlineWidth) = (Plum, width);
}
