using System.Globalization;
using System.Numerics;
using Vexa.Engine;
using Vexa.Engine.Drawing;
using Vexa.Engine.Hosts;
using Vexa.Engine.Text;
using Vexa.Engine.UI;
using Vexa.Game.UI;

namespace Vexa.Studio;

/// <summary>What the screen shows to somebody who looks for something to do, as far as his mouse reaches.</summary>
internal sealed class Signs(HeadlessHost host)
{
    /// <summary>Whoever presses on at once means what lay there before.</summary>
    private const double Look = 0.85;

    /// <summary>Something waits; a piece is better, or can become so.</summary>
    private static readonly string[] marks = ["badge", "sign-up"];

    private Pointers Pointers => host.Scene.System<Pointers>();

    /// <summary>The window that everybody looks at.</summary>
    public static UIWindow Top => UIManager.Instance.GetAllWindowList()
        .Where(static window => window is { Visible: true } and not (LandscapeFightValueChangeView or LandscapeScreenPointView)).MaxBy(static window => window.SortingOrder)!;

    /// <summary>All that is marked, each thing once.</summary>
    public IEnumerable<Panel> FindMarked() => Shown(marks).Select(Bearer).OfType<Panel>().Distinct();

    /// <summary>Chests that can be opened have rays behind them, and gifts a glow, as much else has.</summary>
    public IEnumerable<Panel> FindLit() => FindLit("sunburst").Concat(FindLit("glow").Where(static panel => panel.Get<Button>() is { IsHarmless: true })).Distinct();

    /// <summary>What a window is about: its amber buttons, what an advert gives, draws for which there are keys, and what shines.</summary>
    public IEnumerable<Panel> FindOffers() => Top.Node.GetAll<Button>(includeHidden: false).Where(IsOffer).Select(static button => button.Node).OfType<Panel>().Where(IsInReach).Concat(FindLit());

    /// <summary>What a key presses now.</summary>
    public Panel? Of(Key key) => Pointers.ButtonOf(key)?.Node as Panel;

    public void Press(Key key)
    {
        host.Scene.Input.Feed(new InputEvent(InputKind.KeyDown, Key: key));
        host.Step();
        host.Scene.Input.Feed(new InputEvent(InputKind.KeyUp, Key: key));
        host.StepSeconds(Look);
    }

    /// <summary>Presses it with the mouse, where it is to be seen.</summary>
    public void Press(Panel panel)
    {
        var place = panel.MiddleOnScreen();
        host.Scene.Input.Feed(new InputEvent(InputKind.PointerDown, Pointer.Mouse, place));
        host.Step();
        host.Scene.Input.Feed(new InputEvent(InputKind.PointerUp, Pointer.Mouse, place));
        host.StepSeconds(Look);
    }

    /// <summary>Looks further down the lists of a window; false at their end.</summary>
    public bool ScrollOn(UIWindow window) => window.Node.GetAll<ScrollView>(includeHidden: false).Any(ScrollOn);

    private bool ScrollOn(ScrollView list)
    {
        if (!list.Vertical || list.Content is not { } content || content.Area.Height <= list.Viewport.Area.Height + 1)
            return false;
        var before = content.AnchoredPosition;
        host.Scene.Input.Feed(new InputEvent(InputKind.PointerMove, Pointer.Mouse, list.Viewport.MiddleOnScreen()));
        host.Scene.Input.Feed(new InputEvent(InputKind.Wheel, Pointer.Mouse, new Vector2(0, -0.8f * list.Viewport.Area.Height / list.WheelStep)));
        host.StepSeconds(Look);
        return Vector2.Distance(before, content.AnchoredPosition) > 1;
    }

    private static bool IsOffer(Button button) => button.Node.FindDeep("m_text_CostCount")?.Get<Label>() is { } price ? IsPaidWithKeys(price.Text)
        : button.Key == Key.Enter || button.Node.Get<Image>()?.Sprite?.Name == "button-main" || button.Node.Get<AdvertButton>() is not null;

    /// <summary>"3/1": he has three, and one is enough. What costs diamonds names a price alone.</summary>
    private static bool IsPaidWithKeys(string price) => price.Split('/') is [var held, var needed]
        && int.Parse(needed, CultureInfo.InvariantCulture) is var count && (!int.TryParse(held, out var keys) || keys >= count);

    private IEnumerable<Panel> FindLit(string light) => Shown(light).Select(light => Bearer(light) is { } gift && LiesBehind(light, gift) ? gift : null).OfType<Panel>();

    private IEnumerable<Panel> Shown(params string[] pictures) =>
        host.Scene.FindAll<Image>().Where(image => image.Sprite is { } sprite && pictures.Contains(sprite.Name)).Select(static image => image.Node).OfType<Panel>();

    /// <summary>What a mark belongs to: that on which it lies, or else the nearest beside it that it touches.</summary>
    private Panel? Bearer(Panel mark)
    {
        for (Node? node = mark; node is not null; node = node.Parent)
        {
            if (TakesClicks(node))
                return node is Panel own && IsInReach(own) ? own : null;
            if (node.Parent?.GetAll<IPointerHandler>(includeHidden: false).OfType<Component>().Where(static handler => TakesClicks(handler.Node)).Select(static handler => handler.Node).OfType<Panel>()
                .Where(panel => Touches(panel, mark.BoundsIn(panel)) && IsInReach(panel)).MinBy(panel => Vector2.Distance(panel.MiddleOnScreen(), mark.MiddleOnScreen())) is { } beside)
                return beside;
        }
        return null;
    }

    private static bool Touches(Panel panel, Rect other) =>
        other.Min.X < panel.Area.Max.X && other.Min.Y < panel.Area.Max.Y && other.Max.X > panel.Area.Min.X && other.Max.Y > panel.Area.Min.Y;

    private static bool LiesBehind(Panel light, Panel gift)
    {
        var most = Math.Max(gift.Area.Width, gift.Area.Height) * 0.6f;
        return Vector2.Distance(gift.FromScreen(light.MiddleOnScreen()), gift.Area.Centre) < most;
    }

    private static bool TakesClicks(Node node) => node.Get<IPointerHandler>() is { } handler && handler.Handles(PointerKind.Click);

    private bool IsInReach(Panel panel)
    {
        for (var node = Pointers.Find(panel.MiddleOnScreen())?.Node; node is not null; node = node.Parent)
        {
            if (TakesClicks(node))
                return node == panel && node.Get<Control>() is not { Answers: false };
        }
        return false;
    }
}
