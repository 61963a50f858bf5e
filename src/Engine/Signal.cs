namespace Vexa.Engine;

/// <summary>Calls its listeners in the order of adding, from the list as it stood when the call began.</summary>
public sealed class Signal : SignalBase<Action>
{
    /// <summary>Calls all; one that fails is logged and the rest are still called.</summary>
    public void Raise()
    {
        foreach (var listener in Listeners)
            listener.Raise();
    }
}

/// <summary>The same with something to tell.</summary>
public sealed class Signal<T> : SignalBase<Action<T>>
{
    public void Raise(T news)
    {
        foreach (var listener in Listeners)
            listener.Raise(news);
    }
}

/// <summary>The listeners of a signal.</summary>
public abstract class SignalBase<TListener> where TListener : Delegate
{
    private protected SignalBase() { }

    /// <summary>Never changed in place, so that a call under way keeps its list.</summary>
    private protected TListener[] Listeners { get; private set; } = [];

    public bool IsHeard => Listeners.Length > 0;

    public void Add(TListener listener) => Listeners = [.. Listeners, listener];

    public void Remove(TListener listener)
    {
        var index = Array.IndexOf(Listeners, listener);
        if (index >= 0)
            Listeners = [.. Listeners[..index], .. Listeners[(index + 1)..]];
    }

    public void Clear() => Listeners = [];
}
