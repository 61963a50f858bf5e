namespace Vexa.Engine;

/// <summary>Raises plain events as a <see cref="Signal"/> does: a listener that fails is logged, and the rest are still called.</summary>
public static class EventExtensions
{
    public static void Raise(this Action? listeners)
    {
        foreach (var listener in Delegate.EnumerateInvocationList(listeners))
        {
            try
            {
                listener();
            }
            catch (Exception error)
            {
                EngineLog.Exception(error);
            }
        }
    }

    public static void Raise<T>(this Action<T>? listeners, T news)
    {
        foreach (var listener in Delegate.EnumerateInvocationList(listeners))
        {
            try
            {
                listener(news);
            }
            catch (Exception error)
            {
                EngineLog.Exception(error);
            }
        }
    }
}
