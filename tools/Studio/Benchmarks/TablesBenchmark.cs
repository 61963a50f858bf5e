using System.Diagnostics;
using GameConfig;
using Vexa.Forge;

namespace Vexa.Studio;

/// <summary>Loads all tables as the game does at its start, the very first time apart from the later ones.</summary>
internal sealed class TablesBenchmark : IBenchmark
{
    private static readonly string Folder = Path.Combine(Baked.Folder, TableForge.Folder);

    public string Name => "tables";

    public void Run(BenchmarkReport report)
    {
        var watch = Stopwatch.StartNew();
        var tables = Load();
        report.Print([watch.Elapsed.TotalMilliseconds], 0, "first load");
        report.Measure(() => Load(), warmUp: 5, runs: 50, "load");
        var row = tables.TbMessageTip.DataList[0];
        report.Measure(() => tables.TbMessageTip.Get(row.ID), variant: "look-up");
    }

    private static Tables Load() => new(static name => File.ReadAllText(Path.Combine(Folder, $"{name}.txt")));
}
