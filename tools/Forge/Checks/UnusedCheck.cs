/*
 * Holds what the content has against what is mentioned somewhere: English texts against on.Texts,
 * and the files in Places against names gathered from records, templates, timelines, code and
 * drawings. A file counts as used when its bare name, or another name its atlas gives it, is among
 * those names or fits a pattern made from a name with gaps. The search is generous, since even a
 * word in a C# comment counts as a mention. Results go to on.Remarks and not to on.Found.
 */
using System.Globalization;
using System.Text.RegularExpressions;
using GameConfig;
using Vexa.Engine;

namespace Vexa.Forge;

/// <summary>Names texts, sounds, pictures and templates that nothing asks for: they wait for a use, or somebody has misspelt them.</summary>
internal static partial class UnusedCheck
{
    private static readonly (string Folder, string Files)[] Places = [("Sound", "*.sound"), ("Art/SpriteAtlas", "*.svg"), ("Art/Frame", "*.frames"), ("Templates/Prefab", "*.xml")];

    public static void Run(Inspection on, string content)
    {
        // Relies on on.Texts being complete: a text recorded after this step would be reported as
        // unused.
        foreach (var (key, text) in on.Content.Languages["EN"].Where(text => !on.Texts.Contains(text.Key)))
            on.Remarks.Add($"{text.File}:{text.Line}: nothing shows \"{key.ReplaceLineEndings("\\n")}\".");
        var (names, patterns) = Mentioned(on, content);
        bool IsAskedFor(string name) => names.Contains(name) || patterns.Any(pattern => Regex.IsMatch(name, pattern));
        foreach (var (folder, files) in Places.Where(place => Directory.Exists(Path.Combine(content, place.Folder))))
        {
            foreach (var file in Directory.EnumerateFiles(Path.Combine(content, folder), files, SearchOption.AllDirectories).Order(StringComparer.Ordinal))
            {
                var name = Path.GetFileNameWithoutExtension(file);
                if (!IsAskedFor(name) && !OtherNames(file, name).Any(IsAskedFor))
                    on.Remarks.Add($"{Path.GetRelativePath(content, file).Replace('\\', '/')}:1: nothing asks for it.");
            }
        }
    }

    /// <summary>
    /// An atlas can list further names for a picture: the key is the other name, the value the
    /// picture's own. Files other than drawings have none.
    /// </summary>
    private static IEnumerable<string> OtherNames(string file, string name) =>
        file.EndsWith(".svg", StringComparison.Ordinal) && AtlasSettings.Of(Path.GetDirectoryName(file)!).Also is { } also
            ? also.Where(other => other.Value == name).Select(static other => other.Key) : [];

    // Whatever rows, templates, levels and code write may be part of a path, so each part counts. "banner{rank}" asks for all banners.
    private static (HashSet<string> Names, HashSet<string> Patterns) Mentioned(Inspection on, string content)
    {
        var (names, patterns) = (new HashSet<string>(on.Pictures), new HashSet<string>());
        foreach (var value in on.Records.SelectMany(static at => RecordField.Of(at.Record.GetType()).SelectMany(field => Inspection.Flatten(field.Get(at.Record)))))
        {
            // Numbers count too, as a file may be named after an id. "Hero/Icon/12" gives the
            // three names "Hero", "Icon" and "12".
            if (value is int or string)
                names.UnionWith(Convert.ToString(value, CultureInfo.InvariantCulture)!.Split('/'));
        }

        foreach (var text in TextsIn(content, "*.xml", "Templates", "Timelines").Concat(TextsIn(content, "*.cs", "../src")))
        {
            names.UnionWith(Name().Matches(text).Select(static name => name.Value));
            // "banner{rank}" becomes "^banner.+$". Patterns with fewer than three letters are
            // dropped: "{a}{b}" would become "^.+.+$", which fits nearly all names and would hide
            // unused files.
            patterns.UnionWith(NameWithGaps().Matches(text).Select(static name => $"^{Gap().Replace(name.Value, ".+")}$").Where(static pattern => pattern.Count(char.IsLetter) > 2));
        }

        // A picture drawn inside another counts as asked for, even if nothing asks for the outer
        // one.
        foreach (var drawing in TextsIn(content, "*.svg", "Art"))
            names.UnionWith(Drawing().Matches(drawing).Select(static name => name.Groups[1].Value));
        return (names, patterns);
    }

    /// <summary>
    /// Folders are taken from the content folder, so "../src" lies beside it; those that do not
    /// exist are passed over.
    /// </summary>
    private static IEnumerable<string> TextsIn(string content, string files, params IEnumerable<string> folders) =>
        folders.Select(folder => Path.Combine(content, folder)).Where(Directory.Exists)
            .SelectMany(folder => Directory.EnumerateFiles(folder, files, SearchOption.AllDirectories)).Select(File.ReadAllText);

    [GeneratedRegex(@"\w[\w-]*")]
    private static partial Regex Name();

    [GeneratedRegex(@"[\w-]*(\{[^{}""\n]+\}[\w-]*)+")]
    private static partial Regex NameWithGaps();

    [GeneratedRegex(@"\{[^{}]+\}")]
    private static partial Regex Gap();

    // One picture can lie in another.
    [GeneratedRegex(@"href=""(?:[^""#]*/)?([^""#/]+)\.svg")]
    private static partial Regex Drawing();
}
