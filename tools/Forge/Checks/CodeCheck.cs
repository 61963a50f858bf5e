/*
 * Reads the C# sources beside the content folder line by line and looks for names of sounds
 * without an asset and for Chinese texts, which it hands to TextCheck. Sounds are checked in all
 * sources, texts only under the paths in Speaking. Each line is judged alone, so a marker or a
 * literal counts only on its own line.
 */
using System.Text.RegularExpressions;

namespace Vexa.Forge;

/// <summary>Finds texts and sounds that code names and nobody has made. What it writes into the log needs no translation.</summary>
internal static partial class CodeCheck
{
    /// <summary>
    /// Relative to the content folder and with forward slashes, in the form that Run gives its
    /// paths before it compares them.
    /// </summary>
    private static readonly string[] Speaking = ["../src/Game/", "../src/Server/Letters.cs"];

    public static void Run(Inspection on, string content)
    {
        var source = Path.Combine(content, "..", "src");
        // Content without sources beside it is accepted, and nothing is checked.
        if (!Directory.Exists(source))
            return;
        foreach (var file in Directory.EnumerateFiles(source, "*.cs", SearchOption.AllDirectories))
        {
            var path = Path.GetRelativePath(content, file).Replace('\\', '/');
            var number = 0;
            foreach (var line in File.ReadLines(file))
            {
                number++;
                foreach (var sound in Sound().Matches(line).Select(static sound => sound.Groups[1].Value).Where(sound => !on.Assets.Has($"Sound/{sound}")))
                    on.Found.Add($"{path}:{number}: there is no Sound/{sound}. Make it first, or name another.");
                if (!Speaking.Any(folder => path.StartsWith(folder, StringComparison.Ordinal)) || !TextCheck.Chinese().IsMatch(line) || NotShown().IsMatch(line))
                    continue;
                // Escapes are resolved first, so that the text is looked up as the game would hold
                // it, with a real line break for \n.
                foreach (var words in Literal().Matches(line).Select(static literal => Regex.Unescape(literal.Groups[1].Value)).Where(static words => TextCheck.Chinese().IsMatch(words)))
                    TextCheck.Written(on, $"{path}:{number}", words, ", or write \"// not shown\" beside it");
            }
        }
    }

    /// <summary>
    /// Matches only names written out in full up to the closing quote; one that is put together
    /// with braces is passed over.
    /// </summary>
    [GeneratedRegex(@"(?:PlaySound\(""|""Sound/)([\w/]*\w)""")]
    private static partial Regex Sound();

    [GeneratedRegex("""^\s*//|Log\w*\.|Exception\(|// not shown""")]
    private static partial Regex NotShown();

    // Whatever stands between two quotes, since a literal may hold others in braces.
    [GeneratedRegex("""(?<=(?<!\\)")((?:[^"\\]|\\.)*)(?=")""")]
    private static partial Regex Literal();
}
