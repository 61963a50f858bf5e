using SkiaSharp;
using Vexa.Engine;
using Vexa.Engine.Hosts;
using Vexa.Forge;
using Vexa.Tests;

namespace Vexa.Framework.Tests;

/// <summary>A running game without a window, in folders of its own, that a test steps by hand.</summary>
public abstract class GameFixture : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("vexa-").FullName;

    protected GameFixture()
    {
        Host = NewHost();
        EngineLog.Written += Take;
        GameRun.Begin(Host, "abcdefghijklmnopqrstuv");
    }

    protected HeadlessHost Host { get; private set; }

    protected Scene Scene => Host.Scene;

    /// <summary>What was written to the log above plain lines, without the logger's frame around it.</summary>
    protected List<string> Complaints { get; } = [];

    protected string DataFolder => FileSystem.PersistentDataPath;

    /// <summary>Baked files as a test writes them.</summary>
    protected string ContentFolder => Path.Combine(folder, "content");

    /// <summary>Packs the content, as the build does.</summary>
    protected void Pack() => BundleForge.Write(ContentFolder, GameRun.Host.PackagedFolder);

    protected void Write(string path, string text)
    {
        var file = Path.Combine(ContentFolder, path);
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        File.WriteAllText(file, text);
    }

    /// <summary>Takes files of the game itself, as the build has baked them.</summary>
    protected void CopyBaked(params ReadOnlySpan<string> beginnings)
    {
        var baked = Project.BakedFolder;
        foreach (var beginning in beginnings)
        {
            foreach (var file in Directory.GetFiles(Path.Combine(baked, Path.GetDirectoryName(beginning)!), "*", SearchOption.AllDirectories))
            {
                var path = Path.GetRelativePath(baked, file);
                if (!path.StartsWith(beginning, StringComparison.Ordinal))
                    continue;
                Directory.CreateDirectory(Path.GetDirectoryName(Path.Combine(ContentFolder, path))!);
                File.Copy(file, Path.Combine(ContentFolder, path));
            }
        }
    }

    /// <summary>An atlas with one white sprite, "white".</summary>
    protected void WriteAtlas(string path)
    {
        var name = Path.GetFileName(path) + ".png";
        Write(path + ".atlas", $$"""{"density":1,"pages":["{{name}}"],"sprites":[{"name":"white","page":0,"x":0,"y":0,"width":2,"height":2}]}""");
        using var bitmap = new SKBitmap(2, 2);
        bitmap.Erase(SKColors.White);
        File.WriteAllBytes(Path.Combine(ContentFolder, path + ".png"), bitmap.Encode(SKEncodedImageFormat.Png, 100).ToArray());
    }

    public virtual void Dispose()
    {
        GameRun.End();
        Host.Dispose();
        EngineLog.Written -= Take;
        Directory.Delete(folder, recursive: true);
        GC.SuppressFinalize(this);
    }

    /// <summary>Ends the game and starts it again, with the same player.</summary>
    protected void Restart(string language = "en")
    {
        GameRun.End();
        Host.Dispose();
        Host = NewHost(language);
        GameRun.Begin(Host, "abcdefghijklmnopqrstuv");
    }

    protected void Steps(int count, double realSeconds = Clocks.StepSeconds)
    {
        for (; count > 0; count--)
            Scene.Step(realSeconds);
    }

    /// <summary>Steps until something is so that other threads have a part in.</summary>
    protected void Until(Func<bool> isSo)
    {
        for (var start = Environment.TickCount64; !isSo(); Thread.Sleep(1))
        {
            Assert.True(Environment.TickCount64 - start < 60_000, "That took too long. " + string.Join('\n', Complaints));
            Steps(1);
        }
    }

    /// <summary>One step in which that much game time passes.</summary>
    protected void Frame(double seconds)
    {
        Scene.Clocks.Engine.Scale = seconds / Clocks.StepSeconds;
        Scene.Step(seconds);
        Scene.Clocks.Engine.Scale = 1;
    }

    private HeadlessHost NewHost(string language = "en") => new(new HostSettings
    {
        Language = language,
        WritableFolder = Path.Combine(folder, "data"),
        PackagedFolder = Path.Combine(folder, "packaged"),
        Version = "1.2.0",
    });

    private void Take(LogKind kind, string text, string stack)
    {
        if (kind == LogKind.Log)
            return;
        var (start, end) = (text.IndexOf('>'), text.IndexOf("</color>", StringComparison.Ordinal));
        Complaints.Add(text.StartsWith("[TLogger]", StringComparison.Ordinal) && end > start ? text[(start + 1)..end] : text);
    }
}
