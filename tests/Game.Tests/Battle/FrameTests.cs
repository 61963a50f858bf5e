/*
 * Checks how sprites are animated, measured, read, ordered and placed. The tests that need systems
 * give the sprite manager a frame set with Load, choose the systems with Run, fill the component
 * pools for a few units and then advance with Frame. Results are read from the pools or, for
 * drawing, from the renderer's list through Drawn, where what comes later lies on top. The others
 * call the frame, file or display code directly.
 */
using System.Numerics;
using Vexa.Engine;
using Vexa.Engine.Drawing;
using Vexa.Game.Battle;

namespace Vexa.Game.Tests.Battle;

public class FrameTests : BattleFixture
{
    private readonly Texture texture = new("Sheet", 200, 100);

    /// <summary>
    /// The clip has four sprites in one second, so each shows for 0.25. At 0.25 it is at sprite 1
    /// and at 0.99 at sprite 3; at 1.05 it is back at 0 if it loops and stays at 3 if not.
    /// </summary>
    [Theory]
    [InlineData(true, 0.25, 1)]
    [InlineData(true, 1.05, 0)]
    [InlineData(false, 1.05, 3)]
    [InlineData(true, 0.99, 3)]
    public void A_clip_runs_on_and_loops_or_stays_at_its_end(bool loop, double seconds, int shown)
    {
        Load(new Frame(RenderLayer.Character, Clip("walk", false, 1, 1), Clip("turn", loop, 1, 4)));
        Run(new SpriteAnimationSystem(), new SpriteAnimationJobSystem());
        var entity = Unit();
        Pools.SpriteAnimCache.Add(entity);
        Pools.SpriteIndexCache.Add(entity);
        Pools.SpriteNewStateCache.Add(entity).state = 1;
        Frame(seconds);
        Assert.Equal((1, shown), (Pools.SpriteIndexCache.Get(entity).state, Pools.SpriteIndexCache.Get(entity).stateIndex));

        // Asking for the state that already runs must not start the clip again; only with force
        // does it go back to sprite 0.
        Manager.ChangeFrameState(entity, 1);
        Frame(0);
        Assert.Equal(shown, Pools.SpriteIndexCache.Get(entity).stateIndex);
        Pools.SpriteNewStateCache.Add(entity) = new SpriteNewStateComponent { state = 1, force = true };
        Frame(0);
        Assert.Equal(0, Pools.SpriteIndexCache.Get(entity).stateIndex);
    }

    [Fact]
    public void What_lies_inside_a_sprites_borders_can_be_hit()
    {
        var sprite = new Sprite("Slime", texture, new Rect(0, 0, 200, 100)) { Border = new Border(20, 10, 40, 30) };
        var frame = new Frame(RenderLayer.Character, new FrameClipInfo("walk", true, 0.5f, [sprite]));
        // The borders take 60 off the width and 40 off the height, leaving 140 by 60 pixels. At
        // 100 pixels to a unit, half of that is 0.7 by 0.3, and the middle has moved by 10 pixels
        // on both axes, hence -0.1.
        Assert.Equal(new ContentBorder(new Vector2(0.7f, 0.3f), new Vector2(-0.1f, -0.1f)), frame.GetBorder());
        // An unknown clip name gives 0, the same as the first clip, so the result does not tell
        // whether the name exists.
        Assert.Equal((0.5f, 0, 0), (frame.GetDuration(), frame.GetAnimStateByName("walk"), frame.GetAnimStateByName("die")));
    }

    [Fact]
    public void A_frame_set_is_read_from_its_baked_file()
    {
        var atlas = new Atlas("Slime", [texture], [new Sprite("move0", texture, Rect.Unit), new Sprite("die0", texture, Rect.Unit)]);
        var frame = FrameFile.Read("Frame/Monster/Slime", """
            {"layer":"Boss","clips":[{"name":"move","loop":true,"during":0.6,"sprites":["move0","die0"]},{"name":"die","loop":false,"during":0.4,"sprites":["die0"]}]}
            """u8.ToArray(), atlas);
        // The length is that of the first clip, 0.6, and not the 0.4 of the second.
        Assert.Equal((RenderLayer.Boss, 1, 0.6f), (frame.rendererLayer, frame.GetAnimStateByName("die"), frame.GetDuration()));
        Assert.Equal(["move0", "die0"], frame.clips[0].sprites.Select(sprite => sprite.Name));
        // An unknown layer must be refused with a message that begins with the path, so that the
        // faulty file can be found.
        var wrong = Assert.Throws<InvalidDataException>(() => FrameFile.Read("Frame/X", """{"layer":"Sky","clips":[]}"""u8.ToArray(), atlas));
        Assert.StartsWith("Frame/X: there is no render layer 'Sky'", wrong.Message);
    }

    [Fact]
    public void A_display_without_a_length_of_its_own_lasts_as_long_as_its_particles()
    {
        var display = Scene.Add("Explosion").Add<TemplateContent>();
        display.Node.Add<Particles>().Length = 0.5f;
        new Node("Smoke", display.Node).Add<Particles>().Length = 0.75f;
        // The longest particles count, here the 0.75 of the child and not the 0.5 on the node
        // itself. A length set on the display takes precedence over both.
        Assert.Equal(0.75f, display.GetDuration());
        display.druation = 2;
        Assert.Equal(2, display.GetDuration());
    }

