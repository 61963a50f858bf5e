/*
 * Shows two blocks of sprites side by side: twelve turned ones as children of a clipping frame,
 * and nine free ones that differ only in their alpha.
 */
using Vexa.Engine;
using Vexa.Engine.Drawing;

namespace Vexa.Studio;

/// <summary>Turned sprites behind an upright window, and a group that fades as a whole.</summary>
internal sealed class ClippingScene : IGalleryScene
{
    public string Name => "clipping";

    public void Build(Scene scene)
    {
        Stage.AddCamera(scene);
        var blob = Samples.Blob("#FF9F38");
        var frame = scene.Add("Frame");
        frame.Add<ClippingWindow>().Area = new Rect(-8, -3, 7, 6);
        for (var i = 0; i < 12; i++)
        {
            // Four in a row, by remainder and whole division: number 5 stands in column 1 of row
            // 1, at (-5.8, 0.1).
            var view = Stage.Show(scene, blob, -8 + i % 4 * 2.2f, 2.6f - i / 4 * 2.5f, 2);
            view.Node.Turn = i * 25;
            view.Node.SetParent(frame);
        }
        for (var i = 0; i < 9; i++)
        {
            var view = Stage.Show(scene, blob, 2 + i % 3 * 2.2f, 2.6f - i / 3 * 2.5f, 2);
            // Rises from 1/9 for the first sprite to 1 for the last.
            view.Values.Set("_Alpha", (i + 1) / 9f);
        }
    }

    private sealed class ClippingWindow : Component, IDrawScope
    {
        public Rect Area { get; set; }

        /// <summary>
        /// Area is in the node's own coordinates, so the window moves along with its node.
        /// </summary>
        public void Enter(ref DrawContext context) => context.ClipTo(Area.Transform(context.World));
    }
}
