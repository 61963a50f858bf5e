/*
 * Draws one template, or all windows, into a picture without opening a window on the screen. Run
 * reads the options, tries BattleStage first for what belongs into a battle, and otherwise starts
 * the game with GameRun.Begin and shows the template on a PreviewStage. A counter is added before
 * the template is shown, and buttons are pressed after it has had time to settle. ShowAll goes
 * through the sample windows instead and collects them on a FilmSheet. The exit code is 2 for
 * arguments that can't be read and 1 if something couldn't be shown or pressed.
 */
using GameConfig.Enum;
using Vexa.Engine.Hosts;
using Vexa.Engine.UI;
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

    public string Arguments => "TEMPLATE|--all PICTURE.png [--language en|zh-Hans|zh-Hant|fr|es|ar|de|id|ru|pt] [--size WxH] [--player new|middle|rich] [--count COUNTER:N] [--press BUTTON,…]";

    public string Help => "draws the window or widget of that name with its sample data, what belongs into a battle in one, and any other template as it is; or all windows, on one sheet or into a folder; can count something before, for tasks that wait for it, and press buttons, for what they open";

    public int Run(string[] arguments)
    {
        var (language, size, player, counted, presses, names) = ("en", (Width: 1440, Height: 720), SavedPlayers.Middle, (Counter: default(DataFieldName), Count: 0), Array.Empty<string>(), new List<string>());
        for (var i = 0; i < arguments.Length; i++)
        {
            // An option takes its value by moving i on. What can't be read lands among the names,
            // so that the test after the loop refuses it: "TEMPLATE PICTURE.png --size big" leaves
            // three names where two are wanted, and the usage is printed.
            if (arguments[i] == "--language" && i + 1 < arguments.Length)
                language = arguments[++i];
            else if (arguments[i] == "--size" && i + 1 < arguments.Length && arguments[++i].Split('x') is [var across, var down]
                && int.TryParse(across, out var width) && int.TryParse(down, out var height))
                size = (width, height);
            else if (arguments[i] == "--player" && i + 1 < arguments.Length)
                player = arguments[++i];
            else if (arguments[i] == "--count" && i + 1 < arguments.Length && arguments[i + 1].Split(':') is [var field, var number]
                && Enum.TryParse<DataFieldName>(field, out var counter) && int.TryParse(number, out var count))
                (counted, i) = ((counter, count), i + 1);
            else if (arguments[i] == "--press" && i + 1 < arguments.Length)
                presses = arguments[++i].Split(',');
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
        // What BattleStage can show is drawn without GameRun and PreviewStage. Language and size
        // hold here too, since they belong to the host, but --player, --count and --press play no
        // part.
        if (PreviewStage.PathOf(template) is { } path && BattleStage.Show(host, path) is { } battle)
        {
            using (battle)
                File.WriteAllBytes(picture, host.TakePicture());
            return 0;
        }
        GameRun.Begin(host);
        var stage = new PreviewStage(host, player);
        // A count of 0 is also what stands there without --count, so nothing is added then.
        if (counted.Count > 0)
        {
            // Only then do tasks hear of counters.
            GameDataManager.Instance.StartLogic();
            GameDataManager.Instance.AddDataField(counted.Counter, counted.Count);
        }
        // ShowAll writes its sheet itself. For a single template, null from Show means that
        // nothing came up; then no picture is written and the exit code is 1.
        var isShown = template == AllWindows ? ShowAll(host, stage, picture) : stage.Show(template) is not null;
        if (isShown && template != AllWindows)
        {
            host.StepSeconds(SecondsBeforePicture);
            // All stops at the first button that can't be found. The picture is written even so
            // and shows how far the presses came, while the exit code becomes 1.
            isShown = presses.All(button => Press(host, button));
            File.WriteAllBytes(picture, host.TakePicture());
        }
        GameRun.End();
        return isShown ? 0 : 1;
    }

    /// <summary>Presses a button, tab or switch that is to be seen, in the window on top if several have one of that name.</summary>
    private static bool Press(HeadlessHost host, string name)
    {
        // The controls are gathered anew at each press, so a button can be named that came into
        // sight only through the press before it.
        Control[] controls = [.. host.Scene.Roots.SelectMany(static root => root.GetAll<Control>(includeHidden: false)).Where(static control => control is Button or Toggle)];
        switch (Array.FindLast(controls, control => control.Node.Name == name))
        {
            case Button button:
                button.Click();
                break;
            case Toggle toggle:
                // A switch is turned over, so pressing one that is on turns it off.
                toggle.IsOn = !toggle.IsOn;
                break;
            default:
                Console.Error.WriteLine($"There is no button '{name}' to be seen. There are {string.Join(", ", controls.Select(static control => control.Node.Name).Distinct())}.");
                return false;
        }
        // What the press opens gets time to settle, both for the picture and for the next press.
        host.StepSeconds(SecondsBeforePicture);
        return true;
    }

    /// <summary>All windows side by side tell which of them has a look of its own.</summary>
    private static bool ShowAll(HeadlessHost host, PreviewStage stage, string path)
    {
        var sheet = new FilmSheet();
        // Ordinal order keeps the sheet the same whatever the language of the machine, so two
        // sheets can be compared.
        foreach (var window in Sample.Windows.Select(static type => type.Name).Order(StringComparer.Ordinal))
        {
            if (stage.Show(window) is null)
                continue;
            host.StepSeconds(SecondsBeforePicture);
            sheet.Add(window, host.TakePicture());
            // Clears the stage for the next window, which would otherwise be pictured together
            // with this one. The two steps let the closing take effect before the next Show.
            UIManager.Instance.CloseAllWindows();
            GameDataManager.Instance.LobbySceneModule.LeaveLobbyScene();
            host.Step(2);
        }
        sheet.Write(path);
        return true;
    }
}
