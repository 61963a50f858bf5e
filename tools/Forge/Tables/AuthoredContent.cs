using GameConfig;
using GameConfig.Common;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Vexa.Forge;

/// <summary>All tables as authors write them, in the order in which the game reads them.</summary>
public sealed class AuthoredContent
{
    private readonly Dictionary<string, AuthoredTable> byName;

    public AuthoredContent(string folder)
    {
        Tables = [.. typeof(Tables).GetProperties().Select(table => new AuthoredTable(table, folder, Mistakes))];
        byName = Tables.ToDictionary(static table => table.Name);
        ReadTexts(folder);
    }

    public IReadOnlyList<AuthoredTable> Tables { get; }

    /// <summary>What could not be understood: a line each, with file and line.</summary>
    public List<string> Mistakes { get; } = [];

    public AuthoredTable this[string table] => byName[table];

    // Texts are written once and stand in all three sheets, under their Chinese form. A language without a text shows the English one.
    private void ReadTexts(string folder)
    {
        var languages = RecordField.Of(typeof(TranslatedText)).Where(static column => !column.IsKey)
            .ToDictionary(static column => column.Name, column => ReadLanguage(folder, column.Name));
        foreach (var sheet in Tables.Where(static table => table.RowType.IsAssignableTo(typeof(TranslatedText))))
        {
            foreach (var (key, english) in languages["EN"])
            {
                var row = (BeanBase)Activator.CreateInstance(sheet.RowType)!;
                foreach (var column in RecordField.Of(sheet.RowType))
                    column.Set(row, column.IsKey ? key : (string)(languages[column.Name][key] ?? english)!);
                sheet.Add(row, "Text/EN.json", ((IJsonLineInfo)english!).LineNumber);
            }
        }
    }

    private JObject ReadLanguage(string folder, string language)
    {
        var path = Path.Combine(folder, "Text", $"{language}.json");
        if (!File.Exists(path))
            return [];
        try
        {
            return JObject.Parse(File.ReadAllText(path), new JsonLoadSettings { DuplicatePropertyNameHandling = DuplicatePropertyNameHandling.Error });
        }
        catch (JsonReaderException mistake)
        {
            Mistakes.Add($"Text/{language}.json:{mistake.LineNumber}: {mistake.Message}");
            return [];
        }
    }
}
