using System.Text;
using HarfBuzzSharp;
using SkiaSharp;

namespace Vexa.Engine.Text;

/// <summary>The fonts of all languages: one family for each script, taken from the game's files or else from the system.</summary>
public static class Fonts
{
    private static readonly Family[] Families =
    [
        new("Latin and Cyrillic letters", 'A', "en", ["Noto Sans"], ["Segoe UI", "Helvetica Neue"], "fonts-noto-core", new FaceLook(0.035f, 0.08f, 0.02f)),
        new("Arabic", 0x0639, "ar", ["Noto Kufi Arabic", "Noto Sans Arabic"], ["Segoe UI", "Geeza Pro"], "fonts-noto-core", new FaceLook(0.025f, 0.06f, 0)),
        new("Chinese", 0x4E2D, "zh-Hans", ["Noto Sans CJK SC", "Noto Sans SC"], ["Microsoft YaHei", "PingFang SC"], "fonts-noto-cjk", new FaceLook(0.022f, 0.05f, 0, FatFrom: 30)),
    ];

    private static readonly string Folder = Path.Combine(AppContext.BaseDirectory, "Content", "Fonts");
    private static readonly Lock Gate = new();
    private static readonly List<FontFace> Faces = [];
    private static readonly Dictionary<int, byte> FaceOfRune = [];

    /// <summary>The face for Chinese, which also sets the signs that Chinese and Western texts write differently.</summary>
    internal const byte Chinese = 2;

    /// <summary>The reader's language, such as "zh-Hant": characters that several languages share have a form of their own in each.</summary>
    public static string Language
    {
        get;
        set => (field, ShapingLanguage) = (value, new Language(value));
    } = "en";

    internal static Language ShapingLanguage { get; private set; } = new("en");

    /// <summary>The fonts of this machine that anybody may pass on, one for each script.</summary>
    public static IEnumerable<SKTypeface> FindFree() => Families.Select(static family => family.FindInstalled(family.Free)).OfType<SKTypeface>();

    /// <summary>What a packed font's file is called.</summary>
    public static string FileOf(string family) => family + ".ttc";

    internal static FontFace Face(byte index)
    {
        lock (Gate)
        {
            Open();
            return Faces[index];
        }
    }

    /// <summary>The face that shows a character: the first in the list of scripts that has it, else what the system offers.</summary>
    internal static byte FaceOf(int codePoint)
    {
        lock (Gate)
        {
            if (FaceOfRune.TryGetValue(codePoint, out var known))
                return known;
            Open();
            var found = Search(codePoint);
            FaceOfRune.Add(codePoint, found);
            return found;
        }
    }

    private static byte Search(int codePoint)
    {
        foreach (var face in Faces)
        {
            if (face.Has(codePoint))
                return face.Index;
        }
        var other = SKFontManager.Default.MatchCharacter(null, SKFontStyle.Bold, null, codePoint);
        return other is not null && Rune.IsValid(codePoint) && Faces.Count < byte.MaxValue ? Add(other, default) : (byte)0;
    }

    private static void Open()
    {
        if (Faces.Count > 0)
            return;
        foreach (var family in Families)
        {
            var typeface = family.Find();
            if (typeface is null)
            {
                EngineLog.Log(family.Complaint);
                typeface = family.FindSubstitute();
            }
            Add(typeface, family.Look);
        }
    }

    private static byte Add(SKTypeface typeface, FaceLook look)
    {
        var index = (byte)Faces.Count;
        Faces.Add(new FontFace(index, typeface, look));
        return index;
    }

    /// <summary>The wished fonts of a script, best first: free ones, with the package that brings them, and what Windows and macOS have.</summary>
    private sealed record Family(string Script, int Sample, string Language, string[] Free, string[] Usual, string Package, FaceLook Look)
    {
        public string Complaint =>
            $"The font '{Free[0]}' for {Script} is not installed; another one stands in. On Debian and Ubuntu, install the package {Package}.";

        public SKTypeface? Find() => Free.Select(FindPacked).FirstOrDefault(static face => face is not null) ?? FindInstalled([.. Free, .. Usual]);

        /// <summary>A name the system does not know is answered with any other font, so the answer's own name counts.</summary>
        public SKTypeface? FindInstalled(string[] names) => names
            .Select(static name => SKFontManager.Default.MatchFamily(name, SKFontStyle.Bold))
            .Where(static face => face is not null)
            .FirstOrDefault(face => names.Contains(face!.FamilyName));

        public SKTypeface FindSubstitute() =>
            SKFontManager.Default.MatchCharacter(null, SKFontStyle.Bold, [Language], Sample)
            ?? SKTypeface.Default
            ?? throw new InvalidOperationException($"This system has no font for {Script}. On Debian and Ubuntu, install the package {Package}.");

        /// <summary>A file may hold the fonts of several languages.</summary>
        private static SKTypeface? FindPacked(string name)
        {
            var file = Path.Combine(Folder, FileOf(name));
            if (!File.Exists(file))
                return null;
            for (var place = 0; SKTypeface.FromFile(file, place) is { } face; place++)
            {
                if (face.FamilyName == name)
                    return face;
            }
            return null;
        }
    }
}
