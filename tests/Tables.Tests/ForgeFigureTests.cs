/*
 * Bakes a small puppet, described by a text and SVG drawings, with ArtForge and checks the figure,
 * the atlas and the rendered frames that come out. The constructor lays down a valid set of files;
 * tests then replace a word or a file and call Bake, which bakes the whole folder and reads the
 * Doll figure back. Expected numbers follow from the coordinates in Puppet and in the drawings, so
 * these have to be changed together. Mistakes must surface as a ContentException that names file
 * and line.
 */
using System.Numerics;
using SkiaSharp;
using Vexa.Engine;
using Vexa.Forge;

namespace Vexa.Tables.Tests;

public sealed class ForgeFigureTests : IDisposable
{
    private const string Puppet = """
        ground 50 90
        bone root 50 90
        bone arm  60 40 root
        slot body root
        slot hand arm
        mount Wing root
        slot hat  arm -
        skin gold gold.svg
        clip wave 1 loop
          arm  turn  0:10 0.5:-10/Linear
          arm  scale 0.2:2
          hand show  0:hand 0.5:fist
          event 0.5 DoCast 2
          event 0 PlayOneShotSound whoosh
        """;

    private const string Frames = "figure ArtRaw/Doll/Doll\nlayer Character\nbox 20 40\nclips wave";

    private readonly string root = Directory.CreateTempSubdirectory("vexa-figure-").FullName;

    /// <summary>
    /// The palette is empty, so a test that wants named looks must write its own. In the main
    /// drawing fist is hidden, yet it has to be baked because the clip shows it later.
    /// </summary>
    public ForgeFigureTests()
    {
        Directory.CreateDirectory(Folder);
        File.WriteAllText(Path.Combine(root, "Art", "palette.css"), "");
        File.WriteAllText(Path.Combine(Folder, "Doll.puppet"), Puppet);
        File.WriteAllText(Path.Combine(Folder, "Doll.svg"), Svg("""
            <rect id='body' x='40' y='50' width='20' height='40'/>
            <rect id='hand' x='60' y='30' width='10' height='10'/>
            <g id='fist' display='none'><rect x='55' y='35' width='10' height='10'/></g>
            """));
        File.WriteAllText(Path.Combine(Folder, "gold.svg"), Svg("<rect id='hand' x='60' y='40' width='30' height='10'/>"));
    }

    public void Dispose() => Directory.Delete(root, true);

    [Fact]
    public void A_drawing_and_its_text_become_a_figure()
    {
        var figure = Bake();
        // Bones are stored relative to their parent with y upwards: arm at (60, 40) under root at
        // (50, 90) gives (60 - 50, 90 - 40) = (10, 50).
        Assert.Equal([new FigureBone("root", -1, default), new FigureBone("arm", 0, new Vector2(10, 50))], figure.Bones);
        Assert.Equal([new FigureSlot("body", 0, "body"), new FigureSlot("hand", 1, "hand"), new FigureSlot("hat", 1, null)], figure.Slots);
        // The mount hangs on bone 0, and its 2 matches the two slots written before it; hat comes
        // after.
        Assert.Equal([new FigureMount("Wing", 0, 2)], figure.Mounts);

        var clip = Assert.Single(figure.Clips);
        // Events come out by time, not in the order written. A number behind the name fills the
        // numeric argument, a word the text.
        Assert.Equal([new ClipEvent(0, "PlayOneShotSound", 0, "whoosh"), new ClipEvent(0.5f, "DoCast", 2)], clip.Events);
        // The clip loops over 1 second, so after the last key at 0.5 the value runs back towards
        // the first: at 0.75 it is halfway from -10 to 10, which is 0.
        Assert.Equal([10, 0, -10, 0], new[] { 0, 0.25f, 0.5f, 0.75f }.Select(time => clip.Tracks[0].ValueAt(time).X));
        // Shown parts switch at the key itself without blending: 0.49 still gives hand, 0.5 gives
        // fist.
        Assert.Equal(["hand", "fist"], new[] { 0.49f, 0.5f }.Select(clip.Tracks[2].TextAt));
    }

