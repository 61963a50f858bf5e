/*
 * Checks how a Figure turns bones, slots, skins, mounts and clips into quads in the renderer's
 * list. The constructor builds one hero with an Animator and a Figure below it, fed by the small
 * puppet from Puppet. Tests change the figure, then call Shown, which steps the scene and names
 * the drawn quads in order; PlaceOf then reads positions from that same list. So PlaceOf needs a
 * step before it, or it answers for the previous picture. Shown takes its names from the field
 * figure, which one test points at a copy.
 */
using System.Collections.Immutable;
using System.Numerics;
using Vexa.Engine.Drawing;
using Vexa.Tests;

namespace Vexa.Engine.Tests;

public sealed class FigureTests : IDisposable
{
    private readonly Scene scene = new();
    private readonly SceneRenderer renderer;
    private readonly Node hero;
    private Figure figure;

    /// <summary>
    /// The tree is complete, with data and entry clip, before the hero joins the scene, so the
    /// first step already plays "idle".
    /// </summary>
    public FigureTests()
    {
        renderer = scene.System<SceneRenderer>();
        hero = new Node("Hero");
        figure = new Node("Skeleton", hero).Add<Figure>();
        figure.Data = Puppet("body", "arm", "sword", "red/arm");
        hero.Add<Animator>().Entry = "idle";
        scene.Add(hero);
    }

    public void Dispose() => scene.Dispose();

    private sealed class Feather : Renderer
    {
        /// <summary>
        /// The texture's name is what Shown reports, as it isn't "Parts".
        /// </summary>
        private readonly Sprite sprite = new(new Texture("feather", 10, 10));

        /// <summary>
        /// The rectangle is centred on the node's origin, so PlaceOf gives the position of the node
        /// itself.
        /// </summary>
        protected override void Draw(in DrawContext context) => context.Add(sprite, new Rect(-1, -1, 2, 2), Colour);
    }

    /// <summary>A body with an arm that holds a sword at its end, and a place for wings between body and arm.</summary>
    private static FigureData Puppet(params string[] sprites) => new()
    {
        Name = "Test",
        Atlas = "Test_Atlas",
        Sprites = AtlasOf(sprites),
        Bones = [new("root", -1, new(0, 100)), new("arm", 0, new(50, 0)), new("hand", 1, new(0, 100))],
        Slots = [new("body", 0, "body"), new("arm", 1, "arm"), new("weapon", 2, "sword"), new("hat", 0, null)],
        Skins = [new("red", ImmutableDictionary<string, string>.Empty.Add("arm", "red/arm"))],
        Mounts = [new("Wing", 0, 1)],
        Clips =
        [
            .. ClipText.ReadAll("""
                clip idle 1 loop
                clip wave 1 loop
                  arm turn 0:90
                  weapon order 0:-2
                clip blink 1 loop
                  body show 0:-
                  hat show 0:arm
                clip fade 1 loop
                  root fade 0:0.5
                  arm fade 0:0.5
                """),
        ],
    };

    /// <summary>
    /// Each region starts one pixel further right than the one before, so no two sprites share a
    /// region and Shown can tell them apart although they use the same texture.
    /// </summary>
    private static Atlas AtlasOf(params string[] sprites)
    {
        var texture = new Texture("Parts", 64, 64);
        return new Atlas("Parts", [texture], sprites.Select((name, i) => new Sprite(name, texture, new Rect(i, 0, 10, 20))));
    }

    /// <summary>
    /// Quads from the shared "Parts" texture are named by looking up their region in the figure's
    /// atlas, others by their texture. The figure's data and atlas must be set, as the names are
    /// read from there.
    /// </summary>
    private string Shown()
    {
        scene.Step();
        var list = renderer.List;
        var names = figure.Data!.Sprites!.Names.Append("axe").Append("feather").ToArray();
        var shown = new List<string>();
        for (var i = 0; i < list.Count; i++)
        {
            var quad = list[i];
            shown.Add(quad.Texture!.Name != "Parts" ? quad.Texture.Name
                : names.First(name => figure.Data.Sprites[name]?.Region == quad.Region));
        }
        return string.Join(", ", shown);
    }

    private Vector2 PlaceOf(int rank) => renderer.List[rank].Corners.Centre;

    /// <summary>
    /// An unknown skin falls back to the plain sprites. In "wave" the weapon moves two places
    /// forward, from 2 to 0. In "blink" the body is emptied and the hat, which has no sprite of its
    /// own, shows a second arm after the sword.
    /// </summary>
    [Theory]
    [InlineData("idle", "", "body, arm, sword")]
    [InlineData("idle", "red", "body, red/arm, sword")]
    [InlineData("idle", "unknown", "body, arm, sword")]
    [InlineData("wave", "", "sword, body, arm")]
    [InlineData("blink", "", "arm, sword, arm")]
    public void Slots_show_what_skin_and_clips_say(string clip, string skin, string shown)
    {
        figure.Skin = skin;
        // With no mixing time, the clip alone decides what the next step shows.
        hero.Get<Animator>()!.Player.Play(clip, mix: 0);
        Assert.Equal(shown, Shown());
    }

