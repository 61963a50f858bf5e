/*
 * Runs through the windows of Sample.Windows for three saved players and gathers mistakes for one
 * report at the end. Per type, Visit runs twice with Count after both, so that what a repeated
 * visit adds shows up as a leftover. Visit reopens the window for one control after another
 * through Open, checks edges, words and keys, presses the control, then resets windows, online
 * service and lobby scene. Order matters: edges are checked while the window still grows, holdings
 * are noted before the press, and the reset comes before the next count.
 */
using System.Reflection;
using Vexa.Engine;
using Vexa.Engine.Drawing;
using Vexa.Engine.Text;
using Vexa.Engine.UI;
using Vexa.Framework;
using Vexa.Game.Online;
using Vexa.Game.Lobby;
using Vexa.Game.Player;
using Vexa.Game.UI;
using Vexa.Samples;

namespace Vexa.Game.Tests.UI;

/// <summary>Opens every window and tip of the game, presses all that can be pressed, and looks for what stays behind.</summary>
public sealed class AllWindowsTests : UIFixture
{
    private const string TipFolder = "Prefab/UI/Lobby/Widget/";

    /// <summary>What players call themselves stays as it is.</summary>
    private const string PlayerName = "PlayerName";

    /// <summary>These end the game, and with it this test.</summary>
    private static readonly string[] Exits = ["m_btn_Exit", "m_btn_ClearPlayer"];

    /// <summary>Each language is written in itself there.</summary>
    private static readonly Type SpeaksAllLanguages = typeof(LandscapeLanguageView);

    /// <summary>Its cross gives up a fight, which no key does.</summary>
    private static readonly Type WantsAnAnswer = typeof(LandscapeResumeBattleView);

    /// <summary>
    /// A set, because a window is opened many times over and would report the same words each time.
    /// </summary>
    private readonly HashSet<string> mistakes = [];

    public AllWindowsTests()
    {
        GameStart.LoadContent();
    }

    [Theory]
    [InlineData(SavedPlayers.New)]
    [InlineData(SavedPlayers.Middle)]
    [InlineData(SavedPlayers.Rich)]
    public void All_windows_open_have_room_for_their_words_answer_and_leave_nothing_behind(string player)
    {
        SavedPlayers.Enter(player, ServerTimeMgr.Instance.GetNowTime());
        SampleBattle.Begin();
        // Tips are kept for the next time: have as many as ever show together.
        for (var i = 0; i < 5; i++)
            GameDataManager.ShowMessageTip("技能点已重置");
        Host.StepSeconds(5);
        // The choice of a language comes last: what opens after it would speak another one.
        foreach (var type in Sample.Windows.OrderBy(static type => SpeaksAllLanguages.IsAssignableFrom(type)))
        {
            // A template of the type's own name in TipFolder makes it a tip, which is opened by
            // ShowMessageTip and handed back by CollectTip.
            var isTip = ResMgr.Instance.Exists($"{TipFolder}{type.Name}{AssetEndings.Template}");
            Visit(type, isTip);
            // The first visit only warms up: what the game keeps after a first opening is already
            // in this count. Three textures kept once pass, one listener more per visit does not.
            var before = Count();
            Visit(type, isTip);
            var after = Count();
            if (after != before)
                mistakes.Add($"{type.Name} leaves something over: {before} became {after}.");
            mistakes.UnionWith(Complaints().Select(complaint => $"{type.Name}: {complaint}"));
        }
        Assert.True(mistakes.Count == 0, string.Join("\n\n", mistakes));
    }

