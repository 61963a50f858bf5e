namespace Vexa.Engine;

/// <summary>What kind of line the engine wrote.</summary>
public enum LogKind { Error, Assert, Warning, Log, Exception }

/// <summary>The stream of lines that engine and game write, from any thread.</summary>
public static class EngineLog
{
    private static readonly Lock Gate = new();

    /// <summary>Hears every line: its kind, its text and the stack it came from (empty for plain lines).</summary>
    public static event Action<LogKind, string, string>? Written;

    public static void Log(string text) => Write(LogKind.Log, text, "");

    public static void Warning(string text) => Write(LogKind.Warning, text, Environment.StackTrace);

    public static void Error(string text) => Write(LogKind.Error, text, Environment.StackTrace);

    public static void Exception(Exception error) =>
        Write(LogKind.Exception, $"{error.GetType().Name}: {error.Message}", error.ToString());

    private static void Write(LogKind kind, string text, string stack)
    {
        lock (Gate)
        {
            if (Written is { } listeners)
                listeners(kind, text, stack);
            else if (kind != LogKind.Log)
                Console.Error.WriteLine($"{kind}: {text}{(kind == LogKind.Exception ? "\n" + stack : "")}");
        }
    }
}
