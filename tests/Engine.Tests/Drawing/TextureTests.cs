/*
 * Checks textures, sprites and atlases: when sizes and pixels become known, how sprites measure
 * and look up their part of a texture, and who disposes what. The later tests write pictures to a
 * temporary folder and open it as a Bundle, to see when decoded pixels are dropped, fetched again
 * or prepared ahead.
 */
using Vexa.Engine.Drawing;

namespace Vexa.Engine.Tests.Drawing;

public class TextureTests
{
    [Fact]
    public void A_file_tells_its_size_at_once_and_its_pixels_on_demand()
    {
        var file = PictureFile.ToPng([10, 20, 30, 255, 40, 50, 60, 255], 2, 1);

        using var texture = new Texture("File", file);

        Assert.Equal((2, 1), (texture.Width, texture.Height));
        Assert.Equal([10, 20, 30, 255, 40, 50, 60, 255], texture.Pixels.ToArray());
        // Bytes that are no picture are refused by the constructor itself, not only when the
        // pixels are asked for.
        Assert.Throws<InvalidDataException>(() => new Texture("Broken", new byte[] { 1, 2, 3 }));
    }

    [Fact]
    public void Sprites_count_in_authored_units_and_know_where_they_are_solid()
    {
        using var texture = new Texture("Sheet", 4, 4);
        // Only pixel (2, 0) becomes solid; its neighbour is written with alpha 0.
        texture.Write(2, 0, 2, 1, [0, 0, 0, 255, 0, 0, 0, 0]);
        var sprite = new Sprite("Piece", texture, new Rect(2, 0, 2, 2), density: 2);

        // 2 x 2 pixels at a density of 2 make 1 x 1 units.
        Assert.Equal(new(1, 1), sprite.Size);
        // Sprite positions count upwards while texture rows count downwards, so y = 0.9 hits the
        // first row and 0.1 the second. At x = 0.2 lies the solid pixel, at 0.8 the clear one.
        Assert.Equal((1f, 0f, 0f), (sprite.AlphaAt(new(0.2f, 0.9f)), sprite.AlphaAt(new(0.8f, 0.9f)), sprite.AlphaAt(new(0.2f, 0.1f))));
    }

    [Fact]
    public void An_atlas_finds_sprites_by_exact_name_and_takes_its_textures_along()
    {
        var texture = new Texture("Page", 4, 4);
        var atlas = new Atlas("Icons", [texture], [new Sprite("Coin", texture, Rect.Unit)]);

        Assert.NotNull(atlas["Coin"]);
        Assert.Null(atlas["coin"]);
        atlas.Dispose();
        // Disposing twice must be harmless.
        atlas.Dispose();
        Assert.True(texture.IsDisposed);
    }

    [Fact]
    public void Pixels_that_a_pack_lets_go_come_again_and_those_that_were_written_stay()
    {
        var folder = Directory.CreateTempSubdirectory("vexa-").FullName;
        File.WriteAllBytes(Path.Combine(folder, "Dot.png"), PictureFile.ToPng([10, 20, 30, 255], 1, 1));
        using var bundle = Bundle.OfFolder(folder);
        var texture = (Texture)bundle.Load("Dot.png", null!)!;
        // With the folder gone, pixels can come again only from what the bundle keeps.
        Directory.Delete(folder, recursive: true);

        Assert.Equal([10, 20, 30, 255], texture.Pixels.ToArray());
        // Drops the decoded pixels, so the next access has to decode them once more.
        bundle.ForgetDecoded();
        Assert.Equal([10, 20, 30, 255], texture.Pixels.ToArray());
        texture.Write(0, 0, 1, 1, [1, 2, 3, 4]);
        // Written pixels can't be had from the picture again, so they have to survive this.
        bundle.ForgetDecoded();
        Assert.Equal([1, 2, 3, 4], texture.Pixels.ToArray());
    }

    /// <summary>
    /// When the bundle leaves pictures alone, nothing is prepared. Otherwise only "Seen" is, as
    /// "Hidden" sits in an inactive panel.
    /// </summary>
    [Theory]
    [InlineData(false, "Seen")]
    [InlineData(true, "")]
    public async Task Pictures_that_a_template_shows_at_first_are_decoded_ahead_where_there_is_a_window(bool leavesPictures, string expected)
    {
        var folder = Directory.CreateTempSubdirectory("vexa-").FullName;
        foreach (var name in (string[])["Seen", "Hidden"])
        {
            File.WriteAllBytes(Path.Combine(folder, name + ".png"), PictureFile.ToPng([10, 20, 30, 255], 1, 1));
            File.WriteAllText(Path.Combine(folder, name + ".atlas"),
                $$"""{"density":1,"pages":["{{name}}.png"],"sprites":[{"name":"dot","page":0,"x":0,"y":0,"width":1,"height":1}]}""");
        }
        using var bundle = Bundle.OfFolder(folder, leavesPictures);
        var assets = new AssetFinder(path => bundle.Load(path, null!));
        var template = new TemplateReader(assets).Read("Window",
            """<Panel><_Image sprite="Seen/dot"/><Panel active="false"><_Image sprite="Hidden/dot"/></Panel></Panel>""");

        // There may be nothing to prepare, in which case the method returns null and not a task.
        await (template.PreparePictures() ?? Task.CompletedTask);
        // A second call finds nothing left to do.
        Assert.Null(template.PreparePictures());
        // Works only if loading an atlas again gives the textures that the template prepared.
        Assert.Equal(expected, string.Join(' ', from name in (string[])["Seen", "Hidden"]
            where ((Atlas)bundle.Load(name + ".atlas", assets)!).Textures[0].IsPrepared select name));
        Directory.Delete(folder, recursive: true);
    }
}
