/*
 * Passes pointer events on a node to callbacks that other code assigns. Get finds or adds the
 * component, Handles says which kinds it takes, and Handle calls the matching callback. Click,
 * Select and UpdateSelected pass only the node; the remaining kinds go through Find and pass the
 * event data too.
 */
using Vexa.Engine.UI;

namespace Vexa.Game.UI;

/// <summary>Turns what fingers do to a node into plain callbacks.</summary>
public sealed class EventTriggerListener : Component, IPointerHandler
{
    public delegate void VoidDelegate(Node go);

    public delegate void EventDelegate(Node go, PointerEvent eventData);

    public VoidDelegate? OnClick { get; set; }
    public EventDelegate? OnDown { get; set; }
    public EventDelegate? OnExit { get; set; }
    public EventDelegate? OnUp { get; set; }
    public VoidDelegate? OnSelectEvent { get; set; }
    public VoidDelegate? OnUpdateSelect { get; set; }
    public EventDelegate? OnDragBegin { get; set; }
    public EventDelegate? OnDragEvent { get; set; }
    public EventDelegate? OnDragEnd { get; set; }
    public EventDelegate? OnEnter { get; set; }
    public EventDelegate? OnDropEvent { get; set; }

    /// <summary>The listener of a node, added when missing.</summary>
    public static EventTriggerListener? Get(Node? go)
    {
        // A missing node gives a warning and null, so callers must check the result before
        // assigning callbacks.
        if (go.Exists())
            return go.GetOrAdd<EventTriggerListener>();
        Log.Warning("EventTriggerListener.Get: the node is missing.");
        return null;
    }

    /// <summary>
    /// The three named kinds are accepted even with no callback set; the others only while Find
    /// returns one, so assigning or clearing a callback takes effect at once.
    /// </summary>
    public bool Handles(PointerKind kind) => kind is PointerKind.Click or PointerKind.Select or PointerKind.UpdateSelected || Find(kind) is not null;

    /// <summary>A tap with several fingers is no click.</summary>
    public void Handle(PointerKind kind, PointerEvent news)
    {
        switch (kind)
        {
            // With two pointers still down the guard fails and the click falls to the default
            // branch, where Find returns null and nothing is called. Zero or one pointer down lets
            // it through.
            case PointerKind.Click when Scene.Input.Pointers.Count(static pointer => pointer.IsDown) <= 1:
                OnClick?.Invoke(Node);
                break;
            case PointerKind.Select:
                OnSelectEvent?.Invoke(Node);
                break;
            case PointerKind.UpdateSelected:
                OnUpdateSelect?.Invoke(Node);
                break;
            default:
                Find(kind)?.Invoke(Node, news);
                break;
        }
    }

    private EventDelegate? Find(PointerKind kind) => kind switch
    {
        PointerKind.Down => OnDown,
        PointerKind.Up => OnUp,
        PointerKind.Enter => OnEnter,
        PointerKind.Exit => OnExit,
        PointerKind.BeginDrag => OnDragBegin,
        PointerKind.Drag => OnDragEvent,
        PointerKind.EndDrag => OnDragEnd,
        PointerKind.Drop => OnDropEvent,
        _ => null,
    };
}
