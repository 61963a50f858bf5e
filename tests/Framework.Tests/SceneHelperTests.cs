/*
 * Tests the helpers that game code uses on scene nodes: searching, copying components, timed and
 * per-frame calls, parenting, turning, cloning, scaling pictures and particles, and clipping
 * effects. Most tests build a few nodes in the fixture's Scene, call one helper and compare the
 * changed node. Where time matters, Steps advances frames of 1/48 s and the callbacks note their
 * order in calls. The last test goes as far as the renderer and inspects the quads it would draw.
 */
using System.Collections;
using System.Numerics;
using Common;
using Vexa.Engine;
using Vexa.Engine.Drawing;
using Vexa.Engine.UI;

namespace Vexa.Framework.Tests;

public sealed class SceneHelperTests : GameFixture
{
    private readonly List<string> calls = [];

    /// <summary>
    /// Offers a field and two properties, so that copying has to deal with both kinds. Guarded
    /// accepts values up to 9 and throws from 10 on.
    /// </summary>
    private sealed class Values : Component
    {
        private int hidden;
        public float Open;
        public string Text { get; set; } = "";
        public int Guarded { get => hidden; set => hidden = value > 9 ? throw new ArgumentException("too much") : value; }
    }

    [Fact]
    public void Nodes_are_found_by_path_and_by_name()
    {
        // Two nodes are called "Wanted": one below First and one directly below top. First was
        // added earlier, and finding the deeper one proves that a branch is searched to its end
        // before the next sibling.
        var top = Scene.Add("Top");
        var deep = new Node("Wanted", new Node("First", top));
        _ = new Node("Wanted", top);
        Assert.Same(deep, EngineUtil.FindChildByName(top, "Wanted"));
        Assert.Same(deep, top.FindSceneObjectInChildren("First/Wanted"));
        // With returns the outer node, so the search starts one level higher. The path is still
        // found, which means that its first part need not be a direct child.
        Assert.Same(deep, Scene.Add("Above").With(top).FindSceneObjectInChildren("First/Wanted"));
        Assert.Null(EngineUtil.FindChildByName(null, "Wanted"));
    }

    [Fact]
    public void All_that_can_be_written_of_a_component_is_copied_and_one_failure_stops_nothing()
    {
        var (from, to) = (Scene.Add("From"), Scene.Add("To"));
        var source = from.Add<Values>();
        (source.Guarded, source.Open, source.Text) = (5, 1.5f, "x");
        var copy = to.CopyComponentFrom<Values>(from)!;
        Assert.Equal((5, 1.5f, "x"), (copy.Guarded, copy.Open, copy.Text));
        Assert.Same(to, copy.Node);
        Assert.Empty(Complaints);
        // A component missing on the source gives null and one complaint.
        Assert.Null(to.CopyComponentFrom<Camera>(from));
        Assert.Equal("源对象上未找到 Camera 组件。", Assert.Single(Complaints));
    }

    /// <summary>
    /// An interval of 0.1 s takes 5 frames. The first timer calls once at the start and then three
    /// times, so "step" appears four times before "end". The window's call is heard once within the
    /// first six frames and then ends with its node.
    /// </summary>
    [Fact]
    public void Repeated_calls_end_with_their_node()
    {
        var window = Scene.Add("Window");
        TweenMgr.TmpTimer(0.1f, 3, () => calls.Add("step"), null, () => calls.Add("end"), isStartImme: true);
        TweenMgr.Delay(0.1f, () => calls.Add("window"), -1, window);
        Steps(6);
        window.Destroy();
        Steps(20);
        // The node is already destroyed, so even the immediate first call must not happen.
        TweenMgr.TmpTimer(0.1f, 1, () => calls.Add("late"), window, isStartImme: true);
        Steps(20);
        Assert.Equal(["step", "step", "window", "step", "step", "end"], calls);
    }

    /// <summary>
    /// The failing listener is registered first and throws in both frames, which makes two
    /// complaints, yet the listeners behind it and the coroutine still run.
    /// </summary>
    [Fact]
    public void Plain_objects_hear_the_frame_and_one_that_fails_holds_up_nobody()
    {
        FrameUtility.AddLateUpdateListener(() => throw new InvalidOperationException("broken"));
        FrameUtility.AddLateUpdateListener(Once);
        FrameUtility.AddLateUpdateListener(Once);
        FrameUtility.StartCoroutine(Routine());
        // A coroutine runs up to its first yield inside StartCoroutine, before any frame has
        // passed.
        Assert.Equal(["first"], calls);
        Steps(2);
        // The coroutine goes on before the late listeners are called. Once was added twice and is
        // heard twice, and then nothing of it is left.
        Assert.Equal(["first", "second", "late", "late"], calls.Take(4));
        Assert.Equal(4, calls.Count);
        Assert.Equal(2, Complaints.Count);

        void Once()
        {
            calls.Add("late");
            // A delegate made anew from the same method and target equals the registered one, so
            // removal finds it.
            FrameUtility.RemoveLateUpdateListener(Once);
        }

        IEnumerator Routine()
        {
            calls.Add("first");
            yield return null;
            calls.Add("second");
        }
    }

