using System.Net;
using System.Numerics;
using Vexa.Engine;
using Vexa.Engine.Drawing;
using Vexa.Engine.Hosts;
using Vexa.Engine.Text;
using Vexa.Engine.UI;
using Vexa.Framework;
using Vexa.Game;
using Vexa.Game.Battle;
using Vexa.Game.Flow;
using Vexa.Game.UI;

namespace Vexa.Journeys;

/// <summary>Plays the real game without a window: looks for things by name and taps them as a finger would.</summary>
internal sealed class Traveller : IDisposable
{
    private const string WayOut = "m_btn_Start";
    private const string TakeAll = "m_btn_BottomClose";

    /// <summary>Seconds in which he sees what is there.</summary>
    private const double Glance = 0.8;

    private readonly HeadlessHost host;

    /// <summary>Players behind a proxy that knows nothing of this machine get in as well.</summary>
    static Traveller() => HttpClient.DefaultProxy = new WebProxy("http://127.0.0.1:1");

    public Traveller(string folder, string backEnd, string key, string? packaged = null)
    {
        host = new HeadlessHost(new HostSettings { Language = "en", WritableFolder = folder, PackagedFolder = packaged ?? Packaged });
        Launcher.Start(host, backEnd, key);
    }

    public static string Packaged { get; } = new HostSettings().PackagedFolder;

    public HeadlessHost Host => host;

    /// <summary>Goes on until something is there to be seen; the journey has failed when it does not come.</summary>
    public Node See(string name, double seconds = 30)
    {
        Assert.True(host.StepUntil(() => Find(name) is not null, seconds), $"'{name}' did not appear. On the screen: {Describe()}");
        return Find(name)!;
    }

    /// <summary>Waits for the town. Somebody new to the game has seen the opening before, and gets there at once.</summary>
    public void EnterTown()
    {
        Assert.True(host.StepUntil(() => host.Scene.Find<CeremonyBehaviour>() is not null || IsThere(), 30), $"There is neither an opening nor a town. On the screen: {Describe()}");
        if (!IsThere())
            GameEventMgr.Instance.Send(GameEnterEvent.OnChangeEnter, GameEnterDefine.Lobby);
        See(WayOut);

        bool IsThere() => Find(WayOut) is not null;
    }

    /// <summary>Finds the way from the town into an area's next chapter.</summary>
    public void GoOut(int area = 1)
    {
        Tap(WayOut);
        Tap($"m_btn_Area{area}Btn");
        Tap("m_btn_m_enter_ok");
    }

    /// <summary>Waits for the fight, and takes the skills that later chapters begin with.</summary>
    public void BeginFight()
    {
        const string Skill = "m_btn_select";
        See("LandscapeMainBattleView");
        Assert.True(host.StepUntil(static () => GameState.IsStart, 30));
        for (var taps = 0; host.StepUntil(() => Find(Skill) is not null, 1.5); taps++)
        {
            Assert.True(taps < 10, $"There are always more skills to take. On the screen: {Describe()}");
            Tap(Skill);
            host.StepSeconds(Glance);
        }
    }

    /// <summary>The fight itself is tested elsewhere: here it is soon over, and won.</summary>
    public void Win(int? chapter = null)
    {
        BeginFight();
        // The first may have fallen by now, while a card waits to be woken.
        var fight = GameBattleManager.Instance.SceService;
        Assert.True(host.StepUntil(() => fight.MonsterService.MonsterAmount + fight.StatisticsService.MonsterKills > 0, 30));
        Assert.Equal(chapter ?? fight.OutSideAttributeInfo.EchoInfo.Index, fight.OutSideAttributeInfo.EchoInfo.Index);
        GameEventMgr.Instance.Send(BattleEvent.OnPassLevel);
        GameState.IsOver = true;
        GameEventMgr.Instance.Send(BattleEvent.ChangeProcedure, GameProcedureDefine.Reward);
        Tap("m_btn_back");
    }

    /// <summary>Does what a lesson points at, after closing what lies over it.</summary>
    public void Follow(string name)
    {
        while (true)
        {
            Assert.True(host.StepUntil(() => Find("m_tf_finger") is not null || Find(TakeAll) is not null, 15), $"No lesson points at '{name}'. On the screen: {Describe()}");
            if (Find("m_tf_finger") is not null)
                break;
            Tap(TakeAll);
            host.StepSeconds(0.5);
        }
        Tap(name);
    }

    /// <summary>Closes everything that lies over the lobby.</summary>
    public void GoHome()
    {
        foreach (var way in (string[])[TakeAll, "m_btn_Close", "m_btn_close", "m_btn_back", "m_btn_Back"])
        {
            while (Find(way) is not null)
            {
                host.StepSeconds(Glance);
                // A fight may have begun meanwhile.
                if (Find(way) is Panel button)
                    Tap(button);
                host.StepSeconds(0.5);
            }
        }
    }

    public void Read(string text, double seconds = 30) =>
        Assert.True(host.StepUntil(() => Texts().Any(shown => shown.Contains(text)), seconds), $"'{text}' was not shown. On the screen: {Describe()}");

    /// <summary>Nobody taps before he has seen what is there; a faster one would still belong to the tap before.</summary>
    public void Tap(string name)
    {
        See(name);
        host.StepSeconds(Glance);
        Tap((Panel)See(name));
    }

    public void Tap(Panel panel) => Tap(panel.MiddleOnScreen());

    public void Tap(Vector2 place)
    {
        host.Scene.Input.Feed(new InputEvent(InputKind.PointerDown, Pointer.Mouse, place));
        host.Step();
        host.Scene.Input.Feed(new InputEvent(InputKind.PointerUp, Pointer.Mouse, place));
        host.Step();
    }

    /// <summary>Taps into a corner of the screen, which lies outside of most windows.</summary>
    public void TapAside() => Tap(new Vector2(4));

    /// <summary>What answers to a finger, in the topmost window that has anything of the kind.</summary>
    public Panel[] FindTappable()
    {
        var screen = new Rect(Vector2.Zero, host.Drawing.ScreenSize);
        return UIManager.Instance.GetAllWindowList().Where(static window => window.Visible).OrderByDescending(static window => window.SortingOrder)
            .Select(window => window.Node.GetAll<Control>(includeHidden: false).Where(static control => control.Answers).Select(static control => (Panel)control.Node)
                .Where(panel => screen.Contains(panel.MiddleOnScreen())).ToArray())
            .FirstOrDefault(static found => found.Length > 0) ?? [];
    }

    /// <summary>Closes the window; the game may finish what it has to.</summary>
    public void Quit()
    {
        host.Quit();
        for (var i = 0; i < 400 && !host.IsOver; i++)
        {
            host.Step();
            Thread.Sleep(1);
        }
        Assert.True(host.IsOver);
    }

    public void Dispose()
    {
        GameRun.End();
        host.Dispose();
    }

    /// <summary>A path leads from a name on to what is below it.</summary>
    private Node? Find(string name)
    {
        var steps = name.Split('/', 2);
        return steps.Length == 1 ? host.Scene.Find(name) : host.Scene.Find(steps[0])?.Find(steps[1]);
    }

    private IEnumerable<string> Texts() => host.Scene.FindAll<Label>().Select(static label => label.Text);

    private string Describe() => string.Join(" | ", Texts());
}
