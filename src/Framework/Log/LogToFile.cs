/*
 * Gives each run its own log file and clears out old day folders when it starts. Init must come
 * before Write, because FileWriter drops entries while it has no open file, and DeInit closes the
 * file at the end. Failures on disk are reported through TLogger instead of being thrown, so the
 * game starts even without a log.
 */
using System.Globalization;

namespace Vexa.Framework;

/// <summary>The log file of this run, in a folder for its day; older folders go.</summary>
public sealed class LogToFile
{
    /// <summary>
    /// Today counts as one of them, so 3 gives the day offsets 0, 1 and 2.
    /// </summary>
    private const int MaxLogDays = 3;

    private readonly FileWriter _fileWriter = new();
    private readonly string mLogRootPath = FileSystem.FixPath(Path.Combine(FileSystem.PersistentDataPath, "Log"));

    /// <summary>
    /// The name without its folder, empty until Init. It is set before the file is opened, so a
    /// name here does not prove that the file exists.
    /// </summary>
    public string CurrentLogName { get; private set; } = "";

    public void Init()
    {
        // One moment serves for cleaning, folder and file name, so they agree even around
        // midnight. A run that lasts into the next day stays in the file it began.
        var now = DateTime.Now;
        RemoveOldLogs(now);
        var folder = GetLogPath(now);
        CurrentLogName = $"Log_{now.ToString("yyyy_MM_dd-HH_mm_ss", CultureInfo.InvariantCulture)}.log";
        try
        {
            Directory.CreateDirectory(folder);
            _fileWriter.OpenFile($"{folder}/{CurrentLogName}");
        }
        catch (Exception error)
        {
            TLogger.LogException(error.ToString());
        }
    }

    public void DeInit()
    {
        _fileWriter.Flush();
        _fileWriter.Shutdown();
    }

    public void Write(string msg) => _fileWriter.Write(msg);

    /// <summary>The folder of a day.</summary>
    public string GetLogPath(DateTime dt) => $"{mLogRootPath}/{dt.ToString("yyyy_MM_dd", CultureInfo.InvariantCulture)}";

    /// <summary>Keeps the folders of today and the two days before.</summary>
    public void RemoveOldLogs(DateTime now)
    {
        if (!Directory.Exists(mLogRootPath))
            return;
        // Folders are compared as whole paths, so both sides go through FixPath. Any other folder
        // under the root is deleted, whatever its name; loose files are not looked at.
        var kept = Enumerable.Range(0, MaxLogDays).Select(days => GetLogPath(now.AddDays(-days))).ToHashSet();
        try
        {
            foreach (var folder in Directory.GetDirectories(mLogRootPath))
            {
                if (!kept.Contains(FileSystem.FixPath(folder)))
                    Delete(folder);
            }
        }
        catch (Exception error)
        {
            TLogger.LogException(error.ToString());
        }
    }

    private static void Delete(string folder)
    {
        // Caught for each folder, so that one that can't be deleted does not keep the rest from
        // going.
        try
        {
            Directory.Delete(folder, recursive: true);
        }
        catch (Exception error)
        {
            TLogger.LogException(error.ToString());
        }
    }
}
