using System.Globalization;
using Vexa.Engine.Hosts;
using Vexa.Framework;
using Vexa.Samples;

namespace Vexa.Studio;

/// <summary>Draws a window or another template into a picture.</summary>
internal sealed class PreviewCommand : ICommand
{
    private const double SecondsBeforePicture = 1.5;

    public string Name => "preview";

    public string Arguments => "TEMPLATE PICTURE.png [--language en|zh-Hans|zh-Hant|fr|es|ar|de|id|ru|pt] [--size WxH] [--player new|middle|rich]";

    public string Help => "draws the window or widget of that name with its sample data, what belongs into a battle in one, and any other template as it is";

    public int Run(string[] arguments)
    {
        var (language, size, player, names) = ("en", (Width: 1440, Height: 720), SavedPlayers.Middle, new List<string>());
        for (var i = 0; i < arguments.Length; i++)
        {
            if (arguments[i] == "--language" && i + 1 < arguments.Length)
                language = arguments[++i];
            else if (arguments[i] == "--size" && i + 1 < arguments.Length && arguments[++i].Split('x') is [var width, var height])
                size = (int.Parse(width, CultureInfo.InvariantCulture), int.Parse(height, CultureInfo.InvariantCulture));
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
        var isShown = new PreviewStage(host, player).Show(template) is not null;
        if (isShown)
        {
            host.StepSeconds(SecondsBeforePicture);
            File.WriteAllBytes(picture, host.TakePicture());
        }
        GameRun.End();
        return isShown ? 0 : 1;
    }
}