    /// <summary>
    /// A panel takes its parent's size and loses its scale of 3, while a plain node is moved to the
    /// parent's origin. The show argument decides whether the child is active afterwards.
    /// </summary>
    [Fact]
    public void Panels_fill_their_new_parent_and_nodes_lie_at_its_origin()
    {
        var canvas = Scene.Add(new Panel("Canvas"));
        canvas.Add<Canvas>();
        var panel = Scene.Add(new Panel("Panel") { Scale = new Vector2(3) });
        CommonFun.SetSceneObjectParent(canvas, panel, show: true);
        Assert.Equal((canvas.Size, Vector2.One), (panel.Size, panel.Scale));
        var node = Scene.Add("Figure");
        node.LocalPosition = new Vector3(1, 2, 3);
        CommonFun.SetSceneObjectParent(canvas, node, show: false);
        Assert.Equal((Vector3.Zero, false), (node.LocalPosition, node.Active));
        Host.Resize(1024, 768);
        // The result agrees with the screen's proportions measured against 16:9: (1024 / 768) /
        // (16 / 9) = 0.75. A wider screen such as 2340 by 1080 would give about 1.22, but stays at
        // 1.
        Assert.Equal(0.75f, CommonFun.GetAdaptionScale());
        Host.Resize(2340, 1080);
        Assert.Equal(1, CommonFun.GetAdaptionScale());
    }

    [Fact]
    public void Nodes_turn_towards_points_of_the_ground_and_copies_keep_their_place()
    {
        var node = Scene.Add("Node");
        node.Position = new Vector3(1, 5, 1);
        // The two coordinates are X and Z on the ground. From (1, 1) to (3, 1) the way leads along
        // positive X, which is a Y angle of 90.
        node.LookAt2D(new Vector2(3, 1));
        Assert.Equal(90, node.Angles.Y, 0.01f);
        // The target lies straight ahead along Z, at 0 degrees; less the node's own 90 that makes
        // -90, given as 270. The difference in height plays no part.
        Assert.Equal(270, CommonFun.ComputAngle(new Vector3(1, 0, 9), node), 0.01f);
        // Looking at the own position gives no direction, so the angle stays as it was.
        node.LookAt2D(new Vector2(1, 1));
        Assert.Equal(90, node.Angles.Y, 0.01f);
        node.Angles = new Vector3(0, 0, 30);
        var parent = Scene.Add("Parent");
        parent.Turn = 90;
        parent.Position = new Vector3(7, 7, 0);
        // The parent is moved and turned by 90, yet the copy keeps the world position and the
        // world turn of 30. The turn is rounded because it passes through floating-point
        // rotations.
        var copy = SceneObjectUtils.Clone(node, parent, worldPositionStays: true);
        Assert.Equal((node.Position, 30), (copy.Position, MathF.Round(copy.WorldTurn)));
        List<Node> all = [copy, node];
        // Destroys the nodes and also empties the list, so the caller keeps no dead references.
        SceneObjectUtils.Kills(all);
        Assert.Equal((false, false, 0), (copy.Exists(), node.Exists(), all.Count));
    }

    [Fact]
    public void A_picture_blends_its_pixels_in_another_size()
    {
        var texture = new Texture("stripes", 2, 1, [0, 0, 0, 255, 200, 100, 0, 255]);
        var scaled = CommonFun.GetTexByTargetWidth(texture, 4);
        Assert.Equal((4, 2), (scaled.Width, scaled.Height));
        // Reads the red channel of the first row. Pixel centres map to -0.25, 0.25, 0.75 and 1.25
        // in the source, which between 0 and 200 gives 0, 50, 150 and 200 with the ends held at
        // the edge pixels.
        Assert.Equal([0, 50, 150, 200], Enumerable.Range(0, 4).Select(left => (int)scaled.Pixels[left * 4]));
    }

    [Fact]
    public void Samples_count_down_to_their_limit()
    {
        // With a limit of 1 the inner sample is counted in CurrLevel but not in SampleLevel. Its
        // EndSample is still needed, as the two counters come back to 0 only through matching
        // calls.
        TProfiler.SetProfileLevel(1);
        TProfiler.BeginSample("outer");
        TProfiler.BeginSample("inner");
        Assert.Equal((2, 1), (TProfiler.CurrLevel, TProfiler.SampleLevel));
        TProfiler.EndSample();
        TProfiler.EndSample();
        Assert.Equal((0, 0), (TProfiler.CurrLevel, TProfiler.SampleLevel));
    }

    [Fact]
    public void Particles_are_scaled_from_how_they_were_authored()
    {
        var node = Scene.Add("Effect");
        var system = node.Add<Vexa.Engine.Drawing.Particles>();
        system.Size = new Spread(1, 2);
        node.SetParticleSystemScale(2);
        // The second call must give the same size as the first: 1 to 2 becomes 2 to 4, not 4 to 8,
        // because scaling starts from the authored values.
        node.SetParticleSystemScale(2);
        Assert.Equal(new Spread(2, 4), system.Size);
        // For a local system the node's own scale is set instead.
        system.IsLocal = true;
        node.SetParticleSystemScale(3);
        Assert.Equal(new Vector2(3), node.Scale);
    }

    [Fact]
    public void An_effect_stays_within_the_panel_that_it_was_given()
    {
        Scene.Add("Camera").Add<Camera>();
        var effect = Scene.Add("Effect");
        var sparks = new Node("Sparks", effect).Add<Particles>();
        (sparks.Burst, sparks.Life, effect.Position) = (3, 9, new Vector3(4, 0, 0));
        CommonFun.EffectSetMask(effect, Scene.Add(new Panel("Window") { Size = new Vector2(2, 1), Position = new Vector3(4, 0, 0) }));
        Steps(2);
        var renderer = Scene.System<SceneRenderer>();
        renderer.Draw();
        var drawn = renderer.List.Quads;
        Assert.Equal(3, drawn.Length);
        foreach (var spark in drawn)
            Assert.Equal(new Rect(new Vector2(3, -0.5f), new Vector2(5, 0.5f)), spark.Clip);
    }
}

internal static class Nodes
{
    /// <summary>
    /// Moves child below node and returns node, not child, so that calls can be chained on the
    /// parent.
    /// </summary>
    public static Node With(this Node node, Node child)
    {
        child.SetParent(node);
        return node;
    }
}
