/*
 * Bakes a few small drawings with ArtForge and reads the result back through BakedAtlas. The
 * constructor lays down a palette and two icons under a temporary Art folder; a test adds or
 * changes sources with Put, calls Bake and looks at the Equip atlas in out. Mistakes in a drawing
 * come out of Bake as a ContentException that names file and line.
 */
using SkiaSharp;
using Vexa.Forge;

namespace Vexa.Tables.Tests;

public sealed class ForgeArtTests : IDisposable
{
    private readonly string root = Directory.CreateTempSubdirectory("vexa-art-").FullName;

    /// <summary>
    /// Runs before each case, so every test starts with these two icons and an empty output.
    /// </summary>
    public ForgeArtTests()
    {
        Put("palette.css", ".ink { stroke: #2B1D33; stroke-width: 3; }\n.gold { fill: #FFC93C; --light: #FFEE9B; --shade: #EB9126; }");
        Put("SpriteAtlas/Icons/Equip/1001001.svg", Svg("<circle class='gold ink' cx='20' cy='15' r='12'/>", "data-border='4 5 6 7'"));
        Put("SpriteAtlas/Icons/Equip/1001002.svg", Svg("<rect class='gold' width='40' height='30'/>"));
    }

    public void Dispose() => Directory.Delete(root, true);

    [Fact]
    public void A_folder_of_drawings_becomes_an_atlas_in_canvas_units()
    {
        Bake();
        using var atlas = new BakedAtlas(Atlas);
        Assert.Equal(["1001001", "1001002"], atlas.Pieces.Keys.Order());
        var coin = atlas.Pieces["1001001"];
        // The size stays in the units of the viewBox, 40 by 30, while the page holds two pixels
        // for each unit, 80 by 60.
        Assert.Equal((40, 30, 80, 60), (coin.Size.Width, coin.Size.Height, coin.Pixels.Width, coin.Pixels.Height));
        Assert.Contains("\"border\":[4,5,6,7]", File.ReadAllText(Atlas));
        Assert.False(coin.Pixels.IntersectsWith(atlas.Pieces["1001002"].Pixels));
    }

    [Fact]
    public void A_large_drawing_has_a_page_of_its_own()
    {
        // At two pixels a unit this becomes 800 by 40, and must not share a page with the small
        // icons.
        Put("SpriteAtlas/Icons/Equip/wide.svg", "<svg xmlns='http://www.w3.org/2000/svg' viewBox='0 0 400 20'><rect class='gold' width='400' height='20'/></svg>");
        Bake();
        using var atlas = new BakedAtlas(Atlas);
        Assert.Same(atlas.Pieces["1001001"].Page, atlas.Pieces["1001002"].Page);
        Assert.NotSame(atlas.Pieces["1001001"].Page, atlas.Pieces["wide"].Page);
        Assert.Equal((800, 40), (atlas.Pieces["wide"].Pixels.Width, atlas.Pieces["wide"].Pixels.Height));
    }

    [Fact]
    public void Only_what_changed_is_baked_again_and_what_lost_its_source_goes()
    {
        Bake();
        // An old date marks the file. If the next Bake writes it again, the date changes, however
        // fast the two runs follow each other.
        File.SetLastWriteTimeUtc(Atlas, new DateTime(2020, 1, 1));
        // Read back instead of reusing the constant, in case the file system stores the time
        // differently.
        var old = File.GetLastWriteTimeUtc(Atlas);
        Bake();
        Assert.Equal(old, File.GetLastWriteTimeUtc(Atlas));

        Put("SpriteAtlas/Icons/Equip/1001003.svg", Svg("<rect width='4' height='4'/>"));
        Bake();
        Assert.NotEqual(old, File.GetLastWriteTimeUtc(Atlas));

        Directory.Delete(Path.Combine(root, "Art", "SpriteAtlas", "Icons"), true);
        Bake();
        // The files must go but the SpriteAtlas folder must stay, as GetFiles throws when the
        // folder is missing.
        Assert.Empty(Directory.GetFiles(Path.Combine(root, "out", "SpriteAtlas"), "*", SearchOption.AllDirectories));
    }

