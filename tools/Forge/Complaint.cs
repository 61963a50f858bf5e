using System.Text.RegularExpressions;

namespace Vexa.Forge;

/// <summary>Writes mistakes in the form in which a build shows them: "content/Tables/InHero.json(5): error : what is wrong".</summary>
public static partial class Complaint
{
    /// <param name="content">The content folder.</param>
    /// <param name="mistake">"file:line: text", with a file from the content folder, from that of the templates, or with its whole path.</param>
    /// <param name="weight">"error" or "warning".</param>
    public static string Write(string content, string mistake, string weight = "error")
    {
        if (Placed().Match(mistake) is not { Success: true } match)
            return $"Forge: {weight} : {mistake}";
        var name = match.Groups["file"].Value;
        var file = new[] { "", "Templates", "Timelines" }.Select(folder => Path.Combine(content, folder, name)).FirstOrDefault(File.Exists) ?? name;
        return $"{Path.GetFullPath(file)}({match.Groups["line"].Value}): {weight} : {match.Groups["text"].Value}";
    }

    [GeneratedRegex("^(?<file>.+?):(?<line>[0-9]+): (?<text>.*)$")]
    private static partial Regex Placed();
}
