using Vexa.Engine.Hosts;
using Vexa.Framework;
using Vexa.Game.Player;
using Vexa.Game.UI;
using Vexa.Samples;

namespace Vexa.Studio;

/// <summary>Draws a window or another template into a picture.</summary>
internal sealed class PreviewCommand : ICommand
{
    private const double SecondsBeforePicture = 1.5;
    private const string AllWindows = "--all";

    public string Name => "preview";

    public string Arguments => "TEMPLATE|--all PICTURE.png [--language en|zh-Hans|zh-Hant|fr|es|ar|de|id|ru|pt] [--size WxH] [--player new|middle|rich]";

    public string Help => "draws the window or widget of that name with its sample data, what belongs into a battle in one, and any other template as it is; or all windows, on one sheet or into a folder";

    public int Run(string[] arguments)
    {
        var (language, size, player, names) = ("en", (Width: 1440, Height: 720), SavedPlayers.Middle, new List<string>());
        for (var i = 0; i < arguments.Length; i++)
        {
            if (arguments[i] == "--language" && i + 1 < arguments.Length)
                language = arguments[++i];
            else if (arguments[i] == "--size" && i + 1 < arguments.Length && arguments[++i].Split('x') is [var across, var down]
                && int.TryParse(across, out var width) && int.TryParse(down, out var height))
                size = (width, height);
            else if (arguments[i] == "--player" && i + 1 < arguments.Length)
                player = arguments[++i];
            else
                names.Add(arguments[i]);
        }
        if (names is not [var template, var picture])
        {
            Console.Error.WriteLine($"./studio preview {Arguments}");
            return 2;
        }
        using var host = new HeadlessHost(new HostSettings { Language = language, Width = size.Width, Height = size.Height, PackagedFolder = Baked.Packs });
        host.Drawing.IsOn = true;
        if (PreviewStage.PathOf(template) is { } path && BattleStage.Show(host, path) is { } battle)
        {
            using (battle)
                File.WriteAllBytes(picture, host.TakePicture());
            return 0;
        }
        GameRun.Begin(host);
        var stage = new PreviewStage(host, player);
        var isShown = template == AllWindows ? ShowAll(host, stage, picture) : stage.Show(template) is not null;
        if (isShown && template != AllWindows)
        {
            host.StepSeconds(SecondsBeforePicture);
            File.WriteAllBytes(picture, host.TakePicture());
        }
        GameRun.End();
        return isShown ? 0 : 1;
    }

    /// <summary>All windows side by side tell which of them has a look of its own.</summary>
    private static bool ShowAll(HeadlessHost host, PreviewStage stage, string path)
    {
        var sheet = new FilmSheet();
        foreach (var window in Sample.Windows.Select(static type => type.Name).Order(StringComparer.Ordinal))
        {
            if (stage.Show(window) is null)
                continue;
            host.StepSeconds(SecondsBeforePicture);
            sheet.Add(window, host.TakePicture());
            UIManager.Instance.CloseAllWindows();
            GameDataManager.Instance.LobbySceneModule.LeaveLobbyScene();
            host.Step(2);
        }
        sheet.Write(path);
        return true;
    }
}
