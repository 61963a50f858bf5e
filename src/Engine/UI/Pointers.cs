/*
 * Reads the input events of each step and turns them into calls on the components that handle
 * them. Every finger, and the mouse, has one PointerEvent that carries its state from press to
 * release: what it is over, and which nodes were pressed, may be clicked or are dragged. Hover
 * finds the topmost graphic, HandlerOf climbs from there to the nearest node that handles a kind
 * of event, and Send delivers to that node. The mouse keeps its PointerEvent, while a finger's is
 * dropped on release. Keys reach buttons only while no node is selected.
 */
using System.Numerics;
using Vexa.Engine.Drawing;

namespace Vexa.Engine.UI;

/// <summary>Turns what fingers, mouse and keys do into events of the nodes under them.</summary>
public sealed class Pointers : SceneSystem
{
    /// <summary>How far a press moves before it is a drag, in pixels of a window 720 high.</summary>
    private const float DragDistance = 10;

    private readonly HitTest hits = new();
    private readonly List<PointerEvent> fingers = [];
    private ClickSeries clicks = null!;
    /// <summary>
    /// Set by the first press or move of the mouse; until then Read does not hover with it, as its
    /// place is unknown.
    /// </summary>
    private bool hasMouse;

    /// <summary>The node that has the keyboard; none when no field does.</summary>
    public Node? Selected { get; private set; }

    /// <summary>Off while nothing may be clicked, with a key neither. Presses and drags still count, so that nobody loses a stick that he steers with.</summary>
    public bool TakesClicks { get; set; } = true;

    private Camera? Camera => Scene.System<SceneRenderer>().InterfaceCamera;

    /// <summary>The topmost graphic at a pixel of the screen.</summary>
    public Graphic? Find(Vector2 pixel) =>
        hits.FindTop(Scene.System<Canvases>().Shown, ScreenPoints.ToWorld(Scene, pixel, Camera));

    /// <summary>All graphics at a pixel of the screen that take hits, the topmost first.</summary>
    public IReadOnlyList<Graphic> FindAll(Vector2 pixel) =>
        hits.FindAll(Scene.System<Canvases>().Shown, ScreenPoints.ToWorld(Scene, pixel, Camera));

    /// <summary>The button that a key taps now. The dark round a window leaves the key to a button in the window.</summary>
    public Button? ButtonOf(Key key)
    {
        // Candidates sit on topmost canvases, have this key and would really get a click somewhere
        // on the screen.
        Panel[] reached = [.. Scene.System<Canvases>().Shown.Where(static canvas => canvas.IsTopmost)
            .SelectMany(static canvas => canvas.Node.GetAll<Button>(includeHidden: false)).Where(button => button.Key == key)
            .Select(static button => button.Node).OfType<Panel>().Where(IsInReach)];
        // Drops a button that has another candidate within its bounds, such as a dark backdrop
        // around a window's close button. If two candidates remain side by side, or two of equal
        // bounds drop each other, the key taps nothing.
        Panel[] first = [.. reached.Where(panel => !Array.Exists(reached, other => other != panel && LiesOn(other, panel)))];
        return first is [var only] ? only.Get<Button>() : null;
    }

    /// <summary>Delivers an event to the node or the nearest one above it that handles it, as if a finger had caused it there.</summary>
    public void Send(PointerKind kind, Node target, Vector2 pixel = default)
    {
        // An event object of its own leaves the state of the real mouse untouched.
        var news = new PointerEvent(Pointer.Mouse) { Scene = Scene, Camera = Camera, Place = pixel, PressPlace = pixel, Over = target };
        Send(kind, HandlerOf(target, kind), news);
    }

    /// <summary>Gives the keyboard to a node, or to none.</summary>
    public void Select(Node? node)
    {
        if (ReferenceEquals(node, Selected))
            return;
        var news = FingerOf(Pointer.Mouse);
        var former = Selected;
        // Set before the events go out, so that handlers of both already see the new node here.
        // Either node may be null, which Send ignores.
        Selected = node;
        Send(PointerKind.Deselect, former, news);
        Send(PointerKind.Select, node, news);
    }

    protected internal override void Join()
    {
        // Presses, releases and the wheel all use this, so it is made before Read is hooked into
        // the step.
        clicks = new ClickSeries(Scene);
        Scene.At(StepPhase.Pointers, Read);
    }

