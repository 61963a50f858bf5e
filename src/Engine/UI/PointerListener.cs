namespace Vexa.Engine.UI;

/// <summary>Lets code hear what pointers do to a node, one kind of event at a time.</summary>
public sealed class PointerListener : Component, IPointerHandler
{
    private readonly Dictionary<PointerKind, Signal<PointerEvent>> signals = [];

    /// <summary>The signal of one kind of event; only kinds with listeners are handled here.</summary>
    public Signal<PointerEvent> Hear(PointerKind kind)
    {
        if (!signals.TryGetValue(kind, out var signal))
            signals.Add(kind, signal = new Signal<PointerEvent>());
        return signal;
    }

    bool IPointerHandler.Handles(PointerKind kind) => signals.TryGetValue(kind, out var signal) && signal.IsHeard;

    void IPointerHandler.Handle(PointerKind kind, PointerEvent news) => signals[kind].Raise(news);
}