    [Fact]
    public void Sprites_and_nodes_share_one_order_from_the_ground_up()
    {
        Load(new Frame(RenderLayer.Character, Clip("walk", true, 1, 1)));
        Run(new MatrixSystem(), new DrawObjectSystem(), new DrawSpriteInstanceSystem(), new DrawSpriteSingleSystem());
        // The view reaches 100 up and down, so the bullet at 90 is still inside it.
        Scene.Add("Camera").Add<Camera>().HalfHeight = 100;
        Sprite(0, 2);
        var node = Unit(0, 1);
        ref var view = ref Pools.SceneObjectCache.Add(node);
        (view.sceneObject, view.layer) = (Scene.Add("Hero"), (int)RenderLayer.Character);
        view.sceneObject.Add<SpriteView>().Sprite = new Sprite(texture);
        Sprite(0, 0);
        var high = Unit(0, 90);
        Pools.SceneObjectCache.Add(high) = new SceneObjectComponent { sceneObject = Scene.Add("Bullet"), layer = (int)RenderLayer.Bullet };
        Pools.SceneObjectCache.Get(high).sceneObject!.Add<SpriteView>().Sprite = new Sprite(texture);
        var hidden = Sprite(0, 1);
        Manager.SetVisable(false, hidden);
        Frame();
        Frame();
        // Within a layer the higher Y is drawn first, so sprites and nodes mix as 2, 1, 0. The
        // bullet comes last in spite of its 90, because its layer lies above, and the hidden
        // sprite at 1 is missing.
        Assert.Equal([2, 1, 0, 90], Drawn().Select(quad => quad.Corners.Centre.Y));
    }

    [Fact]
    public void The_order_holds_while_the_camera_moves_on()
    {
        Load(new Frame(RenderLayer.Character, Clip("walk", true, 1, 1)));
        Run(new DrawObjectSystem(), new DrawSpriteInstanceSystem());
        var camera = Scene.Add("Camera").Add<Camera>();
        var node = Unit(0, 8);
        Pools.SceneObjectCache.Add(node) = new SceneObjectComponent { sceneObject = Scene.Add("Hero"), layer = (int)RenderLayer.Character };
        Pools.SceneObjectCache.Get(node).sceneObject!.Add<SpriteView>().Sprite = new Sprite(texture);
        Sprite(0, 9);
        Frame();
        // Seen from the camera the two now stand at 0 and -1 instead of 9 and 8. Their order must
        // stay the same.
        camera.Node.Position = new Vector3(0, 9, 0);
        Frame();
        Assert.Equal([9, 8], Drawn().Select(quad => quad.Corners.Centre.Y));
    }

    [Fact]
    public void A_child_moves_turns_and_flips_with_its_parent()
    {
        Load(new Frame(RenderLayer.Character, Clip("walk", true, 1, 1)));
        Run(new MatrixSystem(), new DrawSpriteInstanceSystem());
        // The child's position counts from its parent: (1, 0) becomes (2, 0) by the scale, and a
        // quarter turn clockwise makes it (0, -2), so it is drawn at (5, 3). Flipped and without
        // the turn it is (-2, 0), which gives (3, 5).
        var (parent, child) = (Unit(5, 5), Sprite(1, 0));
        Manager.SetParent(parent, child, syncTransform: true);
        ref var place = ref Pools.TransformCache.Get(parent);
        (place.rotation, place.scale, place.isFlipX) = (MathF.PI / 2, new Vector2(2, 2), false);
        Frame();
        Frame();
        Assert.True(Vector2.Distance(new Vector2(5, 3), Drawn().Single().Corners.Centre) < 1e-5f);
        Pools.TransformCache.Get(parent).rotation = 0;
        Pools.TransformCache.Get(parent).isFlipX = true;
        Frame();
        Frame();
        Assert.True(Vector2.Distance(new Vector2(3, 5), Drawn().Single().Corners.Centre) < 1e-5f);
    }

    [Fact]
    public void A_child_lies_as_deep_as_its_parent()
    {
        Load(new Frame(RenderLayer.Character, Clip("walk", true, 1, 1)));
        Run(new MatrixSystem(), new DrawSpriteInstanceSystem());
        Manager.SetParent(Unit(0, 5), Sprite(0, 1), syncTransform: true);
        Sprite(0, 3);
        Frame();
        Frame();
        // By its own 1 the child would come after the sprite at 3. Under its parent at 5 it stands
        // at 6 and is drawn first.
        Assert.Equal([6, 3], Drawn().Select(quad => quad.Corners.Centre.Y));
    }

    /// <summary>
    /// Only the default set can be loaded; any other path yields null. The loader is set before
    /// Active is called, so that the test's own frames are used.
    /// </summary>
    private static void Load(Frame frame)
    {
        SpriteFrameManager.Instance.Loader = path => path == "Frame/Default" ? frame : null;
        SpriteFrameManager.Instance.Active();
    }

    /// <summary>
    /// A unit is drawn as a sprite only with these two components; Unit alone serves for nodes and
    /// for parents that are not seen.
    /// </summary>
    private int Sprite(float x, float y)
    {
        var entity = Unit(x, y);
        Pools.SpriteIndexCache.Add(entity);
        Pools.SpriteInstanceCache.Add(entity);
        return entity;
    }

    /// <summary>
    /// The time given is for the whole clip and is shared by its sprites.
    /// </summary>
    private FrameClipInfo Clip(string name, bool loop, float during, int count) =>
        new(name, loop, during, [.. Enumerable.Range(0, count).Select(_ => new Sprite(texture))]);

    /// <summary>
    /// Copies the list in the order of drawing, so the first quad lies at the bottom.
    /// </summary>
    private List<Quad> Drawn()
    {
        var list = Scene.System<SceneRenderer>().List;
        return [.. Enumerable.Range(0, list.Count).Select(rank => list[rank])];
    }
}
