using GameConfig;
using GameConfig.Common;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Vexa.Forge;

/// <summary>A text of one language and where it stands.</summary>
public sealed record AuthoredText(string Text, string File, int Line);

/// <summary>All tables as authors write them, in the order in which the game reads them.</summary>
public sealed class AuthoredContent
{
    private readonly Dictionary<string, AuthoredTable> byName;

    public AuthoredContent(string folder)
    {
        Tables = [.. typeof(Tables).GetProperties().Select(table => new AuthoredTable(table, folder, Mistakes, Numbered))];
        byName = Tables.ToDictionary(static table => table.Name);
        Languages = RecordField.Of(typeof(TranslatedText)).Where(static column => !column.IsKey)
            .ToDictionary(static column => column.Name, IReadOnlyDictionary<string, AuthoredText> (column) => ReadLanguage(folder, column.Name));
        FillSheets();
    }

    public IReadOnlyList<AuthoredTable> Tables { get; }

    /// <summary>What could not be understood: a line each, with file and line.</summary>
    public List<string> Mistakes { get; } = [];

    /// <summary>Every language's texts under their Chinese form, each with its file and line.</summary>
    public IReadOnlyDictionary<string, IReadOnlyDictionary<string, AuthoredText>> Languages { get; }

    /// <summary>Texts that rows have written numbers into.</summary>
    internal NumberedTexts Numbered { get; } = new();

    public AuthoredTable this[string table] => byName[table];

    // Texts are written once and stand in all three sheets. A language without a text shows the English one.
    private void FillSheets()
    {
        foreach (var sheet in Tables.Where(static table => table.RowType.IsAssignableTo(typeof(TranslatedText))))
        {
            foreach (var (key, english) in Languages["EN"])
                Add(key, key, english, static text => text);
            foreach (var (text, origin) in Numbered.All.Where(one => Languages["EN"].ContainsKey(one.Value.Key) && !Languages["EN"].ContainsKey(one.Key)))
                Add(text, origin.Key, Languages["EN"][origin.Key], origin.Fill);

            void Add(string id, string key, AuthoredText english, Func<string, string> finish)
            {
                var row = (BeanBase)Activator.CreateInstance(sheet.RowType)!;
                foreach (var column in RecordField.Of(sheet.RowType))
                    column.Set(row, column.IsKey ? id : finish(Languages[column.Name].GetValueOrDefault(key, english).Text));
                sheet.Add(row, english.File, english.Line);
            }
        }
    }

    private Dictionary<string, AuthoredText> ReadLanguage(string folder, string language)
    {
        var texts = new Dictionary<string, AuthoredText>();
        var file = $"Text/{language}.json";
        var path = Path.Combine(folder, file);
        if (!File.Exists(path))
            return texts;
        try
        {
            foreach (var (key, text) in JObject.Parse(File.ReadAllText(path), new JsonLoadSettings { DuplicatePropertyNameHandling = DuplicatePropertyNameHandling.Error }))
            {
                var line = ((IJsonLineInfo)text!).LineNumber;
                if (text.Type == JTokenType.String)
                    texts.Add(key, new AuthoredText((string)text!, file, line));
                else
                    Mistakes.Add($"{file}:{line}: \"{key}\" needs a text in quotes.");
            }
        }
        catch (JsonReaderException mistake)
        {
            Mistakes.Add($"{file}:{mistake.LineNumber}: {AuthoredTable.Explain(mistake)}");
        }

        return texts;
    }
}
