using System.Diagnostics;

namespace Vexa.Framework;

/// <summary>A stopwatch that tells whole milliseconds, in seconds.</summary>
public sealed class GameTickWatcher
{
    private long m_startTick = Stopwatch.GetTimestamp();

    public void Refresh() => m_startTick = Stopwatch.GetTimestamp();

    /// <summary>Seconds since the start; the watch runs on.</summary>
    public float ElapseTime(bool showLog = false)
    {
        var elapsed = (long)Stopwatch.GetElapsedTime(m_startTick).TotalMilliseconds / 1000f;
        if (showLog)
            Log.Debug("GameTickWatcher ElapseTime :{0} s", elapsed);
        return elapsed;
    }

    public void LogUsedTime() => TLogger.LogException("Used Time: {0}", ElapseTime());
}
