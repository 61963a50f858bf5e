using System.Diagnostics;

namespace Vexa.Tests;

/// <summary>The back end in a process of its own, which can be killed.</summary>
internal sealed class ServerProcess : IDisposable
{
    public const string Key = "0123456789abcdefghijkl";

    private readonly Process process;

    public ServerProcess(string folder, int port = 0)
    {
        var program = Path.Combine(AppContext.BaseDirectory, "Vexa.Server.dll");
        var start = new ProcessStartInfo("dotnet", [program, "--data", folder, "--port", port.ToString()]) { RedirectStandardOutput = true };
        start.Environment["VEXA_ENVELOPE_KEY"] = Key;
        // Killed, it would leave its debugging pipes among the temporary files.
        start.Environment["DOTNET_EnableDiagnostics"] = "0";
        process = Process.Start(start)!;
        Address = process.StandardOutput.ReadLine()!.Split(' ')[^1];
    }

    public string Address { get; }

    public void Kill()
    {
        process.Kill();
        process.WaitForExit();
    }

    public void Dispose()
    {
        if (!process.HasExited)
            Kill();
        process.Dispose();
    }
}
