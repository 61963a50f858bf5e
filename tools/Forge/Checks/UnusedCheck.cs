using System.Globalization;
using System.Text.RegularExpressions;
using GameConfig;
using Vexa.Engine;

namespace Vexa.Forge;

/// <summary>Names texts, sounds, pictures and templates that nothing asks for: they wait for a use, or somebody has misspelt them.</summary>
internal static partial class UnusedCheck
{
    private static readonly (string Folder, string Files)[] Places = [("Sound", "*.sound"), ("Art/SpriteAtlas", "*.svg"), ("Templates/Prefab", "*.xml")];

    public static void Run(Inspection on, string content)
    {
        foreach (var (key, text) in on.Content.Languages["EN"].Where(text => !on.Texts.Contains(text.Key)))
            on.Remarks.Add($"{text.File}:{text.Line}: nothing shows \"{key.ReplaceLineEndings("\\n")}\".");
        var names = Mentioned(on, content);
        foreach (var (folder, files) in Places.Where(place => Directory.Exists(Path.Combine(content, place.Folder))))
        {
            foreach (var file in Directory.EnumerateFiles(Path.Combine(content, folder), files, SearchOption.AllDirectories).Order(StringComparer.Ordinal))
            {
                var name = Path.GetFileNameWithoutExtension(file);
                if (!names.Contains(name) && !OtherNames(file, name).Any(names.Contains))
                    on.Remarks.Add($"{Path.GetRelativePath(content, file).Replace('\\', '/')}:1: nothing asks for it.");
            }
        }
    }

    private static IEnumerable<string> OtherNames(string file, string name) =>
        file.EndsWith(".svg", StringComparison.Ordinal) && AtlasSettings.Of(Path.GetDirectoryName(file)!).Also is { } also
            ? also.Where(other => other.Value == name).Select(static other => other.Key) : [];

    // Whatever rows, templates, levels and code write may be part of a path, so each part counts.
    private static HashSet<string> Mentioned(Inspection on, string content)
    {
        var names = new HashSet<string>(on.Pictures);
        foreach (var value in on.Records.SelectMany(static at => RecordField.Of(at.Record.GetType()).SelectMany(field => Inspection.Flatten(field.Get(at.Record)))))
        {
            if (value is int or string)
                names.UnionWith(Convert.ToString(value, CultureInfo.InvariantCulture)!.Split('/'));
        }

        foreach (var folder in (string[])["Templates", "Timelines", "../src"])
        {
            var place = Path.Combine(content, folder);
            var files = Directory.Exists(place) ? Directory.EnumerateFiles(place, "*.*", SearchOption.AllDirectories) : [];
            foreach (var file in files.Where(static file => file.EndsWith(".xml", StringComparison.Ordinal) || file.EndsWith(".cs", StringComparison.Ordinal)))
                names.UnionWith(Name().Matches(File.ReadAllText(file)).Select(static name => name.Value));
        }

        return names;
    }

    [GeneratedRegex(@"\w[\w-]*")]
    private static partial Regex Name();
}