    [Fact]
    public void A_drawing_takes_in_a_part_of_another_and_follows_its_changes()
    {
        Put("Heads/hero.svg", Svg("<rect id='hat' width='40' height='30'/><rect id='hidden' width='99' height='99'/>"));
        // Width 20 halves the 40 by 30 hat to 20 by 15, which is 300 of 1200 units, or 0.25. The
        // hidden shape must not come along.
        Put("SpriteAtlas/Icons/Equip/hat.svg", Svg("<image href=\"../../../Heads/hero.svg#hat\" x='10' y='0' width='20'/>"));
        Assert.Equal(0.25f, Filled("hat"), 0.01f);
        // Only the source of the hat changes, not hat.svg itself, and the atlas must still be
        // baked anew. Half the height gives 0.125.
        Put("Heads/hero.svg", Svg("<rect id='hat' width='40' height='15'/>"));
        Assert.Equal(0.125f, Filled("hat"), 0.01f);
    }

    [Theory]
    [InlineData("<image href='gone.svg'/>", "", "bad.svg:2: there is no drawing \"gone.svg\"")]
    [InlineData("<image href='bad.svg'/>", "", "bad.svg:2: the drawing takes in itself")]
    [InlineData("<rect class='glod' width='4' height='4'/>", "", "bad.svg:2: there is no look \"glod\"")]
    [InlineData("<rect width='4'>", "", "bad.svg:3:")]
    [InlineData("<rectt width='4' height='4'/>", "", "bad.svg:2: a drawing has no <rectt>")]
    [InlineData("<rect fill='#GG0000' width='4' height='4'/>", "", "bad.svg:2: fill=\"#GG0000\" is no colour")]
    [InlineData("<rect fill='url(#shine)' width='4' height='4'/>", "", "bad.svg:2: fill=\"url(#shine)\" leads nowhere")]
    [InlineData("<path d='M 1 x'/>", "", "bad.svg:2: this path cannot be read")]
    [InlineData("<rect width='4' height='4'/>", "data-border='4 x'", "bad.svg:1: data-border must be numbers")]
    public void A_mistake_is_told_with_its_place(string body, string settings, string message)
    {
        Put("SpriteAtlas/UI/bad.svg", Svg(body, settings));
        Assert.Contains(message, Assert.Throws<ContentException>(Bake).Message);
    }

    /// <summary>The share of a baked sprite that is drawn on.</summary>
    private float Filled(string name)
    {
        // Bakes on each call, so a second call sees the sources as they are then.
        Bake();
        using var atlas = new BakedAtlas(Atlas);
        var piece = atlas.Pieces[name];
        using var page = SKBitmap.FromImage(piece.Page);
        var box = SKRectI.Round(piece.Pixels);
        var drawn = 0;
        for (var y = box.Top; y < box.Bottom; y++)
        {
            // Pixels that are at least about half opaque count as drawn, which keeps soft edges
            // from shifting the share much.
            for (var x = box.Left; x < box.Right; x++)
                drawn += page.GetPixel(x, y).Alpha > 127 ? 1 : 0;
        }
        return drawn / (float)(box.Width * box.Height);
    }

    private string Atlas => Path.Combine(root, "out", "SpriteAtlas", "Icons", "Equip.atlas");

    private void Bake() => ArtForge.Bake(root, Path.Combine(root, "out"));

    private void Put(string path, string text)
    {
        path = Path.Combine(root, "Art", path);
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        File.WriteAllText(path, text);
    }

    /// <summary>
    /// The line breaks round the body fix the line numbers that the tests of mistakes expect.
    /// </summary>
    private static string Svg(string body, string settings = "") =>
        $"<svg xmlns='http://www.w3.org/2000/svg' viewBox='0 0 40 30' {settings}>\n{body}\n</svg>";
}
