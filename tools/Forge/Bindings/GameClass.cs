/*
 * Reads game classes from source text with regular expressions, not a compiler. FindAll walks a
 * folder and reads only files whose names are wanted; Read then picks the class of the file's
 * name, its base and whether it is partial, and takes the namespace from the first line that
 * starts with one.
 */
using System.Text.RegularExpressions;

namespace Vexa.Forge;

/// <summary>What the source of a screen or widget says about its class.</summary>
public sealed partial record GameClass(string Name, string Namespace, string Base, bool IsPartial, string Source)
{
    /// <summary>The classes of the game that stand in files of their names.</summary>
    public static Dictionary<string, GameClass> FindAll(string folder, IReadOnlySet<string> names)
    {
        var found = new Dictionary<string, GameClass>();
        if (!Directory.Exists(folder))
            return found;
        foreach (var file in Directory.EnumerateFiles(folder, "*.cs", SearchOption.AllDirectories))
        {
            // Files of one name in different folders share a key, so the one enumerated later
            // wins.
            var name = Path.GetFileNameWithoutExtension(file);
            if (names.Contains(name) && Read(name, file) is { } read)
                found[name] = read;
        }
        return found;
    }

    private static GameClass? Read(string name, string file)
    {
        var text = File.ReadAllText(file);
        // Other classes may stand before the wanted one, so the head is chosen by name; without a
        // match the file is left out.
        var head = Heads().Matches(text).FirstOrDefault(match => match.Groups["name"].Value == name);
        return head is null ? null : new GameClass(
            name, Spaces().Match(text).Groups[1].Value, head.Groups["base"].Value, head.Groups["partial"].Success, file);
    }

    [GeneratedRegex(@"^namespace\s+([\w.]+)", RegexOptions.Multiline)]
    private static partial Regex Spaces();

    [GeneratedRegex(@"(?<partial>\bpartial\s+)?\bclass\s+(?<name>\w+)(<[^>]*>)?(\([^)]*\))?(\s*:\s*(?<base>\w+))?")]
    private static partial Regex Heads();
}
