using System.Diagnostics;

namespace Vexa.Studio;

/// <summary>Keeps the whole process on one core for as long as it lives, where the system allows that.</summary>
internal sealed class OneCore : IDisposable
{
    private readonly nint before = Cores;

    public OneCore() => Cores = (nint)1 << Thread.GetCurrentProcessorId();

    private static nint Cores
    {
        get
        {
            using var process = Process.GetCurrentProcess();
            return OperatingSystem.IsLinux() || OperatingSystem.IsWindows() ? process.ProcessorAffinity : 0;
        }
        set
        {
            using var process = Process.GetCurrentProcess();
            if (OperatingSystem.IsLinux() || OperatingSystem.IsWindows())
                process.ProcessorAffinity = value;
        }
    }

    public void Dispose() => Cores = before;
}
