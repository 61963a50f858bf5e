using Vexa.Engine;
using Vexa.Game.Battle;

namespace Vexa.Studio;

/// <summary>Makes every baked asset with the classes of engine and game, as the game will when it needs it.</summary>
public static class AssetCheck
{
    /// <summary>Answers with a line a mistake: unknown components, settings and clips, lost references, missing sprites and sounds.</summary>
    public static IReadOnlyList<string> Run()
    {
        FrameFile.Register();
        var thread = Environment.CurrentManagedThreadId;
        var found = new List<string>();
        using var pack = Bundle.OfFolder(Baked.Folder, leavesPictures: true);
        AssetFinder finder = null!;
        finder = new AssetFinder(path => pack.Load(path, finder));
        EngineLog.Written += Take;
        foreach (var path in pack.Names.Order(StringComparer.Ordinal))
        {
            foreach (var (figure, clip) in ClipsIn(pack.Load(path, finder)))
            {
                if (figure is not null && figure.FindClip(clip) is null)
                    found.Add($"{Path.ChangeExtension(path, "xml")}:1: {figure.Name} has no clip '{clip}'. It has {string.Join(", ", figure.Clips.Select(static known => known.Name))}.");
            }
        }
        EngineLog.Written -= Take;
        return [.. found.Distinct()];

        void Take(LogKind kind, string text, string stack)
        {
            if (kind != LogKind.Log && Environment.CurrentManagedThreadId == thread)
                found.AddRange(text[(text.IndexOf("Exception: ", StringComparison.Ordinal) is >= 0 and var end ? end + 11 : 0)..].Split('\n'));
        }
    }

    /// <summary>The figures of an asset with the clips that they are to play.</summary>
    private static IEnumerable<(FigureData? Figure, string Clip)> ClipsIn(IAsset? asset) => asset switch
    {
        Movie film => film.Timeline.Tracks.SelectMany(static track => track.Clips).OfType<MovieFigureAsset>().Select(static clip => (clip.Figure, clip.Clip)),
        Template template => template.Top.GetAll<Figure>().Where(static figure => figure.FirstClip.Length > 0).Select(static figure => (figure.Data, figure.FirstClip)),
        _ => [],
    };
}
