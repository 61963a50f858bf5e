/*
 * Loads one JSON list of rows and serves it by key and in file order. The constructor does all the
 * work: it gets the text, reads each row through RecordReader, takes the key from the field marked
 * as key and stores the row. Any mistake makes the constructor throw, so no caller gets a
 * half-filled table.
 */
using System.Text;
using System.Text.Json;
using GameConfig.Reading;

namespace GameConfig;

/// <summary>Any table whose rows have numbers.</summary>
public interface IRows
{
    bool Has(int id);
}

/// <summary>The rows of one configuration file, in its order and by key.</summary>
public sealed class Table<TKey, TRow> : IRows
    where TKey : notnull
    where TRow : BeanBase
{
    private readonly OrderedDictionary<TKey, TRow> rows = [];
    private readonly string name;

    /// <summary>Reads the file that bears the table's name in lower case.</summary>
    public Table(string name, Func<string, string> readText)
    {
        this.name = name;
        // Stands outside the try, so a failure to get the text reaches the caller unchanged.
        var text = Encoding.UTF8.GetBytes(readText(name.ToLowerInvariant()));
        var json = new Utf8JsonReader(text);
        try
        {
            Read(ref json);
        }
        catch (Exception fault) when (fault is MistakeInRow or JsonException)
        {
            // The reader was passed by reference and still stands at the token that failed, which
            // gives JsonPlace its position.
            throw JsonPlace.Explain(name, RecordField.KeyOf(typeof(TRow)).JsonName, text, json.TokenStartIndex, fault);
        }
    }

    public IReadOnlyDictionary<TKey, TRow> DataMap => rows;
    public IReadOnlyList<TRow> DataList => rows.Values;

    public TRow this[TKey key] => Get(key);

    public TRow Get(TKey key) =>
        rows.TryGetValue(key, out var row) ? row : throw new KeyNotFoundException($"{name} has no row {key}.");

    public TRow? GetOrDefault(TKey key) => rows.GetValueOrDefault(key);

    /// <summary>
    /// Answers false for every id when TKey is not int, as in a table keyed by text.
    /// </summary>
    public bool Has(int id) => id is TKey key && rows.ContainsKey(key);

    private void Read(ref Utf8JsonReader json)
    {
        // A new reader stands before the first token; an empty text already fails here with a
        // JsonException.
        json.Read();
        MistakeInRow.Unless(json.TokenType == JsonTokenType.StartArray, "a list of rows", ref json);
        var reader = RecordReader.For(typeof(TRow));
        var keyField = RecordField.KeyOf(typeof(TRow));
        while (json.Read() && json.TokenType != JsonTokenType.EndArray)
        {
            var row = (TRow)reader.Read(ref json);
            // The cast unboxes, so the key property's type must match TKey.
            var key = (TKey)keyField.Get(row)!;
            if (!rows.TryAdd(key, row))
                throw new MistakeInRow($"the key {key} stands in the file twice");
        }

        // Reads past the closing bracket, so that anything but white space after the list fails as
        // broken JSON.
        json.Read();
    }
}