    /// <summary>Opens a window once for each of its buttons, so that each is pressed while everything is still there.</summary>
    private void Visit(Type type, bool isTip)
    {
        // The pass number is also the index of the control to press. With two controls, passes 0
        // and 1 press one each, and pass 2 presses nothing, cleans up and returns.
        for (var pressed = 0; ; pressed++)
        {
            // A window that does not come up in time ends the visit without a mistake.
            if (Open(type, isTip) is not { } window)
                return;
            if (pressed == 0)
                LookForEdges(window);
            Host.StepSeconds(1);
            ReadWords(window);
            if (pressed == 0 && !window.IsDestroyed)
                TryKeys(window);
            // Read anew on each pass, since the controls belong to a newly opened window. One that
            // has closed itself gives an empty list, which makes this pass the last.
            var controls = window.IsDestroyed ? [] : window.Node.GetAll<Control>(includeHidden: false).Where(static control => control is Button or Toggle && !Exits.Contains(control.Node.Name)).ToArray();
            var held = Held();
            // The length is tested first, because the last pass has no control at this index.
            var leadsOn = pressed < controls.Length && controls[pressed] is Button { Key: Key.Enter or Key.Escape } or { IsHarmless: true };
            if (pressed < controls.Length)
                Press(controls[pressed]);
            Host.StepSeconds(0.5);
            if (leadsOn && HasPaid(held))
                mistakes.Add($"{window.name}: what leads on pays for {controls[pressed].Node.Name}.");
            foreach (var shown in Manager.GetAllWindowList())
            {
                ReadWords(shown);
                // A lower window type lies beneath, so what the press opened stays hidden as long
                // as its opener is there and visible.
                if (shown.GetWindowType() < window.GetWindowType() && window is { IsDestroyed: false, Visible: true })
                    mistakes.Add($"{window.name} covers {shown.name}, which its {controls[pressed].Node.Name} opens: close it first.");
            }
            if (isTip)
                Manager.CollectTip(window);
            // The reset also runs on the last pass, before the return; otherwise Count would
            // include this window and whatever its controls opened.
            Manager.CloseAllWindows();
            LiteServiceMgr.Instance.Dispose();
            GameDataManager.Instance.LobbySceneModule.LeaveLobbyScene();
            Host.Step(2);
            if (pressed >= controls.Length)
                return;
        }
    }

    /// <summary>A window grows into place; the dark and the place behind it are there from the first moment.</summary>
    private void LookForEdges(UIWindow window)
    {
        // Two steps are few enough to catch the window while it is still small.
        Host.Step(2);
        if (window.IsDestroyed || window.Node is not Panel { Parent: Panel screen } panel)
            return;
        foreach (var picture in panel.Children.OfType<Panel>().Where(static child => child.IsActiveInTree))
        {
            var isPlain = picture.Get<Image>() is { Sprite: null } image && image.Colour != Colour.White;
            // Behind the window lies a CoverPicture, or a tinted picture without sprite that fills
            // the panel. World corners contain the current growth, so a backdrop that is scaled
            // along with the window falls short of the screen.
            var isBehind = picture.Get<CoverPicture>() is not null || isPlain && Covers(picture.Area, panel.Area);
            if (isBehind && !Covers(picture.WorldCorners.Bounds, screen.WorldCorners.Bounds))
                mistakes.Add($"{window.name}: {picture.Name} grows with the window and shows its edges; it needs the style dusk or a CoverPicture.");
        }
    }

    /// <summary>Escape leaves by the cross, Enter presses the one amber button.</summary>
    private void TryKeys(UIWindow window)
    {
        var pointers = Host.Scene.System<Pointers>();
        // A button counts only if it is the topmost thing at its own middle; one under another
        // window is left out.
        var buttons = window.Node.GetAll<Button>(includeHidden: false).Where(button => button.Answers && IsFree(button)).ToArray();
        if (buttons.FirstOrDefault(static button => Shows(button.Node.Find("Icon"), "close")) is { } cross && pointers.ButtonOf(Key.Escape) is null
            && !WantsAnAnswer.IsInstanceOfType(window))
            mistakes.Add($"{window.name}: Escape does not press {cross.Node.Name}.");
        var ways = buttons.Where(static button => Shows(button.Node, "button-main") || Shows(button.Node, "button-start")).ToArray();
        // Checked only when exactly one amber button is free and has Enter as its key; with two of
        // them there is no single way on.
        if (ways is [{ Key: Key.Enter } way] && pointers.ButtonOf(Key.Enter) != way)
            mistakes.Add($"{window.name}: Enter does not press {way.Node.Name}.");

        // Another window may have come by itself meanwhile.
        bool IsFree(Button button) => button.Node is Panel panel && pointers.Find(panel.MiddleOnScreen()) is { } top && top.Node.GetAbove<Button>() == button;
    }

    /// <summary>
    /// An item may be in both tables, and ToDictionary throws on a repeated key, hence Distinct.
    /// </summary>
    private static Dictionary<int, int> Held() =>
        GameDataManager.PropCurrencyDic.Keys.Concat(GameDataManager.Instance.EquipmentAndBagModule.EquipmentPropDic.Keys).Distinct().ToDictionary(static item => item, GameDataManager.Instance.GetPropCount);

