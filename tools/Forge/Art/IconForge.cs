using SkiaSharp;
using Vexa.Engine;

namespace Vexa.Forge;

/// <summary>Draws the game's icon: for its window, and as the files that Windows and macOS want in the programs players get.</summary>
public static class IconForge
{
    private const int WindowSize = 256;

    private static readonly int[] WindowsSizes = [16, 24, 32, 48, 64, WindowSize];

    /// <summary>Names of sizes in pixels. macOS draws small ones itself on old screens.</summary>
    private static readonly (string Name, int Size)[] MacSizes =
        [("ic11", 32), ("ic12", 64), ("ic07", 128), ("ic13", 256), ("ic08", 256), ("ic14", 512), ("ic09", 512), ("ic10", 1024)];

    /// <param name="artifacts">Gets the icons of the programs; what the game itself shows goes among its packs.</param>
    public static void Write(string contentFolder, string artifacts, string packaged)
    {
        var art = Path.Combine(contentFolder, "Art");
        var source = Path.Combine(art, "Icon.svg");
        if (!File.Exists(source))
            return;
        var drawing = new Drawing(source, new Palette(Path.Combine(art, "palette.css")));
        var pictures = WindowsSizes.Concat(MacSizes.Select(static size => size.Size)).Distinct().ToDictionary(static size => size, size => Png(drawing, size));
        WriteWhenNew(Path.Combine(packaged, "Icon.png"), pictures[WindowSize]);
        WriteWhenNew(Path.Combine(artifacts, "Icon.ico"), ForWindows(pictures));
        WriteWhenNew(Path.Combine(artifacts, "Icon.icns"), ForMac(pictures));
    }

    private static byte[] Png(Drawing drawing, int size)
    {
        using var bitmap = drawing.Render(size / drawing.Box.Width);
        using var png = bitmap.Encode(SKEncodedImageFormat.Png, 100);
        return png.ToArray();
    }

    /// <summary>A list of sizes and places, then the pictures.</summary>
    private static byte[] ForWindows(Dictionary<int, byte[]> pictures)
    {
        using var bytes = new MemoryStream();
        using var file = new BinaryWriter(bytes);
        foreach (var number in (ReadOnlySpan<short>)[0, 1, (short)WindowsSizes.Length])
            file.Write(number);
        var place = 6 + 16 * WindowsSizes.Length;
        foreach (var size in WindowsSizes)
        {
            // The largest size has no room in a byte, and counts as nought.
            file.Write([(byte)size, (byte)size, 0, 0, 1, 0, 32, 0]);
            file.Write(pictures[size].Length);
            file.Write(place);
            place += pictures[size].Length;
        }
        foreach (var size in WindowsSizes)
            file.Write(pictures[size]);
        return bytes.ToArray();
    }

    /// <summary>Each picture stands behind its name and length, and so does the whole.</summary>
    private static byte[] ForMac(Dictionary<int, byte[]> pictures)
    {
        var all = new BigEndian();
        foreach (var (name, size) in MacSizes)
            all.Bytes(Named(name, pictures[size]));
        return Named("icns", all.ToArray());

        static byte[] Named(string name, byte[] content) =>
            new BigEndian().Bytes([.. name.Select(static letter => (byte)letter)]).Long(content.Length + 8).Bytes(content).ToArray();
    }

    private static void WriteWhenNew(string path, byte[] bytes)
    {
        if (!File.Exists(path) || !File.ReadAllBytes(path).AsSpan().SequenceEqual(bytes))
            SafeFile.WriteBytes(path, bytes);
    }
}
