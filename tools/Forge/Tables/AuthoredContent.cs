using GameConfig;
using GameConfig.Common;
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
        var tables = typeof(Tables).GetProperties();
        var rows = AuthoredFile.In(folder, "Tables", [.. tables.Select(static table => table.Name), Curves.Word], Mistakes);
        var curves = new Curves(rows[Curves.Word]);
        Tables = [.. tables.Select(table => new AuthoredTable(table, rows[table.Name], Mistakes, Numbered, curves))];
        byName = Tables.ToDictionary(static table => table.Name);
        string[] languages = [.. RecordField.Of(typeof(TranslatedText)).Where(static column => !column.IsKey).Select(static column => column.Name)];
        var texts = AuthoredFile.In(folder, "Text", languages, Mistakes);
        Languages = languages.ToDictionary(static language => language, IReadOnlyDictionary<string, AuthoredText> (language) => Read(texts[language]));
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
                Add(key, key, english, static (text, _) => text);
            foreach (var (text, origin) in Numbered.All.Where(one => Languages["EN"].ContainsKey(one.Value.Key) && !Languages["EN"].ContainsKey(one.Key)))
                Add(text, origin.Key, Languages["EN"][origin.Key], origin.Fill);

            void Add(string id, string key, AuthoredText english, Func<string, string, string> finish)
            {
                var row = (BeanBase)Activator.CreateInstance(sheet.RowType)!;
                foreach (var column in RecordField.Of(sheet.RowType))
                    column.Set(row, column.IsKey ? id : finish(Languages[column.Name].GetValueOrDefault(key, english).Text, column.Name));
                sheet.Add(row, english.File, english.Line);
            }
        }
    }

    private static Dictionary<string, AuthoredText> Read(IEnumerable<AuthoredFile> files)
    {
        var texts = new Dictionary<string, AuthoredText>();
        foreach (var file in files)
        {
            foreach (var (key, value) in file.Read<JObject>())
            {
                if (value!.Type != JTokenType.String)
                    file.Complain(value, $"\"{key}\" needs a text in quotes");
                else if (!texts.TryAdd(key, new AuthoredText((string)value!, file.Name, AuthoredFile.LineOf(value))) && texts[key].Text != (string)value!)
                    file.Complain(value, $"\"{key}\" already reads \"{texts[key].Text}\" ({texts[key].File}, line {texts[key].Line}); leave it out here");
            }
        }

        return texts;
    }
}
