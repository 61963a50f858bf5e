using System.Diagnostics;
using System.Runtime.InteropServices;

namespace Vexa.Studio;

/// <summary>What a thread has used of the processor, whoever else is busy on the machine. Elsewhere than on Linux it is the time of day.</summary>
internal static partial class ThreadClock
{
    private const int Own = 3;

    /// <summary>In milliseconds.</summary>
    public static double Now
    {
        get
        {
            if (!OperatingSystem.IsLinux())
                return Stopwatch.GetTimestamp() * 1000.0 / Stopwatch.Frequency;
            _ = Read(Own, out var time);
            return time.Seconds * 1000.0 + time.Nanoseconds / 1e6;
        }
    }

    [LibraryImport("libc", EntryPoint = "clock_gettime")]
    private static partial int Read(int clock, out Time time);

    private readonly record struct Time(long Seconds, long Nanoseconds);
}
