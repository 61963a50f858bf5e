/*
 * Checks the order in which SceneRenderer draws a tree of nodes. Show adds nodes with a
 * SpriteView, and Drawn lets the renderer draw at once, without a step of the scene, and turns the
 * owner of each quad back into a node's name. The expected strings therefore read from the back of
 * the picture to the front. Three small components stand in for a canvas, a drawable that carries
 * another node, and one that fails.
 */
using System.Numerics;
using Vexa.Engine.Drawing;

namespace Vexa.Engine.Tests.Drawing;

public sealed class SceneRendererTests : IDisposable
{
    private readonly Scene scene = new();
    private readonly Sprite sprite = new(new Texture("Dot", 1, 1));

    /// <summary>
    /// The scene goes first, as its views use the sprite; the texture was made here and is disposed
    /// here.
    /// </summary>
    public void Dispose()
    {
        scene.Dispose();
        sprite.Texture.Dispose();
    }

    [Fact]
    public void Children_lie_over_parents_and_later_siblings_over_earlier()
    {
        var first = Show("first");
        Show("second");
        Show("child", first);

        Assert.Equal("first child second", Drawn());
    }

    [Fact]
    public void Order_beats_depth_and_depth_beats_the_tree()
    {
        Show("raised").Get<SpriteView>()!.Order = 1;
        Show("near").LocalPosition = new Vector3(0, 0, -1);
        Show("far").LocalPosition = new Vector3(0, 0, 1);
        Show("plain");

        // The nodes are added in another order than they are drawn: greater z lies further back,
        // and order 1 lifts "raised" over even the nearest one.
        Assert.Equal("far plain near raised", Drawn());
    }

    [Fact]
    public void A_group_competes_as_one_and_sorts_its_members_by_themselves()
    {
        var group = scene.Add("group");
        group.Add<SortGroup>().Order = 1;
        Show("top", group).Get<SpriteView>()!.Order = 50;
        Show("bottom", group);
        Show("between").Get<SpriteView>()!.Order = 2;
        Show("under");

        // The group's order of 1 puts both members below "between" with 2. The 50 of "top" counts
        // only against "bottom".
        Assert.Equal("under bottom top between", Drawn());
    }

    [Fact]
    public void Below_a_canvas_orders_are_differences_and_move_with_it()
    {
        var lower = AddWindow("lower", 1000);
        Show("plate", lower);
        // Within the canvas at 1000 this is a difference of 1, enough to lie over "frame" although
        // that is much nearer.
        Show("figure", lower).Get<SpriteView>()!.Order = 1001;
        Show("frame", lower).LocalPosition = new Vector3(0, 0, -9);
        var upper = AddWindow("upper", 1010);
        Show("other", upper);
        Assert.Equal("plate frame figure other", Drawn());

        lower.Get<Window>()!.Order = 1020;

        Assert.Equal("other plate frame figure", Drawn());
        // The difference of 1 is kept when the canvas moves, so the order reads 1020 + 1.
        Assert.Equal(1021, lower.Find("figure")!.Get<SpriteView>()!.Order);
    }

    [Fact]
    public void A_mounted_node_is_drawn_once_among_its_carriers_quads()
    {
        var carrier = scene.Add("carrier");
        var wing = Show("wing", carrier);
        // The wing is both a child of the carrier and mounted in it, so without special care it
        // would be drawn twice.
        carrier.Add(new Carrier { Mounted = wing });
        Show("after");

        // Both quads of the carrier have the same owner, so they are told apart by their left
        // edge: 0 for the body, 1 for the arm. Null leaves the name to the table of views.
        Assert.Equal("body wing arm after", Drawn(
            quad => quad.Owner == carrier.Get<Carrier>()!.Id ? quad.Corners.BottomLeft.X == 0 ? "body" : "arm" : null));
    }

    [Fact]
    public void What_fails_to_draw_costs_only_itself()
    {
        using var log = new LogGuard();
        scene.Add("broken").Add<Broken>();
        Show("whole");

        Assert.Equal("whole", Drawn());
        // The exception is logged and not thrown on, so the node after it is still drawn.
        Assert.Contains("Exception: InvalidOperationException: broken", log.Lines);
    }

    /// <summary>
    /// Without a parent the node becomes a root of the scene, after those already there.
    /// </summary>
    private Node Show(string name, Node? parent = null)
    {
        var node = parent.Exists() ? new Node(name, parent) : scene.Add(name);
        node.Add<SpriteView>().Sprite = sprite;
        return node;
    }

    private Node AddWindow(string name, int order)
    {
        var node = scene.Add(name);
        node.Add<Window>().Order = order;
        return node;
    }

    /// <summary>
    /// Quads whose owner has no SpriteView must be named by nameOf, otherwise the lookup throws.
    /// </summary>
    private string Drawn(Func<Quad, string?>? nameOf = null)
    {
        var renderer = scene.System<SceneRenderer>();
        renderer.Draw();
        var list = renderer.List;
        var owners = scene.FindAll<SpriteView>().ToDictionary(view => (long)view.Id, view => view.Node.Name);
        return string.Join(' ', Enumerable.Range(0, list.Count).Select(rank => nameOf?.Invoke(list[rank]) ?? owners[list[rank].Owner]));
    }

    private sealed class Window : Component, IDrawScope
    {
        public int Order { get; set; }

        public int? CanvasOrder => Order;

        /// <summary>
        /// What lies below this node is sorted within a canvas at this order.
        /// </summary>
        public void Enter(ref DrawContext context) => context.EnterCanvas(Order, SortingLayer.Default, null);
    }

    private sealed class Carrier : Component, IDrawable
    {
        public Node? Mounted { get; init; }

        /// <summary>
        /// The order of the three calls is what the test checks: the mounted node has to land
        /// between the two quads.
        /// </summary>
        public void Draw(in DrawContext context)
        {
            context.Add(null, Rect.Unit, Colour.White);
            context.DrawMounted(Mounted!);
            context.Add(null, new Rect(1, 0, 1, 1), Colour.White);
        }
    }

    private sealed class Broken : Component, IDrawable
    {
        public void Draw(in DrawContext context) => throw new InvalidOperationException("broken");
    }
}
