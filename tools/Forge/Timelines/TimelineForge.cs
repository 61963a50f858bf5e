/*
 * Bakes each timeline into one file with its references unfolded, its ending chosen by its folder.
 * Targets are collected along the way, and the sweeps run only after all were written; an
 * exception skips them.
 */
using System.Xml.Linq;
using Vexa.Engine;

namespace Vexa.Forge;

/// <summary>Unfolds authored timelines; those below Video become films, and those below Parts only serve others.</summary>
public static class TimelineForge
{
    private const string Films = "Video/";
    private const string Parts = "Parts/";

    public static void Bake(string content, string output)
    {
        var folder = Path.Combine(content, "Timelines");
        if (!Directory.Exists(folder))
            return;
        // Gives null for a path without a file.
        var reader = new TemplateText(path => Path.Combine(folder, path + ".xml") is var file && File.Exists(file) ? File.ReadAllText(file) : null);
        var wanted = new HashSet<string>();
        foreach (var file in Directory.EnumerateFiles(folder, "*.xml", SearchOption.AllDirectories))
        {
            // The slashes are made equal because the prefixes are compared with "/":
            // Video\Intro.xml becomes Video/Intro, which gets the movie ending.
            var path = Path.ChangeExtension(Path.GetRelativePath(folder, file), null).Replace('\\', '/');
            if (path == TemplateText.StyleFile || path.StartsWith(Parts, StringComparison.Ordinal))
                continue;
            var ending = path.StartsWith(Films, StringComparison.Ordinal) ? AssetEndings.Movie : AssetEndings.Timeline;
            var target = Path.Combine(output, path + ending);
            wanted.Add(target);
            BakedFile.Write(target, WithoutHandles(reader.Unfold(path)).ToString(SaveOptions.DisableFormatting));
        }
        BakedFile.Sweep(output, "*" + AssetEndings.Timeline, wanted);
        BakedFile.Sweep(output, "*" + AssetEndings.Movie, wanted);
    }

    /// <summary>Clips have names only so that another timeline can change them.</summary>
    private static XElement WithoutHandles(XElement timeline)
    {
        // Works on a copy, so the reader's own tree keeps the attributes.
        var result = new XElement(timeline);
        result.DescendantsAndSelf().Attributes(TemplateText.UseAttribute).Remove();
        // Only elements two levels below the root lose their name; names on other levels stay.
        result.Elements().Elements().Attributes("name").Remove();
        return result;
    }
}
