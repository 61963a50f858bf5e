/*
 * Builds the index of all packs in memory as binary data and replaces the file only when the bytes
 * differ. An unchanged index so keeps its write time, by which the checksum list decides whether
 * an old sum still holds.
 */
using Vexa.Engine;

namespace Vexa.Forge;

/// <summary>Writes which pack holds which asset, and which packs need each other.</summary>
public static class BundleIndex
{
    public static void Write(string path, IReadOnlyList<Pack> packs)
    {
        using var stream = new MemoryStream();
        using var writer = new BinaryWriter(stream);
        writer.Write(0u);
        writer.Write(packs.Count);
        writer.Write(0u);
        foreach (var pack in packs)
        {
            writer.Write(pack.Name);
            WriteList(writer, [.. pack.Files.Select(static file => file.Path)]);
            WriteList(writer, pack.Needs);
        }
        var bytes = stream.ToArray();
        if (!File.Exists(path) || !File.ReadAllBytes(path).AsSpan().SequenceEqual(bytes))
            SafeFile.WriteBytes(path, bytes);
    }

    /// <summary>
    /// The count goes first, so that a reader knows how many strings follow.
    /// </summary>
    private static void WriteList(BinaryWriter writer, IReadOnlyList<string> texts)
    {
        writer.Write(texts.Count);
        foreach (var text in texts)
            writer.Write(text);
    }
}
