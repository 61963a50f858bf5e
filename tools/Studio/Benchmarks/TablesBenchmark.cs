using System.Diagnostics;
using System.Text.Json;
using System.Text.Json.Nodes;
using GameConfig;
using Vexa.Forge;

namespace Vexa.Studio;

/// <summary>
/// Loads all tables as the game does at its start, the very first time apart from the later ones, and once more with as many rows as
/// the finished game will have.
/// </summary>
internal sealed class TablesBenchmark : IBenchmark
{
    private const int RowsOfFullSize = 18_000, Apart = 100_000_000;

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
        var grown = Grown();
        report.Measure(() => new Tables(name => grown[name]), warmUp: 3, runs: 20, "load at full size");
    }

    private static Tables Load() => new(static name => File.ReadAllText(Path.Combine(Folder, $"{name}.txt")));

    /// <summary>Every table in the same proportion, its rows again and again under keys of their own.</summary>
    private static Dictionary<string, string> Grown()
    {
        var tables = Directory.GetFiles(Folder).ToDictionary(static file => Path.GetFileNameWithoutExtension(file), static file => JsonNode.Parse(File.ReadAllText(file))!.AsArray());
        var times = (int)Math.Ceiling((double)RowsOfFullSize / tables.Values.Sum(static rows => rows.Count));
        return tables.ToDictionary(static table => table.Key, table => new JsonArray(
            [.. Enumerable.Range(0, times).SelectMany(turn => table.Value.Select(row => Again(row!.AsObject(), turn)))]).ToJsonString());
    }

    /// <summary>The key stands first in a row.</summary>
    private static JsonObject Again(JsonObject row, int turn)
    {
        var copy = row.DeepClone().AsObject();
        var (name, key) = copy.GetAt(0);
        copy[name] = key!.GetValueKind() == JsonValueKind.String ? $"{key}{turn}" : key.GetValue<int>() + turn * Apart;
        return copy;
    }
}
