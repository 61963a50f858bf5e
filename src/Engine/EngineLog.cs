namespace Vexa.Engine;

/// <summary>What kind of line the engine wrote.</summary>
public enum LogKind { Error, Assert, Warning, Log, Exception }

/// <summary>The stream of lines that engine and game write, from any thread.</summary>
public static class EngineLog
{
    private static readonly Lock Gate = new();

    /// <summary>Hears every line: its kind, its text and the stack it came from (empty for plain lines).</summary>
    public static event Action<LogKind, string, string>? Written;

    /// <summary>Also writes warnings and errors to the console while others listen; without listeners it always does.</summary>
    public static bool EchoesToConsole { get; set; }

    public static void Log(string text) => Write(LogKind.Log, text, "");

    public static void Warning(string text) => Write(LogKind.Warning, text, Environment.StackTrace);

    public static void Error(string text) => Write(LogKind.Error, text, Environment.StackTrace);

    public static void Exception(Exception error) =>
        Write(LogKind.Exception, $"{error.GetType().Name}: {error.Message}", error.ToString());

    private static void Write(LogKind kind, string text, string stack)
    {
        lock (Gate)
        {
            Written?.Invoke(kind, text, stack);
            if (kind != LogKind.Log && (EchoesToConsole || Written is null))
                Console.Error.WriteLine($"{kind}: {text}{(kind == LogKind.Exception ? "\n" + stack : "")}");
        }
    }
}
