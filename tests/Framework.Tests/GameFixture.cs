using Vexa.Engine;

[assembly: Xunit.v3.Parallelization(Mode = Xunit.Sdk.ParallelMode.None)]

namespace Vexa.Framework.Tests;

/// <summary>A running game without a window, in folders of its own, that a test steps by hand.</summary>
public abstract class GameFixture : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("vexa-").FullName;

    protected GameFixture()
    {
        Scene = new Scene();
        Scene.Answers.WaitsForWorkers = true;
        EngineLog.Written += Take;
        GameRun.Begin(Scene, new GameFacts
        {
            DataFolder = Path.Combine(folder, "data"),
            PackagedFolder = Path.Combine(folder, "packaged"),
            Version = "1.2.0",
            EnvelopeKey = "abcdefghijklmnopqrstuv",
        });
    }

    protected Scene Scene { get; }

    /// <summary>What was written to the log above plain lines, without the logger's frame around it.</summary>
    protected List<string> Complaints { get; } = [];

    protected string DataFolder => FileSystem.PersistentDataPath;

    public virtual void Dispose()
    {
        GameRun.End();
        EngineLog.Written -= Take;
        Directory.Delete(folder, recursive: true);
        GC.SuppressFinalize(this);
    }

    protected void Steps(int count, double realSeconds = Clocks.StepSeconds)
    {
        for (; count > 0; count--)
            Scene.Step(realSeconds);
    }

    /// <summary>One step in which that much game time passes.</summary>
    protected void Frame(double seconds)
    {
        Scene.Clocks.Engine.Scale = seconds / Clocks.StepSeconds;
        Scene.Step(seconds);
        Scene.Clocks.Engine.Scale = 1;
    }

    private void Take(LogKind kind, string text, string stack)
    {
        if (kind == LogKind.Log)
            return;
        var (start, end) = (text.IndexOf('>'), text.IndexOf("</color>", StringComparison.Ordinal));
        Complaints.Add(text.StartsWith("[TLogger]", StringComparison.Ordinal) && end > start ? text[(start + 1)..end] : text);
    }
}
