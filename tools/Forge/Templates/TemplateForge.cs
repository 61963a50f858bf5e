using System.Xml;
using System.Xml.Linq;
using Vexa.Engine;

namespace Vexa.Forge;

/// <summary>Unfolds styles and nested templates, so that the game reads each template from one file.</summary>
public static class TemplateForge
{
    private const string Folder = "Templates";

    public static void Bake(string content, string output)
    {
        var reader = Open(content);
        var paths = PathsIn(content);
        if (paths.Count == 0)
            return;
        var wanted = new HashSet<string>();
        var mistakes = new List<string>();
        var drawn = new DrawnSprites(Path.Combine(content, "Art"));
        foreach (var path in paths)
        {
            var target = Path.Combine(output, path + AssetEndings.Template);
            wanted.Add(target);
            try
            {
                var tree = new XElement(reader.Unfold(path));
                tree.DescendantsAndSelf().Attributes(TemplateText.UseAttribute).Remove();
                mistakes.AddRange(drawn.FindMissing(tree));
                BakedFile.Write(target, tree.ToString(SaveOptions.DisableFormatting));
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

    /// <summary>Unfolds the templates of a content folder, each by its path.</summary>
    public static TemplateText Open(string content)
    {
        var monsters = new MonsterTemplates(content);
        return new TemplateText(path => ReadOrNone(Path.Combine(content, Folder, path + ".xml")) ?? monsters.Find(path), [.. AllIn(content).Where(IsOfStyles)]);
    }

    /// <summary>The paths of all templates, by which the game asks for them.</summary>
    public static IReadOnlyList<string> PathsIn(string content) =>
        [.. AllIn(content).Where(static path => !IsOfStyles(path)).Union(new MonsterTemplates(content).Paths).Order(StringComparer.Ordinal)];

    /// <summary>The class that a template belongs to: the one that its top names, else that of the file's name.</summary>
    public static string ClassOf(string content, string path)
    {
        var file = Path.Combine(content, Folder, path + ".xml");
        if (File.Exists(file))
        {
            using var reader = XmlReader.Create(file);
            reader.MoveToContent();
            if (reader.GetAttribute(TemplateText.ClassAttribute) is { } named)
                return named;
        }
        return path[(path.LastIndexOf('/') + 1)..];
    }

    /// <summary>"Styles", and "Styles.Shop" for those of a theme.</summary>
    private static bool IsOfStyles(string path) => path == TemplateText.StyleFile || path.StartsWith(TemplateText.StyleFile + ".", StringComparison.Ordinal);

    private static IReadOnlyList<string> AllIn(string content)
    {
        var folder = Path.Combine(content, Folder);
        return !Directory.Exists(folder) ? [] :
            [.. Directory.EnumerateFiles(folder, "*.xml", SearchOption.AllDirectories)
                .Select(file => Path.ChangeExtension(Path.GetRelativePath(folder, file), null).Replace('\\', '/'))
                .Order(StringComparer.Ordinal)];
    }

    private static string? ReadOrNone(string file) => File.Exists(file) ? File.ReadAllText(file) : null;
}
