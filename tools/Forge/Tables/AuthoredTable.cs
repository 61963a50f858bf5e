using System.Reflection;
using GameConfig;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Vexa.Forge;

/// <summary>A row and the line on which its author wrote it.</summary>
public sealed record AuthoredRow(BeanBase Record, object Key, string File, int Line);

/// <summary>A table as authors write it: <c>content/Tables/NAME.json</c>, where a rule may make rows that later entries change.</summary>
public sealed class AuthoredTable
{
    private readonly Dictionary<object, int> places = [];
    private readonly HashSet<object> ruled = [];
    private readonly List<string> mistakes;
    private readonly NumberedTexts numbered;
    private readonly string file;

    internal AuthoredTable(PropertyInfo table, string content, List<string> mistakes, NumberedTexts numbered)
    {
        this.numbered = numbered;
        Name = table.Name;
        RowType = table.PropertyType.GenericTypeArguments[1];
        this.mistakes = mistakes;
        file = $"Tables/{Name}.json";
        var path = Path.Combine(content, file);
        if (File.Exists(path))
            Read(File.ReadAllText(path));
    }

    public string Name { get; }
    public Type RowType { get; }
    public List<AuthoredRow> Rows { get; } = [];

    private RecordField KeyField => RecordField.KeyOf(RowType);

    public bool Has(object key) => places.ContainsKey(key);

    public BeanBase? Find(object key) => places.TryGetValue(key, out var place) ? Rows[place].Record : null;

    internal static string Explain(JsonReaderException mistake) =>
        mistake.Message.StartsWith("After parsing a value", StringComparison.Ordinal) || mistake.Message.StartsWith("JsonToken End", StringComparison.Ordinal)
            ? "a comma, a quote or a bracket is missing before this."
            : mistake.Message;

    internal void Add(BeanBase record, string from, int line)
    {
        var key = KeyField.Get(record)!;
        if (!places.TryAdd(key, Rows.Count))
            mistakes.Add($"{from}:{line}: {Name} already has a row {key}; give this one another {KeyField.Name}.");
        else
            Rows.Add(new AuthoredRow(record, key, from, line));
    }

    private void Read(string text)
    {
        var builder = new RecordBuilder((place, what) => mistakes.Add($"{file}:{((IJsonLineInfo)place).LineNumber}: {what}."), numbered);
        try
        {
            using var reader = new JsonTextReader(new StringReader(text)) { DateParseHandling = DateParseHandling.None };
            var entries = JArray.Load(reader, new JsonLoadSettings { DuplicatePropertyNameHandling = DuplicatePropertyNameHandling.Error });
            foreach (var entry in entries)
                Read(entry as JObject ?? throw new JsonReaderException("an entry must be a record in curly brackets", "", ((IJsonLineInfo)entry).LineNumber, 0, null), builder);
        }
        catch (JsonReaderException mistake)
        {
            mistakes.Add($"{file}:{mistake.LineNumber}: {Explain(mistake)}");
        }
    }

    private void Read(JObject entry, RecordBuilder builder)
    {
        var line = ((IJsonLineInfo)entry).LineNumber;
        if (entry[Rule.Word] is not { } names)
        {
            if (Change(entry, builder))
                return;
            if (entry[KeyField.Name] == null)
                mistakes.Add($"{file}:{line}: each row needs its \"{KeyField.Name}\".");
            var row = (BeanBase)Activator.CreateInstance(RowType)!;
            builder.Fill(row, entry);
            Add(row, file, line);
            return;
        }

        try
        {
            foreach (var turn in Rule.Turns(names))
            {
                builder.Know(turn);
                var row = (BeanBase)Activator.CreateInstance(RowType)!;
                builder.Fill(row, entry);
                Add(row, file, line);
                ruled.Add(KeyField.Get(row)!);
            }
        }
        catch (FormatException mistake)
        {
            mistakes.Add($"{file}:{line}: {mistake.Message}.");
        }

        builder.Know(null);
    }

    // An entry with the key of a row that a rule made changes that row, once.
    private bool Change(JObject entry, RecordBuilder builder)
    {
        if (entry[KeyField.Name] is not { } written || builder.TryBuild(written, KeyField.Type) is not { } key || !ruled.Remove(key))
            return false;
        var place = places[key];
        builder.Fill(Rows[place].Record, entry);
        Rows[place] = Rows[place] with { Line = ((IJsonLineInfo)entry).LineNumber };
        return true;
    }
}
