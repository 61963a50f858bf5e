using Vexa.Engine;
using Vexa.Engine.Hosts;
using Vexa.Engine.Text;
using Vexa.Engine.UI;
using Vexa.Framework;
using Vexa.Game.UI;
using Vexa.Samples;

namespace Vexa.Studio;

/// <summary>Looks for texts that are too long for their places, or too small to read there.</summary>
internal static class TextFit
{
    /// <summary>A newcomer reads what he has to do for each door, others long names and numbers.</summary>
    private static readonly string[] Players = [SavedPlayers.New, SavedPlayers.Middle, SavedPlayers.Rich];

    /// <summary>By then a window has its size.</summary>
    private const double SecondsToOpen = 0.6;

    /// <summary>Opens windows with their samples and all their tabs for every player in every language; without names, all of them. Answers with a line for each place.</summary>
    public static IReadOnlyList<string> Find(params IReadOnlyList<string> windows)
    {
        if (windows.Count == 0)
            windows = [.. Sample.Windows.Select(static type => type.Name).Order(StringComparer.Ordinal)];
        return [.. Players.SelectMany(player => FindFor(player, windows)).GroupBy(static misfit => (misfit.Place, misfit.Fault))
            .Select(static misfits => $"{misfits.Key.Place} {misfits.Key.Fault} {string.Join(", ", misfits.Distinct().Select(static misfit => $"\"{misfit.Text}\" ({misfit.Language})"))}")];
    }

    private static List<Misfit> FindFor(string player, IReadOnlyList<string> windows)
    {
        using var host = new HeadlessHost(new HostSettings { PackagedFolder = Baked.Packs });
        GameRun.Begin(host);
        var stage = new PreviewStage(host, player);
        var found = new List<Misfit>();
        foreach (var language in LocalizationMgr.Instance.LanguageArray)
        {
            LocalizationMgr.Instance.SetLanguage(language);
            foreach (var window in windows)
            {
                if (stage.Show(window) is not { } top)
                    continue;
                for (var place = 0; place < Math.Max(1, TabsOf(top).Length); place++)
                {
                    TabsOf(top).ElementAtOrDefault(place)?.IsOn = true;
                    host.StepSeconds(SecondsToOpen);
                    if (top.Exists())
                        found.AddRange(from label in top.GetAll<Label>(includeHidden: false)
                                       let fault = Reading.FaultOf(label)
                                       where fault is not null
                                       select new Misfit(PlaceOf(label.Node, top, window), fault, label.Text, Fonts.Language));
                }
                UIManager.Instance.CloseAllWindows();
                host.Step();
            }
        }
        GameRun.End();
        return found;
    }

    private static Toggle[] TabsOf(Node window) =>
        window.Exists() ? [.. window.GetAll<Toggle>(includeHidden: false).Where(static tab => tab.Group.Exists())] : [];

    private static string PlaceOf(Node node, Node top, string window)
    {
        var path = "";
        for (var above = node; above.Exists() && above != top; above = above.Parent)
            path = $"/{above.Name}{path}";
        return window + path;
    }

    private readonly record struct Misfit(string Place, string Fault, string Text, string Language);
}
