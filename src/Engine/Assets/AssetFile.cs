using Vexa.Engine.Drawing;

namespace Vexa.Engine;

/// <summary>A baked file on its way to become an asset; it can read its neighbours in the same pack.</summary>
public sealed class AssetFile(string path, ReadOnlyMemory<byte> bytes, Func<string, ReadOnlyMemory<byte>?> readOther, Action<Texture> prepare, bool leavesPictures = false)
{
    /// <summary>The path by which the game asks for it, with its ending.</summary>
    public string Path { get; } = path;

    public ReadOnlyMemory<byte> Bytes { get; } = bytes;

    /// <summary>Whether pictures stay undecoded until somebody looks at them.</summary>
    public bool LeavesPictures { get; } = leavesPictures;

    /// <summary>The bytes of a file in the same folder.</summary>
    public ReadOnlyMemory<byte> ReadBeside(string name)
    {
        var folder = Path[..(Path.LastIndexOf('/') + 1)];
        return readOther(folder + name) ?? throw new FileNotFoundException($"{Path} needs {folder + name}, which does not lie beside it.");
    }

    /// <summary>Decodes a picture now, beside, or not before somebody looks at it, as whoever loads the file wants it.</summary>
    public void Prepare(Texture texture) => prepare(texture);
}
