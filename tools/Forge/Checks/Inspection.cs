using System.Collections;
using System.Reflection;
using GameConfig;
using GameConfig.Declaring;

namespace Vexa.Forge;

/// <summary>Says what must hold, and what to do where it does not.</summary>
internal delegate void Must(bool holds, string advice);

/// <summary>What the checks look at, and where they put down what they find.</summary>
internal sealed class Inspection(AuthoredContent content, BakedAssets assets)
{
    private readonly HashSet<(string, int, string)> noted = [];
    private IReadOnlyList<PlacedRecord>? records;
    private readonly Dictionary<Type, AuthoredTable> byRow = content.Tables.ToDictionary(static table => table.RowType);

    public List<string> Found { get; } = [.. content.Mistakes];
    public AuthoredContent Content => content;
    public BakedAssets Assets => assets;

    /// <summary>What harms nobody while the game is being built, but waits for a use or for somebody's mind.</summary>
    public List<string> Remarks { get; } = [];

    /// <summary>The texts that anybody can read, and the pictures that rows name.</summary>
    public HashSet<string> Texts { get; } = [];
    public HashSet<string> Pictures { get; } = [];

    /// <summary>All rows that something reads, and the records inside them.</summary>
    public IReadOnlyList<PlacedRecord> Records => records ??= [.. Content.Tables
        .Where(static table => !table.RowType.IsDefined(typeof(UnusedAttribute))).SelectMany(static table => table.Rows)
        .SelectMany(static row => Inside(new PlacedRecord(row, row.Record, "")))];

    public IReadOnlyList<TRow> All<TRow>() where TRow : BeanBase => [.. byRow[typeof(TRow)].Rows.Select(static row => (TRow)row.Record)];

    public TRow? Find<TRow>(object key) where TRow : BeanBase => (TRow?)byRow[typeof(TRow)].Find(key);

    /// <summary>Looks at every row of the table that holds such rows.</summary>
    public void Each<TRow>(Action<TRow, Must> look) where TRow : BeanBase
    {
        foreach (var row in byRow[typeof(TRow)].Rows)
            look((TRow)row.Record, (holds, advice) => Note(row, holds, advice));
    }

    /// <summary>Looks at a table as a whole, once it has rows.</summary>
    public void Whole<TRow>(Action<IReadOnlyList<TRow>, Must> look) where TRow : BeanBase
    {
        var table = byRow[typeof(TRow)];
        if (table.Rows.Count > 0)
            look(All<TRow>(), (holds, advice) => Note(table.Rows[0] with { Key = "as a whole" }, holds, advice));
    }

    /// <summary>Keys that code counts through: from the first one on, in file order, without a gap.</summary>
    public void RunFrom<TRow>(int first) where TRow : BeanBase
    {
        var next = first;
        foreach (var row in byRow[typeof(TRow)].Rows)
            Note(row, row.Key.Equals(next), $"the code counts through these rows: this one must be {next++}");
    }

    /// <summary>Rows that code asks for by number as soon as the table is in use.</summary>
    public void Needs<TRow>(string why, params IEnumerable<int> keys) where TRow : BeanBase
    {
        var table = byRow[typeof(TRow)];
        var missing = keys.Where(key => !table.Has(key)).ToArray();
        if (table.Rows.Count > 0 && missing.Length > 0)
            Found.Add($"Tables/{table.Name}.json:1: {table.Name} needs {(missing.Length == 1 ? "row" : "rows")} {string.Join(", ", missing)}: {why}.");
    }

    /// <summary>A mistake in a rule is told once, not for each row that the rule makes.</summary>
    public void Note(AuthoredRow row, bool holds, string advice)
    {
        if (!holds && noted.Add((row.File, row.Line, advice)))
            Found.Add(Write(row, advice));
    }

    public void Remark(AuthoredRow row, bool holds, string advice)
    {
        if (!holds && noted.Add((row.File, row.Line, advice)))
            Remarks.Add(Write(row, advice));
    }

    /// <summary>The single values of a field, however deep its lists are.</summary>
    public static IEnumerable<object> Flatten(object? value) => value switch
    {
        null => [],
        string text => [text],
        IEnumerable list => list.Cast<object?>().SelectMany(Flatten),
        _ => [value],
    };

    private static IEnumerable<PlacedRecord> Inside(PlacedRecord outer) =>
        DeclaredField.Of(outer.Record.GetType()).Where(static field => !field.IsUnused)
            .SelectMany(field => Flatten(field.Field.Get(outer.Record)).OfType<BeanBase>().Select(inner => new PlacedRecord(outer.Row, inner, outer.PathTo(field.Field))))
            .SelectMany(Inside).Prepend(outer);

    private string Write(AuthoredRow row, string advice) => $"{row.File}:{row.Line}: {byRow[row.Record.GetType()].Name} {row.Key}: {advice}.";
}
