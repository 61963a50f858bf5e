using Microsoft.Win32.SafeHandles;
using Vexa.Engine.Drawing;
using Vexa.Engine.Sound;

namespace Vexa.Engine;

/// <summary>
/// An opened pack of baked files. It loads each of them once, and keeps them until it is closed. Names are found as written and in
/// lower case.
/// </summary>
public sealed class Bundle : IDisposable
{
    /// <summary>Decodes pictures beside, and leaves some workers to those for whom somebody waits.</summary>
    private static readonly TaskFactory pictures = new(
        new ConcurrentExclusiveSchedulerPair(TaskScheduler.Default, Math.Max(1, Environment.ProcessorCount - 2)).ConcurrentScheduler);

    private readonly Dictionary<string, AssetRequest> requests = new(StringComparer.OrdinalIgnoreCase);
    private readonly IReadOnlyDictionary<string, Piece> pieces;
    private readonly SafeFileHandle? file;
    private readonly ReadOnlyMemory<byte> memory;

    private Bundle(IReadOnlyDictionary<string, Piece> pieces, SafeFileHandle? file) => (this.pieces, this.file) = (pieces, file);

    private Bundle(ReadOnlyMemory<byte> memory) => (this.memory, pieces) = (memory, BundleFile.ReadTable(memory.Span));

    /// <summary>Leaves pictures undecoded until somebody looks at them: for runs without a window, which show few or none.</summary>
    public bool LeavesPictures { get; init; }

    /// <summary>The paths of all files inside.</summary>
    public IEnumerable<string> Names => pieces.Keys;

    /// <summary>Opens a pack that begins so many bytes into its file; none when there is no such file or it is no pack.</summary>
    public static Bundle? Open(string path, long offset = 0, bool leavesPictures = false)
    {
        SafeFileHandle? handle = null;
        try
        {
            // An update can take its place while it is open.
            handle = File.OpenHandle(path, share: FileShare.Read | FileShare.Delete);
            return new Bundle(BundleFile.ReadTable(handle, offset), handle) { LeavesPictures = leavesPictures };
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException or InvalidDataException)
        {
            handle?.Dispose();
            EngineLog.Error($"The pack {path} cannot be opened: {error.Message}");
            return null;
        }
    }

    /// <summary>Opens a pack that lies in memory; none when the bytes are no pack.</summary>
    public static Bundle? Open(ReadOnlyMemory<byte> bytes, string name, bool leavesPictures = false)
    {
        try
        {
            return new Bundle(bytes) { LeavesPictures = leavesPictures };
        }
        catch (Exception error) when (error is IOException or InvalidDataException)
        {
            EngineLog.Error($"The pack {name} cannot be opened: {error.Message}");
            return null;
        }
    }

    /// <summary>Treats a folder of baked files as a pack, for tools.</summary>
    public static Bundle OfFolder(string folder, bool leavesPictures = false) => new(
        Directory.EnumerateFiles(folder, "*", SearchOption.AllDirectories).ToDictionary(
            path => Path.GetRelativePath(folder, path).Replace('\\', '/'), static path => new Piece(0, 0, path), StringComparer.OrdinalIgnoreCase), null)
    {
        LeavesPictures = leavesPictures,
    };

    /// <summary>The bytes of one file, from any thread; none when it is missing.</summary>
    public ReadOnlyMemory<byte>? Read(string name)
    {
        if (!pieces.TryGetValue(name, out var piece))
            return null;
        if (piece.LooseFile is { } loose)
            return File.ReadAllBytes(loose);
        if (file is null)
            return memory.Slice((int)piece.Start, piece.Length);
        var bytes = new byte[piece.Length];
        return BundleFile.TryRead(file, bytes, piece.Start) ? bytes : throw new EndOfStreamException($"{name} is cut off.");
    }

    /// <summary>Starts to load an asset on a worker, or gives the request that is under way or done.</summary>
    public AssetRequest Begin(string name) => Begin(name, isOnWorker: true);

    /// <summary>Loads an asset inside this call; none when it is missing or broken.</summary>
    public IAsset? Load(string name, ITemplateAssets others) =>
        Begin(name, isOnWorker: false).Finish(others);

    /// <summary>Lets go of what can be decoded again: pictures that nobody has looked at yet, and music, none of which may be playing.</summary>
    public void ForgetDecoded()
    {
        foreach (var request in requests.Values)
        {
            switch (request.Loaded)
            {
                case Atlas atlas:
                    foreach (var texture in atlas.Textures)
                        texture.Forget();
                    break;
                case Texture texture:
                    texture.Forget();
                    break;
                case SoundClip sound:
                    sound.Forget();
                    break;
            }
        }
    }

    /// <summary>Lets go of pictures alone, and only of those that were decoded a while ago for somebody who never looked at them.</summary>
    public void ForgetUnseen()
    {
        foreach (var texture in requests.Values.Select(static request => request.Loaded).OfType<Atlas>().SelectMany(static atlas => atlas.Textures))
            texture.ForgetUnseen();
    }

    /// <summary>Closes the file; what was loaded goes with it, unless it is kept for those who still show it.</summary>
    public void Close(bool keepsLoaded = false)
    {
        file?.Dispose();
        foreach (var request in requests.Values)
        {
            if (!keepsLoaded && request.Loaded is IDisposable asset)
                asset.Dispose();
        }
        requests.Clear();
    }

    public void Dispose() => Close();

    private AssetRequest Begin(string name, bool isOnWorker)
    {
        if (!requests.TryGetValue(name, out var request))
        {
            var work = isOnWorker ? Task.Run(() => Decode(name, hasTime: true)) : Task.FromResult(Decode(name, hasTime: false));
            requests.Add(name, request = new AssetRequest(work));
        }
        return request;
    }

    /// <summary>A pack that was closed meanwhile gives nothing; whoever asked has dropped his request.</summary>
    private Func<ITemplateAssets, IAsset>? Decode(string name, bool hasTime)
    {
        try
        {
            return Read(name) is { } bytes ? AssetDecoders.For(name)(new AssetFile(name, bytes, Read, texture => Prepare(texture, hasTime), LeavesPictures)) : null;
        }
        catch (ObjectDisposedException)
        {
            return null;
        }
        catch (Exception error)
        {
            EngineLog.Error($"{name} cannot be read: {error.Message}");
            return null;
        }
    }

    /// <summary>A worker decodes pictures here, whoever waits for one has it decoded beside.</summary>
    private void Prepare(Texture texture, bool hasTime)
    {
        if (LeavesPictures)
            return;
        if (hasTime)
            texture.Prepare();
        else
            _ = pictures.StartNew(texture.Prepare);
    }

    /// <summary>Where a file lies in the pack, or loose on disk.</summary>
    internal readonly record struct Piece(long Start, int Length, string? LooseFile = null);
}