    [Fact]
    public void A_part_lies_with_its_pivot_on_its_bone_and_a_skin_replaces_it()
    {
        var figure = Bake();
        using var atlas = new BakedAtlas(Path.Combine(root, "out", figure.Atlas + ".atlas"));
        // Pivots are fractions of the piece counted from its lower left. The arm bone at (60, 40)
        // is the lower left corner of hand, the middle of fist (55 to 65, 35 to 45) and the upper
        // left corner of the gold hand, hence (0, 0), (0.5, 0.5) and (0, 1).
        Assert.Equal((10f, 10f, 0f, 0f), Look(atlas.Pieces["hand"]));
        Assert.Equal((10f, 10f, 0.5f, 0.5f), Look(atlas.Pieces["fist"]));
        Assert.Equal((30f, 10f, 0f, 1f), Look(atlas.Pieces[figure.SpriteOf("hand", "gold")]));
        // A part that the skin does not draw, and a skin that does not exist, both fall back to
        // the plain part.
        Assert.Equal("body", figure.SpriteOf("body", "gold"));
        Assert.Equal("hand", figure.SpriteOf("hand", "unknown"));

        static (float, float, float, float) Look(BakedAtlas.Piece piece) => (piece.Size.Width, piece.Size.Height, piece.Pivot.X, piece.Pivot.Y);
    }

    /// <summary>
    /// Twin borrows Doll's text and drawing and exchanges colours. 'green=red' must catch the class
    /// on body as well as the same colour written out on hand, even in other letter case; fist is
    /// exchanged by bare hex values. The crowd line is what makes frames appear for Twin.
    /// </summary>
    [Fact]
    public void A_puppet_like_another_needs_no_drawing_but_its_colours()
    {
        File.WriteAllText(Path.Combine(root, "Art", "palette.css"), ".green { fill: #00FF00; } .red { fill: #FF0000; }");
        File.WriteAllText(Path.Combine(Folder, "Doll.svg"), Svg("<rect id='body' class='green' x='40' y='50' width='20' height='40'/><rect id='hand' x='60' y='30' width='10' height='10' fill='#00ff00'/><rect id='fist' x='60' y='30' width='10' height='10' fill='#123456'/>"));
        var monsters = Path.Combine(root, "Art", "ArtRaw", "Skeleton", "Monster", "Twin");
        Directory.CreateDirectory(monsters);
        File.WriteAllText(Path.Combine(monsters, "Twin.puppet"), "like ../../../Doll/Doll.puppet\ncolours green=red 123456=654321\nbody 20 40 30\ncrowd wave");
        Bake();
        Check(("body", 0xFFFF0000), ("hand", 0xFFFF0000), ("fist", 0xFF654321));
        Assert.True(File.Exists(Path.Combine(root, "out", "Frame", "Monster", "Twin.frames")));

        // Unless it has one.
        File.WriteAllText(Path.Combine(monsters, "Twin.svg"), File.ReadAllText(Path.Combine(Folder, "Doll.svg")).Replace("class='green'", "fill='#0000ff'", StringComparison.Ordinal));
        // Body is now blue in Twin's own drawing, which proves that this drawing is used; hand
        // still turns red, so the exchange applies to it too.
        Bake();
        Check(("body", 0xFF0000FF), ("hand", 0xFFFF0000));

        void Check(params (string Part, uint Colour)[] parts)
        {
            using var atlas = new BakedAtlas(Path.Combine(root, "out", "ArtRaw", "Skeleton", "Monster", "Twin", "Twin_Atlas.atlas"));
            Assert.All(parts, part => Assert.True(IsNear(MiddleOf(atlas.Pieces[part.Part]), part.Colour), part.Part));
        }

        // Packed pictures are almost what was drawn.
        static bool IsNear(SKColor found, SKColor wanted) =>
            Math.Abs(found.Red - wanted.Red) + Math.Abs(found.Green - wanted.Green) + Math.Abs(found.Blue - wanted.Blue) < 8;

        // Reads one pixel at the centre of the piece within its page, well away from edges that
        // smoothing could tint.
        static SKColor MiddleOf(BakedAtlas.Piece piece)
        {
            using var pixels = SKBitmap.FromImage(piece.Page);
            return pixels.GetPixel((int)piece.Pixels.MidX, (int)piece.Pixels.MidY);
        }
    }

