/*
 * Formats the game's own messages and sends them to the engine's log, and copies other engine
 * lines to a file. The static methods go through Instance to Log, which filters by level, builds
 * the line in a shared buffer and picks the engine call that fits. In the other direction, Init
 * subscribes OnLogMessageReceivedThreaded to the engine's log while the game runs, and that
 * handler writes to LogToFile. Release undoes the subscription and closes the file.
 */
using System.Diagnostics;
using System.Globalization;
using System.Text;
using Vexa.Engine;
using Vexa.Engine.Drawing;

namespace Vexa.Framework;

/// <summary>Writes tagged lines to the engine's log, and keeps a file of what the engine itself reports.</summary>
public sealed class TLogger : VexaSingleton<TLogger>
{
    private const string Tag = "[TLogger]";
    private const string TimeFormat = "yyyy-MM-dd HH:mm:ss fff";

    /// <summary>
    /// Each level has its plain tag, its tag under system colours, its system colour and its custom
    /// colour. Successd alone has two different tags: under system colours it reads INFO and the
    /// green tells it apart, otherwise it reads SUCCESSED.
    /// </summary>
    private static readonly Dictionary<LogLevel, Form> Forms = new()
    {
        [LogLevel.INFO] = new("INFO", "INFO", "gray", "#000000"),
        [LogLevel.Successd] = new("SUCCESSED", "INFO", "#00FF18", "#00FF18"),
        [LogLevel.ASSERT] = new("ASSERT", "ASSERT", "green", "#FF00BD"),
        [LogLevel.WARNING] = new("WARNING", "WARNING", "yellow", "#FF9400"),
        [LogLevel.ERROR] = new("ERROR", "ERROR", "red", "#FF0000"),
        [LogLevel.EXCEPTION] = new("EXCEPTION", "EXCEPTION", "red", "#FF00BD"),
    };

    /// <summary>
    /// Reused for each line to spare allocations, so its content lasts only until the next
    /// GetFormatedString. Log guards it with the lock below.
    /// </summary>
    private readonly StringBuilder _stringBuilder = new();
    private readonly Lock writing = new();
    private LogToFile? _logToFile;
    private LogLevel _filterLevel = LogLevel.INFO;
    private OutputType _outputType = OutputType.EDITOR;

    /// <summary>
    /// The order of the numbers matters, since Log compares them: a filter of WARNING drops INFO,
    /// Successd and ASSERT, and callers are listed from WARNING upwards.
    /// </summary>
    public enum LogLevel { INFO = 0, Successd = 1, ASSERT = 2, WARNING = 3, ERROR = 4, EXCEPTION = 5 }

    [Flags]
    public enum OutputType { NONE = 0, EDITOR = 1, GUI = 2, FILE = 4 }

    /// <summary>
    /// Takes precedence over UseSystemColor; with both false the message has no colour markup.
    /// </summary>
    public bool UseCustomColor { get; set; }

    public bool UseSystemColor { get; set; } = true;

    /// <summary>
    /// A call with a single string binds to this overload and not to the one with params, so braces
    /// in the text are printed as they stand and never read as a format.
    /// </summary>
    public static void LogInfo(string logStr) => Instance.Log(LogLevel.INFO, logStr);
    public static void LogInfo(string format, params object?[] args) => Instance.Log(LogLevel.INFO, Text(format, args));
    public static void LogInfo(string logStr, Colour color) => Instance.Log(LogLevel.INFO, logStr, color);
    public static void LogInfoSuccessd(string logStr) => Instance.Log(LogLevel.Successd, logStr);
    public static void LogInfoSuccessd(string format, params object?[] args) => Instance.Log(LogLevel.Successd, Text(format, args));
    public static void LogWarning(string logStr) => Instance.Log(LogLevel.WARNING, logStr);
    public static void LogWarning(string format, params object?[] args) => Instance.Log(LogLevel.WARNING, Text(format, args));
    public static void LogError(string logStr) => Instance.Log(LogLevel.ERROR, logStr);
    public static void LogError(string format, params object?[] args) => Instance.Log(LogLevel.ERROR, Text(format, args));
    public static void LogException(string logStr) => Instance.Log(LogLevel.EXCEPTION, logStr);
    public static void LogException(string format, params object?[] args) => Instance.Log(LogLevel.EXCEPTION, Text(format, args));

    public static void LogAssert(bool condition, string logStr)
    {
        if (!condition)
            Instance.Log(LogLevel.ASSERT, string.IsNullOrEmpty(logStr) ? "Assert Failed" : logStr);
    }

    /// <summary>
    /// The text is formatted only when the condition fails, but the arguments are evaluated by the
    /// caller either way.
    /// </summary>
    public static void LogAssert(bool condition, string format, params object?[] args)
    {
        if (!condition)
            Instance.Log(LogLevel.ASSERT, Text(format, args));
    }

    public static void SetFilterLevel(LogLevel filterLevel) => Instance._filterLevel = filterLevel;

    /// <summary>
    /// NONE silences both Log overloads. Engine lines are still copied to the file, since that path
    /// does not look at this setting.
    /// </summary>
    public void ChangeOutputChannel(OutputType type) => _outputType = type;

