/*
 * Lays out a grid with one cell per entry of Changes, each with a caption and a sprite of its own
 * to which the entry's change is applied. A new effect needs only a new entry, since the loop
 * derives everything else from the index.
 */
using System.Numerics;
using Vexa.Engine;
using Vexa.Engine.Drawing;
using Vexa.Engine.Text;

namespace Vexa.Studio;

/// <summary>What each effect value does to one and the same sprite.</summary>
internal sealed class EffectScene : IGalleryScene
{
    private const int Columns = 4;
    private static readonly Vector2 Cell = new(356, 176);
    private static readonly Colour Red = Colour.Parse("#FF4F6A");

    /// <summary>
    /// The name is only the caption; what happens to the sprite is up to the function. The first
    /// entry changes nothing and serves for comparison.
    /// </summary>
    private static readonly (string Name, Action<SpriteView> Change)[] Changes =
    [
        ("None", static _ => { }),
        ("_Color", static view => view.Values.Set("_Color", Colour.Black)),
        ("_Alpha", static view => view.Values.Set("_Alpha", 0.4f)),
        ("_Black", static view => view.Values.Set("_Black", Red)),
        ("_LerpColor", static view => view.Values.Set("_LerpColor", Red.WithAlpha(0.5f))),
        ("_GhostBlend", static view => view.Values.Set("_GhostBlend", 1)),
        ("_ChromAberrAmount", static view => view.Values.Set("_ChromAberrAmount", 0.5f)),
        ("_HitEffectBlend", static view => view.Values.Set("_HitEffectBlend", 0.8f)),
        ("_ColorRampBlend", static view => view.Values.Set("_ColorRampBlend", 1)),
        ("_ColorChangeNewCol", static view =>
        {
            // This effect takes two values, though the caption names only the second.
            view.Values.Set("_ColorChangeTolerance", 0.1f);
            view.Values.Set("_ColorChangeNewCol", Colour.Parse("#FF9F38"));
        }),
        ("_ShineLocation", static view => view.Values.Set("_ShineLocation", 0.5f)),
        ("_HsvShift", static view => view.Values.Set("_HsvShift", 120)),
        ("_HsvSaturation", static view => view.Values.Set("_HsvSaturation", 0.4f)),
        ("_HsvBright", static view => view.Values.Set("_HsvBright", 0.6f)),
        ("Material Grey", static view => view.Material = Material.Grey),
        ("Material Glow", static view => view.Material = Material.Glow),
    ];

    public string Name => "effects";

    public void Build(Scene scene)
    {
        var page = new Page(scene);
        for (var i = 0; i < Changes.Length; i++)
        {
            // Number 5 falls in column 1 of row 1, so its area begins at (368, 188). The 8 taken
            // off the size is the gap between neighbours.
            var area = page.Area(12 + i % Columns * Cell.X, 12 + i / Columns * Cell.Y, Cell.X - 8, Cell.Y - 8);
            Page.Write(area, Changes[i].Name, 22, margin: 12).Place = TextPlace.Bottom;
            var view = new Node("Sprite", area) { LocalPosition = new Vector3(area.Area.Centre + new Vector2(0, 16), 0), Scale = new Vector2(90) }.Add<SpriteView>();
            // Samples hands out the same sprite for the same colour, so all the cells share one
            // picture. The changes go to the view, which is new for each cell, and so do not reach
            // the others.
            view.Sprite = Samples.Blob("#4C9BFF");
            Changes[i].Change(view);
        }
    }
}