    /// <summary>
    /// The second case adds a third number to the box, which lifts its lower edge by 6, and a pace
    /// of 25, which over the clip's 1 second gives 25 pictures.
    /// </summary>
    [Theory]
    [InlineData("20 40", 14, 0)]
    [InlineData("20 40 6\npace 25", 25, 6)]
    public void A_clip_is_rendered_to_frames_round_the_ground_point(string box, int pictures, float lift)
    {
        WriteFrames(Frames.Replace("20 40", box, StringComparison.Ordinal));
        Bake();
        Assert.StartsWith("""{"layer":"Character","clips":[{"name":"wave","loop":true,"during":1,"sprites":["wave0","wave1",""", File.ReadAllText(Path.Combine(root, "out", "Frame", "Doll.frames")));
        using var atlas = new BakedAtlas(Path.Combine(root, "out", "Frame", "Doll.atlas"));
        Assert.Equal(pictures, atlas.Pieces.Count);
        var frame = atlas.Pieces["wave0"];
        // At rest the drawing spans 60, from the ground at 90 to the hand's top at 30; the arm's
        // scale and turn make it taller.
        Assert.InRange(frame.Size.Height, 60, 80);
        // The border is what surrounds a box of 20 by 40 centred on the pivot, in the order left,
        // bottom, right, top. With a frame 50 wide and a pivot at 0.5, left is 25 - 10 = 15 and
        // right is 50 - 15 - 20 = 15.
        var (left, bottom) = (frame.Pivot.X * frame.Size.Width - 10, frame.Pivot.Y * frame.Size.Height + lift);
        var border = $"[{left:0.###},{bottom:0.###},{frame.Size.Width - left - 20:0.###},{frame.Size.Height - bottom - 40:0.###}]";
        Assert.Contains("\"border\":" + border, File.ReadAllText(Path.Combine(root, "out", "Frame", "Doll.atlas")));
    }

    [Theory]
    [InlineData("bone arm", "bone arn", "Doll.puppet:5: there is no bone \"arm\"")]
    [InlineData("0.5:-10/Linear", "1.5:-10", "Doll.puppet:10: 1.5 lies outside the clip's 1 seconds")]
    [InlineData("/Linear", "/Liniar", "Doll.puppet:10: there is no easing \"Liniar\"")]
    [InlineData("arm  turn", "leg  turn", "Doll.puppet:10: there is no bone \"leg\"")]
    [InlineData("hand show", "arm  show", "Doll.puppet:12: there is no slot \"arm\"")]
    [InlineData("0.5:fist", "0.5:first", "asks for a group \"first\"")]
    [InlineData("skin gold gold.svg", "skin gold", "Doll.puppet:8: \"skin\" needs more words")]
    [InlineData("skin gold gold.svg", "like Doll.puppet", "Doll.puppet:8: this text takes in itself")]
    [InlineData("skin gold gold.svg", "colours 123456=654321", "Doll.puppet:1: \"colours\" exchanges \"123456\", which Doll.svg does not have")]
    [InlineData("skin gold gold.svg", "colours green=red", "Doll.puppet:1: there is no look \"green\" in palette.css")]
    public void A_mistake_is_told_with_its_place(string right, string wrong, string message)
    {
        File.WriteAllText(Path.Combine(Folder, "Doll.puppet"), Puppet.Replace(right, wrong, StringComparison.Ordinal));
        Assert.Contains(message, Assert.Throws<ContentException>(Bake).Message);
    }

    [Theory]
    [InlineData("Doll/Doll", "Nobody", "Doll.frames:1: there is no figure ArtRaw/Nobody")]
    [InlineData("layer", "layers", "Doll.frames:1: there must be a line \"layer\" with 1 word(s) behind it")]
    [InlineData("20 40", "20 high", "Doll.frames:3: \"high\" is not a number")]
    [InlineData("wave", "wink", "Doll.frames:4: ArtRaw/Doll/Doll has no clip \"wink\"")]
    [InlineData("box", "layer", "Doll.frames:3: there is a line \"layer\" already")]
    public void A_mistake_in_frames_is_told_with_its_place(string right, string wrong, string message)
    {
        WriteFrames(Frames.Replace(right, wrong, StringComparison.Ordinal));
        Assert.Contains(message, Assert.Throws<ContentException>(Bake).Message);
    }

    private string Folder => Path.Combine(root, "Art", "ArtRaw", "Doll");

    private void WriteFrames(string text)
    {
        Directory.CreateDirectory(Path.Combine(root, "Art", "Frame"));
        File.WriteAllText(Path.Combine(root, "Art", "Frame", "Doll.frames"), text);
    }

    private FigureData Bake()
    {
        ArtForge.Bake(root, Path.Combine(root, "out"));
        using var file = File.OpenRead(Path.Combine(root, "out", "ArtRaw", "Doll", "Doll_SkeletonData.figure"));
        return FigureDataFile.Read(file);
    }

    /// <summary>
    /// One unit of this 100 by 100 canvas comes out as one unit of piece size, which lets the tests
    /// compare sizes with the rectangles directly.
    /// </summary>
    private static string Svg(string body) => $"<svg xmlns='http://www.w3.org/2000/svg' viewBox='0 0 100 100'>{body}</svg>";
}
