using Vexa.Engine;

namespace CManager;

/// <summary>The log lines of the older framework; workers may write too.</summary>
public sealed class OutLogManager : Singleton<OutLogManager>
{
    private const string Prefix = "OutLog: ";

    public void Log(string? message, string? context = null) => EngineLog.Log(Prefix + message + context);
    public void Log(object? message) => EngineLog.Log(Prefix + message);
    public void LogError(string? message, object? context = null) => EngineLog.Error(Prefix + message + context);
    public void LogError(object? message) => EngineLog.Error(Prefix + message);
    public void LogWarning(string? message, object? context = null) => EngineLog.Warning(Prefix + message + context);
    public void LogException(string? message, object? context = null) => EngineLog.Log(Prefix + message + context);
    public void LogCustom(string? message, object? context = null) => EngineLog.Log(Prefix + message + context);
}
