/*
 * Lists every file directly in AssetBundles with its MD5 and size, then writes a version file that
 * holds the MD5 of the list's own text. Sums from the previous list are used again where size and
 * time allow. It reads what lies on the disk, so packs and index must be written before it runs.
 */
using System.Text;
using System.Text.Json;
using Vexa.Framework;

namespace Vexa.Forge;

/// <summary>Writes the checksums of all packs and the version that they make together.</summary>
public static class ResourceList
{
    /// <summary>The version that was installed with the game, never updated.</summary>
    private const int FirstVersion = 1;

    /// <summary>
    /// The property names are the JSON keys, both in writing and in reading back, so renaming one
    /// changes the format.
    /// </summary>
    private sealed record Entry(string fileName, string md5, long fileSize);

    public static void Write(string root)
    {
        var list = Path.Combine(root, FileSystem.Md5List);
        var known = Read(list);
        // Without a list no file is older than this time, so all are hashed.
        var listed = File.Exists(list) ? File.GetLastWriteTimeUtc(list) : DateTime.MinValue;
        var files = Directory.GetFiles(Path.Combine(root, "AssetBundles")).Order(StringComparer.Ordinal).ToArray();
        var entries = new Entry[files.Length];
        // Each turn fills only its own slot, which needs no lock and keeps the sorted order.
        Parallel.For(0, files.Length, index =>
        {
            var file = new FileInfo(files[index]);
            var name = Path.GetRelativePath(root, file.FullName).Replace('\\', '/');
            entries[index] = known.TryGetValue(name, out var entry) && entry.fileSize == file.Length && file.LastWriteTimeUtc < listed
                ? entry
                : new Entry(name, LoaderUtilities.GetMd5Hash(File.ReadAllBytes(file.FullName)), file.Length);
        });
        var text = JsonSerializer.Serialize(new { _target = entries });
        BakedFile.Write(list, text);
        BakedFile.Write(Path.Combine(root, "version.json"),
            JsonSerializer.Serialize(new { BaseResVersion = FirstVersion, ResVersion = FirstVersion, Md5 = LoaderUtilities.GetMd5Hash(Encoding.UTF8.GetBytes(text)) }));
    }

    private static Dictionary<string, Entry> Read(string list)
    {
        if (!File.Exists(list))
            return [];
        // A list that is not valid JSON counts as none, and every sum is made anew.
        try
        {
            using var document = JsonDocument.Parse(File.ReadAllText(list));
            return document.RootElement.GetProperty("_target").Deserialize<Entry[]>()!.ToDictionary(static entry => entry.fileName);
        }
        catch (JsonException)
        {
            return [];
        }
    }
}
