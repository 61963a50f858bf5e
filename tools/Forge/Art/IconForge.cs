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

    /// <summary>The icons of the programs lie beside the output folder; what the game itself shows goes among its packs.</summary>
    public static void Bake(string contentFolder, string outputFolder)
    {
        var source = Path.Combine(contentFolder, "Art", "Icon.svg");
        if (!File.Exists(source))
            return;
        var paletteFile = Path.Combine(contentFolder, "Art", "palette.css");
        using var stamps = new Stamps(outputFolder, "icon", version: 1);
        stamps.Refresh("Icon", [source, .. Drawing.TakenIn(source), paletteFile], () =>
        {
            var drawing = new Drawing(source, new Palette(paletteFile));
            var pictures = WindowsSizes.Concat(MacSizes.Select(static size => size.Size)).Distinct().ToDictionary(static size => size, size => Png(drawing, size));
            (string Path, byte[] Bytes)[] files = [("../packaged/Icon.png", pictures[WindowSize]), ("../Icon.ico", ForWindows(pictures)), ("../Icon.icns", ForMac(pictures))];
            foreach (var (path, bytes) in files)
                SafeFile.WriteBytes(Path.Combine(outputFolder, path), bytes);
            return files.Select(file => Path.Combine(outputFolder, file.Path));
        });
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
}
