/*
 * Builds the rows of one table in two passes, so that a row may start from one written further
 * down or in another file. The first pass files a draft under each key, where a rule gives one
 * draft for each of its turns. The second fills a record from each draft, in the order in which
 * the keys first came up, and hands it to Add. Mistakes go to the shared list while the remaining
 * entries are still worked through.
 */
using System.Reflection;
using GameConfig;
using Newtonsoft.Json.Linq;

namespace Vexa.Forge;

/// <summary>A row, the line on which its author wrote it, and what he wrote there.</summary>
public sealed record AuthoredRow(BeanBase Record, object Key, string File, int Line, JObject? Entry = null);

/// <summary>
/// A table as authors write it, in one file or several: a rule may make rows that later entries of its file change,
/// and a row may start from another.
/// </summary>
public sealed class AuthoredTable
{
    private const string StartsFrom = "like";
    private readonly Dictionary<object, AuthoredRow> byKey = [];
    /// <summary>
    /// Keeps the order of insertion, which becomes the order of Rows; it is filled and emptied
    /// within the constructor.
    /// </summary>
    private readonly OrderedDictionary<object, Draft> drafts = [];
    private readonly List<string> mistakes;
    private readonly Curves curves;

    internal AuthoredTable(PropertyInfo table, IEnumerable<AuthoredFile> files, List<string> mistakes, NumberedTexts numbered, Curves curves)
    {
        (this.mistakes, this.curves) = (mistakes, curves);
        Name = table.Name;
        // The property's type must be generic, with the row type as its second argument.
        RowType = table.PropertyType.GenericTypeArguments[1];
        KeyField = RecordField.KeyOf(RowType);
        foreach (var file in files)
        {
            // One builder for each file, so that its complaints carry that file's name.
            var builder = new RecordBuilder(file.Complain, numbered, curves);
            foreach (var entry in file.Read<JArray>())
                Draw(entry, file, builder);
        }

        foreach (var draft in drafts.Values)
            Add(Finish(draft), draft.File.Name, AuthoredFile.LineOf(draft.Entries[^1]), draft.Entries[0]);
        drafts.Clear();
    }

    public string Name { get; }
    public Type RowType { get; }
    public List<AuthoredRow> Rows { get; } = [];

    private RecordField KeyField { get; }

    public bool Has(object key) => Find(key) is not null;

    /// <summary>The row of a key; where the key is one of an enumeration, its number will do.</summary>
    public BeanBase? Find(object key) => byKey.GetValueOrDefault(KeyField.Type.IsEnum ? Enum.ToObject(KeyField.Type, key) : key)?.Record;

    /// <summary>
    /// RecordBuilder skips these names in nested records as well, so a field of such a name cannot
    /// be set by name.
    /// </summary>
    internal static bool IsWord(string name) => name is Rule.Word or StartsFrom;

    /// <summary>
    /// The first row of a key stays; a later one is told as a mistake and dropped. The record must
    /// have its key set already.
    /// </summary>
    internal void Add(BeanBase record, string from, int line, JObject? entry = null)
    {
        var row = new AuthoredRow(record, KeyField.Get(record)!, from, line, entry);
        if (byKey.TryAdd(row.Key, row))
            Rows.Add(row);
        else
            mistakes.Add(Twice(row.Key, from, line, byKey[row.Key].File, byKey[row.Key].Line));
    }

    private void Draw(JToken entry, AuthoredFile file, RecordBuilder builder)
    {
        if (entry is not JObject record)
        {
            file.Complain(entry, "an entry must be a record in curly brackets");
            return;
        }

        if (record[KeyField.Name] is not { } key)
        {
            file.Complain(entry, $"each row needs its \"{KeyField.Name}\"");
            return;
        }

        try
        {
            // An entry without a rule counts as a single turn that knows no names. If the key
            // fails on the third turn, the drafts of the first two stay.
            foreach (var turn in record[Rule.Word] is { } names ? Rule.Turns(names, curves) : [RecordBuilder.Nothing])
                Draw(builder.Build(key, KeyField.Type, turn)!, new Draft(file, builder, turn, [record]));
        }
        catch (FormatException mistake)
        {
            file.Complain(key, $"\"{KeyField.Name}\": {mistake.Message}");
        }
    }

    // An entry with the key of a row that a rule of its file made changes that row, once.
    private void Draw(object key, Draft draft)
    {
        if (drafts.TryAdd(key, draft))
            return;
        var first = drafts[key];
        // The rule must come first: a plain entry followed by a rule that makes the same key is
        // told as a double.
        if (first.File == draft.File && first.IsRuled && !draft.IsRuled && first.Entries.Count == 1)
            first.Entries.AddRange(draft.Entries);
        else
            mistakes.Add(Twice(key, draft.File.Name, AuthoredFile.LineOf(draft.Entries[0]), first.File.Name, AuthoredFile.LineOf(first.Entries[0])));
    }

    private BeanBase Finish(Draft draft)
    {
        if (draft.Record is { } finished)
            return finished;
        // Stored before any entry is worked through, so that a circle of rows meets this
        // unfinished record instead of calling itself without end.
        var record = draft.Record = (BeanBase)Activator.CreateInstance(RowType)!;
        foreach (var entry in draft.Entries)
        {
            // An entry that changes a ruled row is not part of the rule, so its formulas do not
            // know the rule's names.
            var turn = entry[Rule.Word] == null ? RecordBuilder.Nothing : draft.Turn;
            // Must run before Fill, since it overwrites all fields, the key included; Fill then
            // puts this row's own key and values back.
            if (entry[StartsFrom] is { } other)
                Start(record, draft, other, turn);
            draft.Builder.Fill(record, entry, turn);
        }

        draft.IsFinished = true;
        return record;
    }

    private void Start(BeanBase record, Draft draft, JToken other, IReadOnlyDictionary<string, object> turn)
    {
        try
        {
            var key = draft.Builder.Build(other, KeyField.Type, turn)!;
            if (!drafts.TryGetValue(key, out var start))
                throw new FormatException($"{Name} has no row {key}");
            var source = Finish(start);
            // With 1 like 2 and 2 like 1, finishing 1 asks for 2, which asks for 1 and gets it
            // unfinished. Only row 2 is told as a mistake; it is filled from its own entry, and 1
            // then copies it.
            if (!start.IsFinished)
                throw new FormatException($"row {key} starts from this one itself");
            foreach (var field in RecordField.Of(RowType))
                field.Set(record, field.Get(source));
        }
        catch (FormatException mistake)
        {
            draft.File.Complain(other, $"\"{StartsFrom}\": {mistake.Message}");
        }
    }

    private string Twice(object key, string file, int line, string otherFile, int otherLine) =>
        $"{file}:{line}: {Name} already has a row {key} ({otherFile}, line {otherLine}); give this one another {KeyField.Name}.";

    /// <summary>What has been written about a row.</summary>
    private sealed record Draft(AuthoredFile File, RecordBuilder Builder, IReadOnlyDictionary<string, object> Turn, List<JObject> Entries)
    {
        /// <summary>
        /// Looks at the first entry alone, so a ruled draft stays ruled after a plain entry has
        /// changed it.
        /// </summary>
        public bool IsRuled => Entries[0][Rule.Word] != null;
        public BeanBase? Record { get; set; }
        public bool IsFinished { get; set; }
    }
}
