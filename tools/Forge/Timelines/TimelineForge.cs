using System.Xml.Linq;
using Vexa.Engine;

namespace Vexa.Forge;

/// <summary>Takes over authored timelines; those below Video become films.</summary>
public static class TimelineForge
{
    private const string Films = "Video/";

    public static void Bake(string content, string output)
    {
        var folder = Path.Combine(content, "Timelines");
        if (!Directory.Exists(folder))
            return;
        var wanted = new HashSet<string>();
        foreach (var file in Directory.EnumerateFiles(folder, "*.xml", SearchOption.AllDirectories))
        {
            var path = Path.ChangeExtension(Path.GetRelativePath(folder, file), null).Replace('\\', '/');
            var ending = path.StartsWith(Films, StringComparison.Ordinal) ? AssetEndings.Movie : AssetEndings.Timeline;
            var target = Path.Combine(output, path + ending);
            wanted.Add(target);
            BakedFile.Write(target, TemplateText.Parse(File.ReadAllText(file), $"{path}.xml").ToString(SaveOptions.DisableFormatting));
        }
        BakedFile.Sweep(output, "*" + AssetEndings.Timeline, wanted);
        BakedFile.Sweep(output, "*" + AssetEndings.Movie, wanted);
    }
}
