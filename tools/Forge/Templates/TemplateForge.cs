using System.Xml.Linq;
using Vexa.Engine;

namespace Vexa.Forge;

/// <summary>Unfolds styles and nested templates, so that the game reads each template from one file.</summary>
public static class TemplateForge
{
    public static void Bake(string content, string output)
    {
        var folder = Path.Combine(content, "Templates");
        if (!Directory.Exists(folder))
            return;
        var reader = new TemplateText(path => ReadOrNone(Path.Combine(folder, path + ".xml")));
        var wanted = new HashSet<string>();
        var mistakes = new List<string>();
        foreach (var file in Directory.EnumerateFiles(folder, "*.xml", SearchOption.AllDirectories).Order(StringComparer.Ordinal))
        {
            var path = Path.ChangeExtension(Path.GetRelativePath(folder, file), null).Replace('\\', '/');
            if (path == TemplateText.StyleFile)
                continue;
            var target = Path.Combine(output, path + AssetEndings.Template);
            wanted.Add(target);
            try
            {
                BakedFile.Write(target, reader.Unfold(path).ToString(SaveOptions.DisableFormatting));
            }
            catch (TemplateException error)
            {
                mistakes.AddRange(error.Mistakes);
            }
        }
        if (mistakes.Count > 0)
            throw new ContentException(string.Join("\n", mistakes.Distinct()));
        BakedFile.Sweep(output, "*" + AssetEndings.Template, wanted);
    }

    private static string? ReadOrNone(string file) => File.Exists(file) ? File.ReadAllText(file) : null;
}
