/*
 * Builds a headless game scene in which one window, widget or template at a time can be shown for
 * a preview. The constructor loads content, moves the clock, enters a saved player and starts a
 * sample battle, in that order. After that, Show finds a window or widget class by name, or else a
 * bare template, and puts it into the UI over the poster. Whatever comes up gets its samples and
 * has its empty lists filled.
 */
using GameConfig;
using Vexa.Engine;
using Vexa.Engine.Hosts;
using Vexa.Engine.UI;
using Vexa.Framework;
using Vexa.Game.Online;
using Vexa.Game.UI;
using Vexa.Samples;
using VexaAOT;

namespace Vexa.Studio;

/// <summary>The game's interface with nothing open, on the content that the build has baked.</summary>
internal sealed class PreviewStage
{
    private const int FewestCells = 8;

    private readonly HeadlessHost host;
    private readonly Node poster;

    public PreviewStage(HeadlessHost host, string player = SavedPlayers.Middle)
    {
        this.host = host;
        VexaResourcesLoader.SetResourceHelper(host.Scene.Add("Resources").Add<DefaultResLoaderHelper>());
        GameStart.LoadContent();
        WaitForSeason();
        // The player enters with the time the server clock shows now, so the clock has to be moved
        // first.
        SavedPlayers.Enter(player, ServerTimeMgr.Instance.GetNowTime());
        SampleBattle.Begin();
        poster = AddPoster();
    }

    /// <summary>The day is always the same one: the tenth of the first season.</summary>
    private void WaitForSeason()
    {
        var clock = host.Scene.Clocks.Real;
        // One step advances the clock by StepSeconds times Scale, so this scale covers the
        // season's start plus 9.4 days, 812160 seconds, in a single step. Scale goes back to 1
        // afterwards, or each later step would leap as far.
        clock.Scale = (TableManager.Instance.Config.TbSeason.DataList[0].StartTime + TimeSpan.FromDays(9.4).TotalSeconds) / Clocks.StepSeconds;
        host.Step();
        clock.Scale = 1;
    }

    /// <summary>The whole path of a baked template that is named by its end.</summary>
    public static string? PathOf(string name) => (Baked.Paths.FirstOrDefault(known => known == name + AssetEndings.Template)
        ?? Baked.Paths.FirstOrDefault(known => known.EndsWith($"/{name}{AssetEndings.Template}", StringComparison.Ordinal)))?[..^AssetEndings.Template.Length];

    /// <summary>Shows a window or widget by its class, any other template as it is; the name is enough, folders are welcome. None when there is no such thing.</summary>
    public Node? Show(string path)
    {
        poster.Active = true;
        var name = path[(path.LastIndexOf('/') + 1)..];
        var type = typeof(UIWindow).Assembly.GetTypes()
            .FirstOrDefault(type => type.Name == name && !type.IsAbstract && type.IsSubclassOf(typeof(UIWindowBase)));
        if (type?.IsSubclassOf(typeof(UIWindow)) == true)
            return FillLists(ShowWindow(type));
        var node = ShowTemplate(path);
        if (type is not null && node is not null)
            ShowWidget((UIWindowWidget)Activator.CreateInstance(type)!, node);
        return FillLists(node);
    }

    /// <summary>Something to see behind masks and between windows.</summary>
    private static Node AddPoster()
    {
        var screen = new Panel("Poster", UIManager.Instance.GetUIWindowStack(UIWindowType.WindowNormal).ParentTrans);
        screen.FillParent();
        screen.Add<Canvas>().Order = 0;
        Baked.Find<Template>("Loading/Poster").Make(screen);
        return screen;
    }

    /// <summary>Lists that nobody fills show the samples of their cells in turn.</summary>
    private static Node? FillLists(Node? top)
    {
        foreach (var list in top?.GetAll<ListView>(includeHidden: false).ToArray() ?? [])
        {
            // A list that has cells or a filler of its own is left alone, and one without samples
            // has nothing to repeat. With three samples, eight cells show 0, 1, 2, 0, 1, 2, 0, 1.
            if (list.Count > 0 || list.Fill is not null || list.Samples.Count == 0)
                continue;
            list.SampleOf = index => list.Samples[index % list.Samples.Count].Name;
            list.Show(Math.Max(FewestCells, list.Samples.Count));
        }
        return top;
    }

    private Node? ShowWindow(Type type)
    {
        Node? opened = null;
        // The window is known only once this callback runs, so the host steps until then, or gives
        // up and returns null.
        var fill = (UIWindow window) =>
        {
            Sample.Fill(window);
            opened = window.Node;
        };
        var isTip = ResMgr.Instance.Exists($"Prefab/UI/Lobby/Widget/{type.Name}{AssetEndings.Template}");
        var opening = isTip ? nameof(UIManager.ShowMessageTip) : nameof(UIManager.ShowWindow);
        // The class is known only at run time, so the generic method is closed over it by
        // reflection; the count of parameters picks the overload.
        typeof(UIManager).GetMethods().First(method => method.Name == opening && method.GetParameters().Length == 1)
            .MakeGenericMethod(type).Invoke(UIManager.Instance, [fill]);
        host.StepUntil(() => opened is not null, 2);
        return opened;
    }

    private static void ShowWidget(UIWindowWidget widget, Node node)
    {
        widget.Create(null, node);
        Sample.Fill(widget);
    }

    private static Node? ShowTemplate(string path)
    {
        var parent = UIManager.Instance.HighTipLayer!;
        if (PathOf(path) is not { } found)
        {
            var names = Baked.Paths.Where(static known => known.EndsWith(AssetEndings.Template, StringComparison.Ordinal)).Select(static known => Path.GetFileNameWithoutExtension(known));
            Console.Error.WriteLine($"There is no window or template '{path}'.{SceneTypes.Alike(path, names)}");
            return null;
        }
        if (VexaResourcesLoader.Load(found + AssetEndings.Template) is not { } node)
            return null;
        node.SetParent(parent, keepPlace: false);
        node.ResetPlace();
        // Only a panel with its own canvas is stretched over the layer; anything else keeps its
        // size.
        if (node is Panel panel && panel.Get<Canvas>().Exists())
            panel.FillParent();
        return node;
    }
}