    /// <summary>The energy that a fight takes does not count: Enter leads there.</summary>
    private static bool HasPaid(Dictionary<int, int> held) =>
        !IsLess(held, (int)PropDefine.Enegry) && held.Keys.Any(item => IsLess(held, item));

    /// <summary>
    /// The item must be among the keys of held, or the indexer throws. HasPaid asks for energy
    /// first: if that fell, nothing else is looked at.
    /// </summary>
    private static bool IsLess(Dictionary<int, int> held, int item) => GameDataManager.Instance.GetPropCount(item) < held[item];

    private static bool Shows(Node? node, string sprite) => node?.Get<Image>()?.Sprite?.Name == sprite;

    /// <summary>
    /// One unit of slack on each side forgives rounding: 0 to 100 covers -1 to 101, but not -2 to
    /// 101.
    /// </summary>
    private static bool Covers(Rect large, Rect small) =>
        large.Min.X <= small.Min.X + 1 && large.Min.Y <= small.Min.Y + 1 && large.Max.X >= small.Max.X - 1 && large.Max.Y >= small.Max.Y - 1;

    private static void Press(Control control)
    {
        // A toggle in a group is switched on, as a tap would choose it; a lone one flips. The cast
        // below relies on Visit passing only buttons and toggles.
        if (control is Toggle toggle)
            toggle.IsOn = toggle.Group.Exists() || !toggle.IsOn;
        else
            ((Button)control).Click();
    }

    /// <summary>The game speaks English here: Chinese words on the screen were forgotten.</summary>
    private void ReadWords(UIWindow window)
    {
        if (window.IsDestroyed || SpeaksAllLanguages.IsInstanceOfType(window))
            return;
        foreach (var label in window.Node.GetAll<Label>(includeHidden: false))
        {
            // One Chinese character is enough to report a label. Player names are exempt here, but
            // must still fit below.
            if (label.Node.Name != PlayerName && label.Text.Any(static letter => letter is >= '\u4e00' and <= '\u9fff'))
                mistakes.Add($"{window.name} shows '{label.Text}' untranslated; {label.Node.Name} needs a LocalzationText or a SetLocalText.");
            if (!Reading.HasRoom(label))
                mistakes.Add($"{window.name} has no room for '{label.Text}' in {label.Node.Name}.");
        }
    }

    private UIWindow? Open(Type type, bool isTip)
    {
        UIWindow? opened = null;
        Action<UIWindow> take = window =>
        {
            // Filled inside the callback, before opened is set, so the wait below cannot end with
            // an unfilled window.
            Sample.Fill(window);
            opened = window;
        };
        // The type is known only at run time, so the generic method is found by reflection; the
        // overload wanted takes nothing but the callback.
        var method = typeof(UIManager).GetMethods().First(method =>
            method.Name == (isTip ? nameof(UIManager.ShowMessageTip) : nameof(UIManager.ShowWindow)) && method.GetParameters().Length == 1);
        method.MakeGenericMethod(type).Invoke(Manager, [take]);
        Host.StepUntil(() => opened is not null, 1);
        if (opened is null)
            return null;
        // An m_ field that is still null has found no node in the template. This fails the test at
        // once, since pressing on would make little sense.
        var empty = type.GetFields(BindingFlags.Instance | BindingFlags.NonPublic)
            .Where(field => typeof(SceneObject).IsAssignableFrom(field.FieldType) && field.Name.StartsWith("m_", StringComparison.Ordinal) && field.GetValue(opened) is null);
        Assert.Empty(empty.Select(static field => field.Name));
        return opened;
    }

    /// <summary>
    /// A new timer's number serves as the upper end: the numbers from 1 up to it are asked whether
    /// they run.
    /// </summary>
    private Leftovers Count() => new(
        Host.Scene.NodeCount, GameEventMgr.Instance.ListenerCount,
        Enumerable.Range(1, TimerMgr.Instance.AddTimer(null, 0)).Count(TimerMgr.Instance.IsRunning), Texture.LiveCount);

    /// <summary>
    /// A record struct compares by value, so one differing number is enough, and its text names all
    /// four in the message.
    /// </summary>
    private readonly record struct Leftovers(int Nodes, int Listeners, int Timers, int Textures);
}
