using System.Diagnostics.CodeAnalysis;
using System.Numerics;
using GameConfig;
using Newtonsoft.Json.Linq;
using Vexa.Engine;
using Vexa.Engine.Hosts;
using Vexa.Engine.UI;
using Vexa.Framework;
using Vexa.Game.Battle;
using Vexa.Game.UI;

namespace Vexa.Game.Tests.UI;

/// <summary>The game's interface without a screen, on the content that the build has baked.</summary>
public abstract class UIFixture : IDisposable
{
    private readonly List<string> complaints = [];

    protected UIFixture()
    {
        EngineLog.Written += Take;
        Begin("en");
    }

    protected HeadlessHost Host { get; private set; }

    protected static UIManager Manager => UIManager.Instance;

    /// <summary>Templates that a test writes itself, found before those of the game.</summary>
    private protected TestTemplates Templates { get; private set; }

    /// <summary>Warnings and errors since the last look.</summary>
    protected string[] Complaints()
    {
        string[] result = [.. complaints];
        complaints.Clear();
        return result;
    }

    public virtual void Dispose()
    {
        GameRun.End();
        Host.Dispose();
        EngineLog.Written -= Take;
        GC.SuppressFinalize(this);
    }

    /// <summary>Starts the game anew on a machine that speaks that language.</summary>
    protected void Restart(string language)
    {
        GameRun.End();
        Host.Dispose();
        Begin(language);
        TableManager.Instance.Active();
    }

    /// <summary>Changes the rows of a table, in the full form that the game reads.</summary>
    protected static void Change(string table, Action<JArray> change) => TableManager.Instance.Load(file =>
    {
        var text = ResMgr.Instance.GetStringFromAsset($"Text/ConfigJson/GroupA/{file}.txt")!;
        if (file != table.ToLowerInvariant())
            return text;
        var rows = JArray.Parse(text);
        change(rows);
        return rows.ToString();
    });

    /// <summary>Opens a window and waits for it.</summary>
    protected T Open<T>() where T : UIWindow, new()
    {
        T? opened = null;
        Manager.ShowWindow<T>(window => opened = window);
        Host.StepUntil(() => opened is not null, 1);
        return opened ?? throw new InvalidOperationException($"{typeof(T).Name} does not open: {string.Join(' ', complaints)}");
    }

    /// <summary>A tap with the mouse, at a place counted from the middle of the canvas.</summary>
    protected void Tap(float x, float y) => Tap(Host.ScreenSize / 2 + new Vector2(x, y));

    /// <summary>Taps with the mouse at one place of the screen, with so many seconds after each.</summary>
    protected void Tap(Vector2 place, int times = 1, double pause = 0)
    {
        for (var i = 0; i < times; i++)
        {
            Host.Scene.Input.Feed(new InputEvent(InputKind.PointerDown, Pointer.Mouse, place));
            Host.Step();
            Host.Scene.Input.Feed(new InputEvent(InputKind.PointerUp, Pointer.Mouse, place));
            Host.Step();
            Host.StepSeconds(pause);
        }
    }

    /// <summary>Takes the skills that later chapters begin with: the fight stands still until then.</summary>
    protected void TakeSkills()
    {
        Host.StepUntil(static () => !GameState.IsRunning, 1.5);
        for (var taps = 0; !GameState.IsRunning; taps++)
        {
            Assert.True(taps < 10, "The fight does not go on.");
            Host.StepSeconds(1.2);
            Tap(0, 0);
            Host.StepSeconds(0.5);
        }
    }

    /// <summary>Where a part of a window has its middle on the screen.</summary>
    protected static Vector2 PlaceOf(UIWindow window, string name) => ((Panel)window.Node.FindDeep(name)!).MiddleOnScreen();

    [MemberNotNull(nameof(Host), nameof(Templates))]
    private void Begin(string language)
    {
        Host = new HeadlessHost(new HostSettings { Language = language });
        GameRun.Begin(Host);
        Templates = Host.Scene.Add("Resources").Add<TestTemplates>();
        VexaResourcesLoader.SetResourceHelper(Templates);
    }

    private void Take(LogKind kind, string text, string stack)
    {
        if (kind != LogKind.Log)
            complaints.Add(text);
    }
}
