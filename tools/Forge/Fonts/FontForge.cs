using System.Text;
using SkiaSharp;
using Vexa.Engine;
using Vexa.Engine.Text;

namespace Vexa.Forge;

/// <summary>
/// Packs the free fonts that this machine has, with their licence, so that texts look and break alike on every other. Of tens of
/// thousands of Chinese characters they keep those of the game's texts and the usual ones, which players need for their names.
/// </summary>
public static class FontForge
{
    private static readonly string[] Written = ["Text", "Tables", "Templates", "Timelines"];

    public static void Write(string contentFolder, string outputFolder)
    {
        var licence = Path.Combine(contentFolder, "Fonts", "Licence.txt");
        if (!File.Exists(licence))
            return;
        var folder = Directory.CreateDirectory(Path.Combine(outputFolder, "Fonts")).FullName;
        BakedFile.Write(Path.Combine(folder, "Licence.txt"), File.ReadAllText(licence));
        var characters = CharactersOf(contentFolder);
        foreach (var font in Fonts.FindFree())
            Pack(font, Path.Combine(folder, Fonts.FileOf(font.FamilyName)), characters);
    }

    private static void Pack(SKTypeface font, string path, SortedSet<int> characters)
    {
        using var source = font.OpenStream();
        // Beside the fonts and not among them: players need no note of what their fonts were made from.
        var note = Path.Combine(Path.GetDirectoryName(path)!, "..", "..", Path.GetFileName(path) + ".stamp");
        var origin = $"{source.Length} {characters.Count} {characters.Aggregate(17, static (sum, character) => sum * 31 + character)}";
        if (File.Exists(path) && File.Exists(note) && File.ReadAllText(note) == origin)
            return;
        SafeFile.WriteBytes(path, FontSubset.Make(font, characters, "zh-Hans", "zh-Hant") ?? Whole(source));
        SafeFile.WriteText(note, origin);
    }

    private static byte[] Whole(SKStreamAsset source)
    {
        var bytes = new byte[source.Length];
        source.Read(bytes, bytes.Length);
        return bytes;
    }

    private static SortedSet<int> CharactersOf(string contentFolder)
    {
        Encoding.RegisterProvider(CodePagesEncodingProvider.Instance);
        var texts = Written.Select(room => Path.Combine(contentFolder, room)).Where(Directory.Exists)
            .SelectMany(static room => Directory.EnumerateFiles(room, "*", SearchOption.AllDirectories)).Select(File.ReadAllText);
        return [.. texts.Append(Usual("gb2312", 0xA1, 0xF7)).Append(Usual("big5", 0xA1, 0xC6)).Append(Latin())
            .SelectMany(static text => text.EnumerateRunes()).Select(static rune => rune.Value)];
    }

    /// <summary>The characters of a country's old standard, which has the usual ones in its first rows.</summary>
    private static string Usual(string standard, int firstRow, int lastRow)
    {
        var encoding = Encoding.GetEncoding(standard, EncoderFallback.ReplacementFallback, new DecoderReplacementFallback(""));
        return string.Concat(Enumerable.Range(firstRow, lastRow - firstRow + 1)
            .SelectMany(static row => Enumerable.Range(0x40, 0xFF - 0x40), (row, place) => encoding.GetString([(byte)row, (byte)place])));
    }

    private static string Latin() => string.Concat(Enumerable.Range(' ', 0x250 - ' ').Select(static character => (char)character));
}
