/*
 * Opens the gallery's list window, shows 2,000 items in its list and times a step of the scene
 * after each small move of the scroll position. The position swings between its two ends, so the
 * list keeps moving however many runs are made.
 */
using Vexa.Engine;
using Vexa.Engine.Text;
using Vexa.Engine.UI;

namespace Vexa.Studio;

/// <summary>A step in which a list of 2,000 items moves on by most of a cell.</summary>
internal sealed class ListScrollBenchmark : IBenchmark
{
    private const int Items = 2000;

    public string Name => "list-scroll";

    public void Run(BenchmarkReport report)
    {
        using var scene = new Scene();
        var window = Baked.Find<Template>("Gallery/Lists").Make(SampleWindow.AddCanvas(scene));
        var list = window.Find("Ranking/View")!.Get<ListView>()!;
        string[] names = [.. Enumerable.Range(0, 100).Select(static number => $"Hero {number}")];
        // The names are made beforehand, so filling a cell builds no string for them. Item 250
        // takes names[50], "Hero 50".
        list.Fill = (index, cell, _) =>
        {
            for (var i = 0; i < cell.Children.Count; i++)
            {
                if (cell.Children[i].Get<Label>() is { } label)
                    label.Text = names[index % names.Length];
            }
        };
        list.Show(Items);
        var way = -0.0004f;
        report.Measure(() =>
        {
            var place = list.View.VerticalPosition;
            // The sign comes from the end that was reached. Merely flipping it could turn the list
            // back outwards if the position were still at the end one run later. From end to end
            // it takes about 2,500 runs.
            if (place is <= 0 or >= 1)
                way = place <= 0 ? MathF.Abs(way) : -MathF.Abs(way);
            list.View.VerticalPosition = place + way;
            scene.Step();
        }, warmUp: 6000);
    }
}
