namespace Vexa.Engine;

/// <summary>Writes files so that a killed program leaves either the old or the new one whole.</summary>
public static class SafeFile
{
    /// <summary>What the name of a file ends with that somebody is writing, or was killed over.</summary>
    public const string Unfinished = ".new";

    public static void WriteText(string path, string text) => Write(path, temporary => File.WriteAllText(temporary, text));

    /// <summary>For long texts that nobody needs whole in memory.</summary>
    public static void WriteText(string path, Action<TextWriter> write) => Write(path, temporary =>
    {
        using var writer = File.CreateText(temporary);
        write(writer);
    });

    public static void WriteBytes(string path, byte[] bytes) => Write(path, temporary => File.WriteAllBytes(temporary, bytes));

    private static void Write(string path, Action<string> write)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        var temporary = path + Unfinished;
        write(temporary);
        using (var written = new FileStream(temporary, FileMode.Open, FileAccess.ReadWrite))
            written.Flush(flushToDisk: true);
        File.Move(temporary, path, overwrite: true);
    }
}