    private void Read()
    {
        var events = Scene.Input.Events;
        for (var i = 0; i < events.Count; i++)
        {
            var report = events[i];
            switch (report.Kind)
            {
                case InputKind.PointerDown:
                    Press(FingerOf(report.Finger), report.Place);
                    break;
                case InputKind.PointerMove:
                    Move(FingerOf(report.Finger), report.Place);
                    break;
                case InputKind.PointerUp:
                    Release(FingerOf(report.Finger), report.Place);
                    break;
                case InputKind.Wheel:
                    Turn(FingerOf(Pointer.Mouse), report.Place);
                    break;
                // An earlier event of the same step may have changed the selection, so this is
                // judged anew for each key.
                case InputKind.KeyDown when Selected is null && Scene.Input.WasPressed(report.Key):
                    Press(report.Key);
                    break;
                case InputKind.FocusLost:
                    LetGoOfAll();
                    break;
            }
        }
        // Nodes can move or appear under a mouse that rests, so it hovers once a step even without
        // an event.
        if (hasMouse)
            Hover(FingerOf(Pointer.Mouse));
        // A selected node that is no longer active in the tree loses the keyboard here.
        if (Selected is { IsActiveInTree: true })
            Send(PointerKind.UpdateSelected, Selected, FingerOf(Pointer.Mouse));
        else
            Select(null);
    }

    private void Press(Key key)
    {
        // A key has no place on the screen, so the default stands in for one.
        if (!TakesClicks || ButtonOf(key) is not { Node: Panel panel } || !clicks.Admits(panel, default, key))
            return;
        clicks.Hear();
        Send(PointerKind.Click, panel, panel.MiddleOnScreen());
    }

    /// <summary>What fills the screen may be covered in its middle and free at a corner.</summary>
    private bool IsInReach(Panel panel)
    {
        var (right, top) = (Scene.System<SceneRenderer>().ScreenSize.X - 1, Scene.System<SceneRenderer>().ScreenSize.Y - 1);
        // The corners are probed one pixel inside the edges. One place where a click would reach
        // the panel is enough.
        return IsAt(panel.MiddleOnScreen()) || IsAt(new(1, 1)) || IsAt(new(right, 1)) || IsAt(new(1, top)) || IsAt(new(right, top));

        bool IsAt(Vector2 place) => ReferenceEquals(HandlerOf(Find(place)?.Node, PointerKind.Click), panel);
    }

    private static bool LiesOn(Panel small, Panel large) =>
        small.BoundsIn(large) is var bounds && large.Area.Contains(bounds.Min) && large.Area.Contains(bounds.Max);

    private void Press(PointerEvent finger, Vector2 place)
    {
        SetPlace(finger, place);
        // Brings Over up to date for the lookups below, and sends Enter before Down.
        Hover(finger);
        finger.PressPlace = place;
        (finger.IsDown, finger.IsDragging) = (true, false);
        var over = finger.Over;
        var selected = HandlerOf(over, PointerKind.Select);
        // A press on something that cannot be selected takes the keyboard from the node that has
        // it.
        if (!ReferenceEquals(selected, Selected))
            Select(selected);
        // A node that handles only Up is remembered as well; Send then finds nobody for Down but
        // delivers Up later.
        finger.Pressed = HandlerOf(over, PointerKind.Down) ?? HandlerOf(over, PointerKind.Up);
        var clicked = HandlerOf(over, PointerKind.Click);
        finger.ClickTarget = clicks.Admits(clicked, InUnits(place)) ? clicked : null;
        // Chosen by who handles Drag, so Grab reaches a node only if it handles Drag too. All
        // targets are set before Down goes out.
        finger.Dragged = HandlerOf(over, PointerKind.Drag);
        Send(PointerKind.Down, finger.Pressed, finger);
        Send(PointerKind.Grab, finger.Dragged, finger);
    }

    private void Move(PointerEvent finger, Vector2 place)
    {
        SetPlace(finger, place);
        // A mouse that is not pressed only has its place noted here; Read hovers with it at the
        // end of the step.
        if (!finger.IsDown)
            return;
        Hover(finger);
        if (!finger.Dragged.Exists())
            return;
        if (!finger.IsDragging)
        {
            // Measured straight from where the press began, not along the path. In a window 1440
            // high, 20 pixels count as 10 and start the drag. Without a node to drag this is not
            // reached, so such a press may wander off and back and still click.
            if (Vector2.Distance(InUnits(place), InUnits(finger.PressPlace)) < DragDistance)
                return;
            finger.IsDragging = true;
            finger.ClickTarget = null;
            // A button in a list that is dragged gets its Up now, and is forgotten so that the
            // release does not send it again. A node that is both pressed and dragged gets Up only
            // at the release.
            if (!ReferenceEquals(finger.Pressed, finger.Dragged))
            {
                Send(PointerKind.Up, finger.Pressed, finger);
                finger.Pressed = null;
            }
            Send(PointerKind.BeginDrag, finger.Dragged, finger);
        }
        // The first Drag follows BeginDrag at once. Moved holds only the latest step, so the way
        // covered before the drag began has to be taken from PressPlace.
        Send(PointerKind.Drag, finger.Dragged, finger);
    }

