/*
 * Gives a tween its changes of colour, size, fill, alpha and scroll position. Each method only
 * pairs a getter with a setter and passes them through Change or Add, which puts the change at
 * nextStart and takes negative seconds as 0. The lambdas are static and get their target handed
 * in, so they capture nothing.
 */
using System.Numerics;
using Vexa.Engine.Drawing;
using Vexa.Engine.UI;

namespace Vexa.Engine;

public partial class Tween
{
    /// <summary>Lets a panel and all below it show through to that share.</summary>
    public Tween Fade(PanelGroup group, float to, double seconds, Ease ease = Ease.OutQuad) =>
        Change(group, static group => group.Alpha, static (group, alpha) => group.Alpha = alpha, to, seconds, ease);

    /// <summary>
    /// Change takes only float and Vector2, so a colour goes straight to Add with its own way of
    /// mixing.
    /// </summary>
    public Tween Tint(Graphic graphic, Colour to, double seconds, Ease ease = Ease.OutQuad) =>
        Add(graphic, static graphic => graphic.Colour, static (graphic, colour) => graphic.Colour = colour, to, seconds, ease, Colour.Lerp);

    public Tween Tint(Renderer renderer, Colour to, double seconds, Ease ease = Ease.OutQuad) =>
        Add(renderer, static renderer => renderer.Colour, static (renderer, colour) => renderer.Colour = colour, to, seconds, ease, Colour.Lerp);

    public Tween Resize(Panel panel, Vector2 to, double seconds, Ease ease = Ease.OutQuad) =>
        Change(panel, static panel => panel.Size, static (panel, size) => panel.Size = size, to, seconds, ease);

    /// <summary>
    /// The goal is passed on as given, without being held to a range here.
    /// </summary>
    public Tween Fill(Image image, float to, double seconds, Ease ease = Ease.OutQuad) =>
        Change(image, static image => image.FillAmount, static (image, amount) => image.FillAmount = amount, to, seconds, ease);

    /// <summary>Scrolls to a position between 0 and 1 on both axes.</summary>
    public Tween Scroll(ScrollView view, Vector2 to, double seconds, Ease ease = Ease.OutQuad) =>
        Change(view, static view => view.Position, static (view, position) => view.Position = position, to, seconds, ease);
}
