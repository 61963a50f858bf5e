namespace Vexa.Engine.Tests;

/// <summary>Collects what the engine complains about on this thread, so that a test can demand silence or a certain line.</summary>
public sealed class LogGuard : IDisposable
{
    private readonly int thread = Environment.CurrentManagedThreadId;

    public LogGuard() => EngineLog.Written += Take;

    public List<string> Lines { get; } = [];

    public void Dispose() => EngineLog.Written -= Take;

    private void Take(LogKind kind, string text, string stack)
    {
        if (kind != LogKind.Log && Environment.CurrentManagedThreadId == thread)
            Lines.Add($"{kind}: {text}");
    }
}