    private void Release(PointerEvent finger, Vector2 place)
    {
        // Focus may have been lost during the press, in which case LetGoOfAll has already ended
        // it.
        if (!finger.IsDown)
            return;
        // Brings a drag to its final place, and may even start one, before anything is let go.
        if (place != finger.Place)
            Move(finger, place);
        Hover(finger);
        var (clicked, dragged) = (finger.ClickTarget, finger.IsDragging ? finger.Dragged : null);
        finger.IsDown = false;
        clicks.Release(InUnits(place), finger.IsDragging);
        Send(PointerKind.Up, finger.Pressed, finger);
        // A click needs the pointer to be over the same handler as at the press. The start of a
        // drag has cleared the target, so one release gives a Click or a Drop, not both.
        if (TakesClicks && clicked.Exists() && ReferenceEquals(clicked, HandlerOf(finger.Over, PointerKind.Click)))
        {
            clicks.Hear();
            Send(PointerKind.Click, clicked, finger);
        }
        else if (dragged is not null)
            Send(PointerKind.Drop, HandlerOf(finger.Over, PointerKind.Drop), finger);
        // Comes after Drop, and Forget after both, so that the node that receives the drop can
        // still read Dragged.
        Send(PointerKind.EndDrag, dragged, finger);
        Forget(finger);
    }

    /// <summary>Pixels of a window 720 high.</summary>
    private Vector2 InUnits(Vector2 pixel) => pixel / Math.Max(0.5f, Scene.System<SceneRenderer>().ScreenSize.Y / Canvas.UsualSize.Y);

    /// <summary>Presses and drags end where they are, without a click.</summary>
    private void LetGoOfAll()
    {
        // Goes through a copy, because Forget takes fingers off the list.
        foreach (var finger in fingers.ToArray())
        {
            if (!finger.IsDown)
                continue;
            finger.IsDown = false;
            Send(PointerKind.Up, finger.Pressed, finger);
            Send(PointerKind.EndDrag, finger.IsDragging ? finger.Dragged : null, finger);
            Forget(finger);
        }
    }

    private void Forget(PointerEvent finger)
    {
        finger.Pressed = finger.ClickTarget = finger.Dragged = null;
        finger.IsDragging = false;
        // The mouse goes on hovering after a release, so it keeps its object and the node it
        // entered. A finger has left the screen: its node gets Exit, and the next touch starts
        // with a new object.
        if (finger.Finger == Pointer.Mouse)
            return;
        Send(PointerKind.Exit, finger.Entered, finger);
        fingers.Remove(finger);
    }

    private void Turn(PointerEvent mouse, Vector2 notches)
    {
        clicks.End();
        mouse.Wheel = notches;
        // The report's place holds notches here, so the target is sought at the mouse's last known
        // place.
        Hover(mouse);
        Send(PointerKind.Wheel, HandlerOf(mouse.Over, PointerKind.Wheel), mouse);
    }

    private void Hover(PointerEvent finger)
    {
        finger.Camera = Camera;
        finger.Over = Find(finger.Place)?.Node;
        // One node at a time counts as entered, and one that handles Enter goes before a nearer
        // one that handles only Exit. Passing between children of the same handler therefore sends
        // nothing.
        var entered = HandlerOf(finger.Over, PointerKind.Enter) ?? HandlerOf(finger.Over, PointerKind.Exit);
        if (ReferenceEquals(entered, finger.Entered))
            return;
        var left = finger.Entered;
        finger.Entered = entered;
        Send(PointerKind.Exit, left, finger);
        Send(PointerKind.Enter, entered, finger);
    }

    private void SetPlace(PointerEvent finger, Vector2 place)
    {
        hasMouse |= finger.Finger == Pointer.Mouse;
        // Has to be worked out before the old place is overwritten.
        finger.Moved = place - finger.Place;
        finger.Place = place;
    }

    private PointerEvent FingerOf(int number)
    {
        foreach (var known in fingers)
        {
            if (known.Finger == number)
                return known;
        }
        var finger = new PointerEvent(number) { Scene = Scene };
        fingers.Add(finger);
        return finger;
    }

    private static Node? HandlerOf(Node? over, PointerKind kind)
    {
        // Components that are not shown are passed over, so the search climbs on past a node whose
        // only handler is hidden.
        for (var node = over; node.Exists(); node = node.Parent)
        {
            foreach (var component in node.ComponentSpan)
            {
                if (component is IPointerHandler handler && component.IsShown && handler.Handles(kind))
                    return node;
            }
        }
        return null;
    }

    /// <summary>Tells all components of a node that handle the event; one may take itself off the node meanwhile.</summary>
    private static void Send(PointerKind kind, Node? target, PointerEvent news)
    {
        if (!target.Exists())
            return;
        var components = target.ComponentsAsLeft;
        for (var i = 0; i < components.Count; i++)
        {
            var component = components[i];
            if (component is not IPointerHandler handler || !component.IsShown || !handler.Handles(kind))
                continue;
            // One handler that fails is logged and does not keep the event from the others, nor
            // stop the reading of input.
            try
            {
                handler.Handle(kind, news);
            }
            catch (Exception error)
            {
                EngineLog.Exception(error);
            }
            // If a component took itself off, the next one has slipped into its place. Stepping
            // back makes the loop visit this index again instead of skipping it.
            if (i < components.Count && !ReferenceEquals(components[i], component))
                i--;
        }
    }
}
