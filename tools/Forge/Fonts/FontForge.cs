using SkiaSharp;
using Vexa.Engine;
using Vexa.Engine.Text;

namespace Vexa.Forge;

/// <summary>Packs the free fonts that this machine has, with their licence, so that texts look and break alike on every other.</summary>
public static class FontForge
{
    public static void Write(string contentFolder, string outputFolder)
    {
        var licence = Path.Combine(contentFolder, "Fonts", "Licence.txt");
        if (!File.Exists(licence))
            return;
        var folder = Directory.CreateDirectory(Path.Combine(outputFolder, "Fonts")).FullName;
        BakedFile.Write(Path.Combine(folder, "Licence.txt"), File.ReadAllText(licence));
        foreach (var font in Fonts.FindFree())
            Copy(font, Path.Combine(folder, Fonts.FileOf(font.FamilyName)));
    }

    private static void Copy(SKTypeface font, string path)
    {
        using var source = font.OpenStream();
        var file = new FileInfo(path);
        if (source is null || file.Exists && file.Length == source.Length)
            return;
        var bytes = new byte[source.Length];
        source.Read(bytes, bytes.Length);
        SafeFile.WriteBytes(path, bytes);
    }
}
