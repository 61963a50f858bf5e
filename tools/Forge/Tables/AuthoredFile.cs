/*
 * Reads the JSON files that authors write and turns faults in their syntax into lines of a shared
 * list of mistakes, so that one bad file does not stop the others. In groups the files of a folder
 * by the first part of their names without opening them; Read then parses one file each time it is
 * called. Complain adds, with file and line, what callers find in the tokens they got from Read.
 */
using System.Text.RegularExpressions;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;
using Vexa.Engine;

namespace Vexa.Forge;

/// <summary>
/// A text file of rows or translations. Authors may split what belongs together by theme: <c>InSkill.json</c> and <c>InSkill.Fire.json</c> are one table.
/// </summary>
internal sealed partial class AuthoredFile(string content, string name, List<string> mistakes)
{
    /// <summary>
    /// Json.NET would otherwise let the later of two equal names silently replace the earlier.
    /// </summary>
    private static readonly JsonLoadSettings Settings = new() { DuplicatePropertyNameHandling = DuplicatePropertyNameHandling.Error };

    public string Name => name;

    /// <summary>Finds the files of a folder by what they belong to, the one without a theme first; a name that belongs nowhere is a mistake.</summary>
    public static ILookup<string, AuthoredFile> In(string content, string folder, IReadOnlyCollection<string> wholes, List<string> mistakes)
    {
        var place = Path.Combine(content, folder);
        // A missing folder gives an empty lookup and no mistake.
        var files = Directory.Exists(place) ? Directory.GetFiles(place, "*.json") : [];
        // A misnamed file is told here but stays in the lookup, under its own first part.
        foreach (var file in files.Where(file => !wholes.Contains(WholeOf(file))))
            mistakes.Add($"{folder}/{Path.GetFileName(file)}:1: nothing is called {WholeOf(file)}.{SceneTypes.Alike(WholeOf(file), wholes)} Rename this file.");
        // The extension is cut off before sorting because "InSkill.Fire.json" stands before
        // "InSkill.json" in ordinal order, while "InSkill" stands before "InSkill.Fire".
        return files.OrderBy(static file => Path.GetFileNameWithoutExtension(file), StringComparer.Ordinal)
            .ToLookup(WholeOf, file => new AuthoredFile(content, $"{folder}/{Path.GetFileName(file)}", mistakes));
    }

    /// <summary>What the file holds; an empty one when it cannot be read.</summary>
    public T Read<T>() where T : JContainer, new()
    {
        try
        {
            // Texts that look like dates must stay texts, or Json.NET makes date tokens of them.
            using var reader = new JsonTextReader(new StringReader(File.ReadAllText(Path.Combine(content, name)))) { DateParseHandling = DateParseHandling.None };
            var all = JToken.Load(reader, Settings);
            while (reader.Read())
            {
                // Only comments may follow, and anything else is told as a mistake.
            }

            return all as T ?? throw new JsonReaderException($"the file must begin with {(typeof(T) == typeof(JArray) ? '[' : '{')}", "", 1, 0, null);
        }
        catch (JsonReaderException mistake)
        {
            mistakes.Add($"{name}:{Math.Max(1, mistake.LineNumber)}: {Explain(mistake.Message)}.");
            return new T();
        }
    }

    public void Complain(JToken place, string what) => Complain(LineOf(place), what);

    public void Complain(int line, string what) => mistakes.Add($"{name}:{line}: {what}.");

    /// <summary>
    /// Only tokens loaded from a file know their line; one made in code, such as the result of a
    /// formula, gives 0.
    /// </summary>
    public static int LineOf(JToken place) => ((IJsonLineInfo)place).LineNumber;

    private static string WholeOf(string file) => Path.GetFileName(file).Split('.')[0];

    /// <summary>
    /// Recognises Json.NET's messages by their wording, so other wording falls through to the last
    /// line.
    /// </summary>
    private static string Explain(string message)
    {
        if (Twice().Match(message) is { Success: true } twice)
            return $"{twice.Groups[1].Value} stands twice between the same brackets; keep one";
        if (message.StartsWith("After parsing a value", StringComparison.Ordinal) || message.StartsWith("JsonToken End", StringComparison.Ordinal))
            return "a comma, a quote or a bracket is missing before this";
        if (message.StartsWith("Unexpected end", StringComparison.Ordinal) || message.StartsWith("Error reading", StringComparison.Ordinal))
            return "the file ends too early: a closing bracket is missing";
        if (message.StartsWith("Unterminated string", StringComparison.Ordinal))
            return "a text begins here, and its second quote is missing";
        if (message.StartsWith("Invalid character after parsing property name", StringComparison.Ordinal))
            return "a name needs a colon behind it, and a number a point: 1.5, not 1,5";
        if (message.StartsWith("Additional text", StringComparison.Ordinal))
            return "the last bracket is closed before this; move it to the end";
        if (message.StartsWith("Bad JSON escape", StringComparison.Ordinal))
            return @"write \\ for a backslash";
        // The library's messages begin with a capital and get the general hint; the one thrown by
        // Read begins small and passes unchanged.
        return char.IsUpper(message[0]) ? "something here cannot be read: names and texts stand in quotes, numbers without them" : message;
    }

    [GeneratedRegex("Property with the name '(.+?)' already exists")]
    private static partial Regex Twice();
}
