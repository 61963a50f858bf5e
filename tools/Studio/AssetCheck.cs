using System.Reflection;
using Vexa.Engine;

namespace Vexa.Studio;

/// <summary>Makes every baked asset with the classes of engine and game, as the game will when it needs it.</summary>
public static class AssetCheck
{
    /// <summary>Answers with a line a mistake: unknown components, settings and clips, lost references, missing sprites and sounds.</summary>
    public static IReadOnlyList<string> Run()
    {
        Assembly.Load("Vexa.Game");
        var thread = Environment.CurrentManagedThreadId;
        var found = new List<string>();
        using var pack = Bundle.OfFolder(Path.Combine(Baked.ProjectFolder, "artifacts", "content"));
        AssetFinder finder = null!;
        finder = new AssetFinder(path => pack.Load(path, finder));
        EngineLog.Written += Take;
        foreach (var path in pack.Names.Order(StringComparer.Ordinal))
            pack.Load(path, finder);
        EngineLog.Written -= Take;
        return found;

        void Take(LogKind kind, string text, string stack)
        {
            if (kind != LogKind.Log && Environment.CurrentManagedThreadId == thread)
                found.AddRange(text[(text.IndexOf("Exception: ", StringComparison.Ordinal) is >= 0 and var end ? end + 11 : 0)..].Split('\n'));
        }
    }
}
