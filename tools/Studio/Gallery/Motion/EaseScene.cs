/*
 * Lays out a cell for each value of Ease, eight to a row, and shows the same function in it twice:
 * AddCurve samples it into a line, and AddBall runs a tween along it. Both take their positions
 * from PlaceOf, which keeps the ball on its curve.
 */
using System.Numerics;
using Vexa.Engine;
using Vexa.Engine.Drawing;
using Vexa.Engine.Text;
using Vexa.Engine.UI;

namespace Vexa.Studio;

/// <summary>All easings: their curves, and a ball that follows each.</summary>
internal sealed class EaseScene : IGalleryScene
{
    private const int Columns = 8, Points = 48;
    private static readonly Vector2 Cell = new(178, 176);
    private static readonly Rect Plot = new(24, 46, 112, 78);

    public string Name => "easings";

    public void Build(Scene scene)
    {
        var page = new Page(scene);
        foreach (var ease in Enum.GetValues<Ease>())
        {
            // The cell follows from the enum's number, not from a counter: value 9 lands in column
            // 1 of row 1.
            var index = (int)ease;
            var area = page.Area(12 + index % Columns * Cell.X, 10 + index / Columns * Cell.Y, Cell.X - 8, Cell.Y - 8);
            // The plot counts from the lower left, so the pivot moves there; the next line takes
            // the area down by its height to keep it in place.
            area.Pivot = Vector2.Zero;
            area.AnchoredPosition -= new Vector2(0, Cell.Y - 8);
            var name = Page.Write(area, ease.ToString(), 20, margin: 8);
            name.Place = TextPlace.Bottom;
            AddCurve(area, ease);
            AddBall(area, ease);
        }
    }

    private static void AddCurve(Panel area, Ease ease)
    {
        var line = new Node("Curve", area).Add<Line>();
        (line.IsLocal, line.Width, line.Colour) = (true, 0.04f, Page.Teal);
        // One point more than there are pieces, so that shares 0 and 1 are both drawn.
        line.SetPoints([.. Enumerable.Range(0, Points + 1).Select(step => PlaceOf(ease, step / (float)Points))]);
    }

    private static void AddBall(Panel area, Ease ease)
    {
        var ball = new Panel("Ball", area) { AnchorMin = Vector2.Zero, AnchorMax = Vector2.Zero, Size = new Vector2(12) };
        ball.Add<Image>().Colour = Page.Amber;
        // The share itself must run linearly, because PlaceOf already applies the ease.
        Tween.Of(ball).Value(0, 1, 1.5, share => ball.AnchoredPosition = PlaceOf(ease, share), Ease.Linear).Wait(0.5).Repeat(-1);
    }

    /// <summary>
    /// An ease that overshoots leaves the plot: a value of 1.1 gives a height of 46 + 78 * 1.1 =
    /// 131.8.
    /// </summary>
    private static Vector2 PlaceOf(Ease ease, float share) => Plot.Min + Plot.Size * new Vector2(share, ease.At(share));
}
