using System.Collections.Concurrent;
using System.Security.Cryptography;
using System.Text;
using Vexa.Engine;

namespace Vexa.Forge;

/// <summary>Remembers from which sources each file was baked, so that only changed ones are baked again.</summary>
public sealed class Stamps : IDisposable
{
    /// <summary>Stands in place of all hashes while files are written, so that the next bake mends what a killed one left.</summary>
    private const string Interrupted = "interrupted";

    private readonly string version;
    private readonly string file;
    private readonly string outputFolder;
    private readonly Dictionary<string, (string Hash, string[] Files)> before = [];
    private readonly ConcurrentDictionary<string, (string Hash, string[] Files)> now = new();
    private bool isBaking;

    /// <param name="version">Raise it when the same sources give another result, so that all is baked again.</param>
    public Stamps(string outputFolder, string name, int version)
    {
        this.version = $"{name} {version}";
        this.outputFolder = outputFolder;
        file = Path.Combine(outputFolder, ".stamps", name);
        if (!File.Exists(file))
            return;
        foreach (var line in File.ReadLines(file))
        {
            var parts = line.Split('|');
            before[parts[0]] = (parts[1], parts[2..]);
        }
    }

    /// <summary>Runs the bake, which answers with the files it wrote, unless they still stand as made from the same sources.</summary>
    public void Refresh(string target, IEnumerable<string> sources, Func<IEnumerable<string>> bake)
    {
        var hash = Hash(sources);
        if (before.TryGetValue(target, out var last) && last.Hash == hash && last.Files.All(path => File.Exists(Path.Combine(outputFolder, path))))
        {
            now[target] = last;
            return;
        }
        if (!Interlocked.Exchange(ref isBaking, true))
            Save(before.Select(static pair => KeyValuePair.Create(pair.Key, (Interrupted, pair.Value.Files))));
        now[target] = (Interrupted, last.Files ?? []);
        now[target] = (hash, [.. bake().Select(path => Path.GetRelativePath(outputFolder, path))]);
    }

    /// <summary>All targets have been refreshed: deletes what nothing asks for any more.</summary>
    public void Finish()
    {
        var wanted = now.Values.SelectMany(made => made.Files).ToHashSet();
        foreach (var path in before.Values.SelectMany(made => made.Files).Where(path => !wanted.Contains(path)))
            File.Delete(Path.Combine(outputFolder, path));
        before.Clear();
    }

    /// <summary>Keeps the record for the next time; a bake that a mistake has ended forgets nothing that it did not come to.</summary>
    public void Dispose()
    {
        foreach (var (target, made) in before)
            now.TryAdd(target, made);
        Save(now);
    }

    private void Save(IEnumerable<KeyValuePair<string, (string Hash, string[] Files)>> targets) =>
        SafeFile.WriteText(file, string.Concat(targets.OrderBy(static pair => pair.Key, StringComparer.Ordinal)
            .Select(static pair => string.Join('|', [pair.Key, pair.Value.Hash, .. pair.Value.Files]) + "\n")));

    private string Hash(IEnumerable<string> sources)
    {
        using var hash = IncrementalHash.CreateHash(HashAlgorithmName.SHA256);
        hash.AppendData(Encoding.UTF8.GetBytes(version));
        foreach (var source in sources.Order(StringComparer.Ordinal))
        {
            hash.AppendData(Encoding.UTF8.GetBytes(Path.GetFileName(source)));
            hash.AppendData(File.ReadAllBytes(source));
        }
        return Convert.ToHexString(hash.GetHashAndReset(), 0, 16);
    }
}
