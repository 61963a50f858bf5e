/*
 * Lays a hundred labels out in a grid of ten by ten and times the renderer's Draw alone, without a
 * step of the scene: first with the texts left as they are, then with a new text for each label
 * before each draw.
 */
using Vexa.Engine;
using Vexa.Engine.Drawing;
using Vexa.Engine.Text;

namespace Vexa.Studio;

/// <summary>Draws a hundred outlined labels that stand still, then with a new number in each picture.</summary>
internal sealed class LabelBenchmark : IBenchmark
{
    public string Name => "labels";

    public void Run(BenchmarkReport report)
    {
        using var scene = new Scene();
        var page = new Page(scene);
        var labels = new Label[100];
        for (var i = 0; i < labels.Length; i++)
        {
            labels[i] = Page.Write(page.Area(i % 10 * 144, i / 10 * 72, 140, 68), "Gold 1,250", 24, TextAlign.Centre, 4);
            Page.Outline(labels[i], 3);
        }
        var renderer = scene.System<SceneRenderer>();
        report.Measure(renderer.Draw, warmUp: 2000, variant: "still");
        var count = 0;
        report.Measure(() =>
        {
            // The count runs on through the warm-up, so no number comes twice: the first picture
            // writes 1 to 100, the next one 101 to 200.
            foreach (var label in labels)
                label.Text = (++count).ToString("N0");
            renderer.Draw();
        }, warmUp: 1000, variant: "counting");
    }
}