    public void Log(LogLevel type, string logString)
    {
        if (_outputType == OutputType.NONE || type < _filterLevel)
            return;
        string line;
        // The lock covers the work on the shared buffer up to its copy into a string. The engine
        // is called after it is released, so listeners to the engine's log don't run while other
        // threads wait for the buffer.
        lock (writing)
        {
            var text = GetFormatedString(type, logString, UseSystemColor);
            if (type >= LogLevel.WARNING)
                AppendCallers(text);
            line = text.ToString();
        }
        switch (type)
        {
            // The remaining levels, INFO, Successd and ASSERT, reach the engine as ordinary lines;
            // their tag alone tells them apart there.
            case LogLevel.WARNING:
                EngineLog.Warning(line);
                break;
            case LogLevel.ERROR or LogLevel.EXCEPTION:
                EngineLog.Error(line);
                break;
            default:
                EngineLog.Log(line);
                break;
        }
    }

    /// <summary>
    /// Writes an ordinary engine line whatever the level, without tag, time or callers. The level
    /// serves only for the filter.
    /// </summary>
    public void Log(LogLevel type, string logString, Colour color)
    {
        if (_outputType != OutputType.NONE && type >= _filterLevel)
            EngineLog.Log(AddColor(logString, color));
    }

    /// <summary>The text with markup that shows it in that colour.</summary>
    public static string AddColor(object msg, Colour color) => $"<color={color with { A = 255 }}>{msg}</color>";

    /// <summary>The line for a level, in the shared buffer, so that the caller can add to it.</summary>
    public StringBuilder GetFormatedString(LogLevel logLevel, string logString, bool bColor)
    {
        _stringBuilder.Clear();
        // A level without a form yields an empty buffer, not an exception.
        if (!Forms.TryGetValue(logLevel, out var form))
            return _stringBuilder;
        // Custom colours switch the system ones off here, so at most one pair of colour marks is
        // added. With the default settings, a WARNING "Low" becomes "[TLogger][WARNING][time] -
        // <color=yellow>Low</color>".
        bColor &= !UseCustomColor;
        _stringBuilder.Append(Tag).Append('[').Append(bColor ? form.ColouredTag : form.Tag).Append("][").Append(Now()).Append("] - ");
        if (!bColor && !UseCustomColor)
            return _stringBuilder.Append(logString);
        var colour = bColor ? form.SystemColour : form.CustomColour;
        return _stringBuilder.Append("<color=").Append(colour).Append('>').Append(logString).Append("</color>");
    }

    /// <summary>Copies a line of the engine's log to the file; called on whichever thread wrote it.</summary>
    public void OnLogMessageReceivedThreaded(LogKind type, string condition, string stackTrace)
    {
        // Lines from the main Log overload come back here through the engine and are left out.
        // This also keeps a file error that is reported through TLogger from being sent to the
        // same file again. It works only as long as GetFormatedString puts the tag first.
        if (condition.StartsWith(Tag, StringComparison.Ordinal))
            return;
        // Only warnings, errors and exceptions bring their stack along, which keeps ordinary
        // entries short.
        var stack = type is LogKind.Error or LogKind.Warning or LogKind.Exception ? stackTrace + Environment.NewLine : "";
        _logToFile?.Write($"[System][{type}][{Now()}] {condition}{stack}");
    }

    public override void Release()
    {
        // Unsubscribes first, so that no new lines are directed to a file that is being closed. A
        // call already under way on another thread does no harm: FileWriter drops what comes after
        // its shutdown.
        EngineLog.Written -= OnLogMessageReceivedThreaded;
        _logToFile?.DeInit();
        _logToFile = null;
        base.Release();
    }

    protected override void Init()
    {
        _outputType = OutputType.EDITOR;
        // Outside a running game there is no file and no subscription, and _logToFile stays null;
        // the other methods allow for that.
        if (!GameRun.IsRunning)
            return;
        _logToFile = new LogToFile();
        // The file is opened before the subscription, so that the first line to arrive already has
        // somewhere to go.
        _logToFile.Init();
        EngineLog.Written += OnLogMessageReceivedThreaded;
    }

    private static string Now() => DateTime.Now.ToString(TimeFormat, CultureInfo.InvariantCulture);

    /// <summary>A wrong format costs the line its looks, and whoever writes it nothing.</summary>
    private static string Text(string format, object?[] args)
    {
        // The format "{0} of {1}" with the single argument 3 can't be filled, so the line becomes
        // "{0} of {1} (3)" and both parts can still be read.
        try
        {
            return string.Format(CultureInfo.InvariantCulture, format, args);
        }
        catch (FormatException)
        {
            return $"{format} ({string.Join(", ", args)})";
        }
    }

    private static void AppendCallers(StringBuilder text)
    {
        // The 1 leaves out the frame of this method itself. Walking the stack is slow, which is
        // why Log asks for it only from WARNING upwards.
        foreach (var frame in new StackTrace(1).GetFrames())
        {
            if (frame.GetMethod() is { } method)
                text.Append('[').Append(method.DeclaringType?.FullName).Append("::").Append(method.Name).AppendLine();
        }
    }

    private sealed record Form(string Tag, string ColouredTag, string SystemColour, string CustomColour);
}