    [Fact]
    public void Bones_carry_their_parts_with_them()
    {
        Shown();
        // Bone offsets add up at 100 to the unit: (0, 100) + (50, 0) + (0, 100) = (50, 200), which
        // is (0.5, 2).
        Assert.Equal(new Vector2(0.5f, 2), PlaceOf(2));
        hero.LocalPosition = new Vector3(10, 0, 0);
        hero.IsMirrored = true;
        hero.Get<Animator>()!.Player.Play("wave", mix: 0);
        Shown();
        // The sword now comes first. The quarter turn takes the hand's (0, 100) to (-100, 0), so
        // it stands at (-50, 100); mirrored and moved by 10 that is (10.5, 1). Rounding to
        // hundredths absorbs the error of the rotation.
        Assert.Equal(new Vector2(10.5f, 1), Vector2.Round(PlaceOf(0) * 100) / 100);
        hero.Get<Animator>()!.Player.Play("fade", mix: 0);
        Shown();
        // The root's 0.5 reaches all three parts, giving 128. The arm's own 0.5 multiplies with it
        // to 0.25, or 64, but doesn't pass on to the sword.
        Assert.Equal([128, 64, 128], Enumerable.Range(0, 3).Select(rank => (int)renderer.List[rank].Colour.TopLeft.A));
    }

    [Fact]
    public void A_slot_takes_a_foreign_part_gives_it_back_and_is_emptied()
    {
        var axe = new Sprite(new Texture("axe", 40, 80));
        figure.PutIn("weapon", new FigurePart(axe, 2.5f));
        Assert.Equal("body, arm, axe", Shown());
        var bounds = renderer.List[2].Corners.Bounds;
        // 40 x 80 pixels times 2.5 make 100 x 200, which is 1 x 2 units.
        Assert.Equal(new Vector2(1, 2), bounds.Size);
        var kept = figure.PartIn("weapon");
        figure.PutIn("weapon", FigurePart.None);
        Assert.Null(figure.PartIn("weapon"));
        Assert.Equal("body, arm", Shown());
        figure.PutIn("weapon", kept);
        // Filling a slot that doesn't exist is passed over without an exception.
        figure.PutIn("unknown", kept);
        Assert.Equal((axe, false), (figure.PartIn("weapon")!.Sprite, figure.HasSlot("unknown")));
        var twin = hero.CopyInto(scene);
        hero.Destroy();
        // The copy carries the axe too, and still draws it once the first hero is gone.
        Assert.Equal("body, arm, axe", Shown());
        twin.Get<Animator>()!.Player.Play("wave");
        figure = twin.GetBelow<Figure>()!;
        // New data drops the foreign part, while the clip that was playing goes on and keeps the
        // sword in front.
        figure.Data = Puppet("body", "arm", "sword");
        Assert.Equal("sword, body, arm", Shown());
    }

    [Fact]
    public void What_hangs_on_a_mount_moves_and_draws_among_the_parts()
    {
        // The node's name matches the mount "Wing", which places it between the slots body and
        // arm.
        var wing = new Node("Feather", new Node("Wing", figure.Node));
        wing.Add<Feather>();
        wing.LocalPosition = new Vector3(0, 1, 0);
        Assert.Equal("body, feather, arm, sword", Shown());
        // The root's height of 1 plus the feather's own 1.
        Assert.Equal(new Vector2(0, 2), PlaceOf(1));
        figure.PlaceBone("root", new Vector2(300, 0));
        Shown();
        Assert.Equal(new Vector2(3, 1), PlaceOf(1));
        Assert.Equal(new Vector2(3, 0), PlaceOf(0));
        // Null gives the bone back to its data, so the body returns to (0, 1).
        figure.PlaceBone("root", null);
        Shown();
        Assert.Equal(new Vector2(0, 1), PlaceOf(0));
    }

    [Fact]
    public void Figures_of_a_crowd_sort_one_by_one()
    {
        var other = hero.CopyInto(scene);
        other.LocalPosition = new Vector3(0, 0, 1);
        Assert.Equal("body, arm, sword, body, arm, sword", Shown());
        var owners = Enumerable.Range(0, 6).Select(rank => (int)renderer.List[rank].Owner).ToArray();
        // The copy lies deeper and is drawn first. Distinct keeps the order of first appearance,
        // so this also fixes which figure comes first.
        Assert.Equal([other.GetBelow<Figure>()!.Id, figure.Id], owners.Distinct());
    }

    [Fact]
    public void Without_an_animator_a_figure_plays_its_first_clip()
    {
        var pet = new Node("Pet").Add<Figure>();
        pet.Data = figure.Data;
        pet.FirstClip = "wave";
        pet.Node.SetParent(hero);
        scene.Step();
        // The pet sits below the hero too, yet plays its own first clip and not the Animator's.
        Assert.Equal(("wave", "idle"), (pet.Player.ClipOn(0)?.Name, figure.Player.ClipOn(0)?.Name));
        pet.Node.Active = false;
        pet.Node.Active = true;
        // No step lies between showing and asking, so time 0 proves that the clip began again.
        Assert.Equal(("wave", 0), (pet.Player.ClipOn(0)?.Name, pet.Player.TimeOn(0)));
    }

    [Fact]
    public void A_crowd_allocates_nothing()
    {
        for (var i = 0; i < 100; i++)
            hero.CopyInto(scene).Get<Animator>()!.Play(i % 2 == 0 ? "wave" : "fade");
        // These steps let buffers and first-time work settle, so that only a steady step is
        // measured.
        scene.Steps(20);
        Assert.Equal(0, Memory.AllocatedBy(() => scene.Step()));
    }
}
