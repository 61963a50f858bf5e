using System.Globalization;
using Vexa.Engine;
using Vexa.Framework;

namespace CManager;

/// <summary>The log lines of the older framework; workers may write too. If somebody wishes, it keeps a file of all that is logged.</summary>
public sealed class OutLogManager : Singleton<OutLogManager>
{
    private const string Prefix = "OutLog: ";

    private readonly FileWriter file = new();

    /// <summary>Whether the manager begins a file when it starts.</summary>
    public bool mEnableLog { get; set; }

    /// <summary>The file of this run; empty without one.</summary>
    public string OutPath { get; private set; } = "";

    public override void InitManager()
    {
        base.InitManager();
        if (mEnableLog)
            ReSetOutLog();
    }

    public override void RecoverManager()
    {
        base.RecoverManager();
        EngineLog.Written -= HandleLog;
        file.Shutdown();
    }

    /// <summary>Goes on in a new file.</summary>
    public void ReSetOutLog()
    {
        EngineLog.Written -= HandleLog;
        file.Shutdown();
        OutPath = $"{FileSystem.PersistentDataPath}/outLog{DateTime.Now.ToString("yyyyMMddHHmmssfff", CultureInfo.InvariantCulture)}.txt";
        EngineLog.Log("开启OutLog mOutPath:" + OutPath);
        if (!file.OpenFile(OutPath))
            return;
        EngineLog.Written += HandleLog;
        AutoResetHandler.AddAction(RecoverManager);
    }

    public void Log(string? message, string? context = null) => EngineLog.Log(Prefix + message + context);

    public void Log(object? message) => EngineLog.Log(Prefix + message);

    public void LogError(string? message, object? context = null) => EngineLog.Error(Prefix + message + context);

    public void LogError(object? message) => EngineLog.Error(Prefix + message);

    public void LogWarning(string? message, object? context = null) => EngineLog.Warning(Prefix + message + context);

    public void LogException(string? message, object? context = null) => EngineLog.Log(Prefix + message + context);

    public void LogCustom(string? message, object? context = null) => EngineLog.Log(Prefix + message + context);

    /// <summary>Keeps a line, with where it came from if something went wrong.</summary>
    private void HandleLog(LogKind type, string logString, string stackTrace)
    {
        if (IsActivity)
            file.Write(type is LogKind.Error or LogKind.Exception ? logString + Environment.NewLine + stackTrace : logString);
    }
}
