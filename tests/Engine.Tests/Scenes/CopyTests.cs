/*
 * Checks how node trees are copied and how instances made from a Template are reset. Tree and
 * TreeWithHolder build the source trees, whose private components hold one example of each kind of
 * data: references into the tree, lists, nested objects, records and events. Tests copy or
 * instantiate a tree, disturb the result, and then compare identities as well as values, because a
 * copy must share no mutable object with its source and a reset must keep the objects that still
 * exist.
 */
using System.Numerics;
using Vexa.Tests;

namespace Vexa.Engine.Tests;

public sealed class CopyTests : IDisposable
{
    private readonly Scene scene = new();

    public void Dispose() => scene.Dispose();

    /// <summary>
    /// The members differ in how they can be copied: public fields, an init-only property, a
    /// private field without the Setting mark and an event with subscribers.
    /// </summary>
    private sealed class Link : Component
    {
        [Setting] public Node? Inside;
        [Setting] public List<Node> Many = [];
        [Setting] public List<Reward> Rewards = [];
        [Setting] public Colour Tint;
        [Setting] public Wave Wave { get; init; } = new();
        private int counter;
        public event Action? Clicked;
        public int Counter { get => counter; set => counter = value; }
        public void Click() => Clicked?.Invoke();
    }

    private sealed class Reward
    {
        [Setting] public int Id;
        [Setting] public Node? Place;
    }

    private sealed record Wave
    {
        [Setting] public int Strength { get; init; }
        [Setting] public List<Reward> Rewards { get; init; } = [];
    }

    private enum Colour { Red, Blue }

    /// <summary>
    /// The child is inactive and off the origin, so that a copy or reset which falls back to
    /// defaults shows up. Inside, Many and the first Reward all point to this same child.
    /// </summary>
    private static Node Tree(out Link link)
    {
        var top = new Node("Top") { Tag = "tagged" };
        var child = new Node("Child", top) { LocalPosition = new Vector3(1, 2, 0), Active = false };
        link = top.Add(new Link { Wave = new() { Strength = 4, Rewards = { new Reward { Id = 8 } } } });
        link.Inside = child;
        link.Many.Add(child);
        link.Rewards.Add(new Reward { Id = 7, Place = child });
        link.Tint = Colour.Blue;
        return top;
    }

    [Fact]
    public void A_copy_takes_settings_and_private_data_along_and_points_into_itself()
    {
        var top = scene.Add(Tree(out var link));
        link.Counter = 3;
        var clicks = 0;
        link.Clicked += () => clicks++;
        var copy = top.CopyInto(scene);
        var twin = copy.Get<Link>()!;
        // Clicking the twin must not reach the handler added to the original, so clicks stays 0.
        twin.Click();
        Assert.Equal("Top(Clone)", copy.Name);
        Assert.Equal(3, twin.Counter);
        Assert.Equal(Colour.Blue, twin.Tint);
        Assert.Equal(0, clicks);
        // References to nodes inside the copied tree are turned to their counterparts in the copy,
        // also within lists and nested objects.
        Assert.Same(copy.Children[0], twin.Inside);
        Assert.Same(copy.Children[0], twin.Many[0]);
        Assert.Same(copy.Children[0], twin.Rewards[0].Place);
        Assert.NotSame(link.Rewards[0], twin.Rewards[0]);
        Assert.Equal(4, twin.Wave.Strength);
        Assert.Equal(8, Assert.Single(twin.Wave.Rewards).Id);
        Assert.NotSame(link.Wave, twin.Wave);
        Assert.NotEqual(top.Id, copy.Id);
    }

    [Fact]
    public void An_instance_goes_back_to_its_template()
    {
        var template = new Template("Things/Top", Tree(out _));
        var node = template.Make(scene);
        var child = node.Children[0];
        // The root's own position is the one change here that survives the reset, so an instance
        // stays where it was placed. The child's changes, the extra node and the second Link are
        // undone.
        node.LocalPosition = new Vector3(5, 5, 0);
        child.Active = true;
        child.LocalPosition = Vector3.Zero;
        new Node("Extra", node).MoveToFirst();
        node.Add<Link>();
        var link = node.Get<Link>()!;
        link.Inside = null;
        link.Counter = 9;
        node.ResetToTemplate();
        Assert.Equal(new Vector3(5, 5, 0), node.LocalPosition);
        Assert.Same(child, Assert.Single(node.Children));
        Assert.False(child.Active);
        Assert.Equal(new Vector3(1, 2, 0), child.LocalPosition);
        // The first Link is kept as the same object and refilled, so references held elsewhere
        // stay valid; only the added one goes.
        Assert.Same(link, Assert.Single(node.Components));
        Assert.Equal(0, link.Counter);
        Assert.Same(child, link.Inside);

        // A destroyed child cannot be revived, so the reset makes a new one and has to point
        // Inside at it.
        child.Destroy();
        node.ResetToTemplate();
        Assert.Equal("Child", Assert.Single(node.Children).Name);
        Assert.Same(node.Children[0], link.Inside);
    }

    [Fact]
    public void An_instance_gets_back_the_components_that_went()
    {
        var top = Tree(out _);
        top.Add<Pointer>().Target = top.Get<Link>();
        top.Children[0].Add<Host>();
        // Tree leaves the child inactive, and components below an inactive node are not created or
        // shown, which the checks on Host at the end need.
        top.Children[0].Active = true;
        var node = new Template("Things/Top", top).Make(scene);
        node.Get<Link>()!.Destroy();
        node.Children[0].Get<Host>()!.Destroy();
        // Destroy takes full effect in the next step, so the reset meets components that are
        // really gone.
        scene.Step();
        node.ResetToTemplate();
        // The new Link must return to its old place before Pointer, and the surviving Pointer must
        // aim at it.
        Assert.Equal([typeof(Link), typeof(Pointer)], node.Components.Select(component => component.GetType()));
        Assert.Same(node.Children[0], node.Get<Link>()!.Inside);
        Assert.Same(node.Get<Link>(), node.Get<Pointer>()!.Target);
        var host = node.Children[0].Get<Host>()!;
        Assert.True(host.IsShown);
        // This field is not copied and would read 0 if OnCreated had not run on the replaced
        // component, after speed had its value.
        Assert.Equal(3, host.SpeedWhenCreated);
    }

    [Fact]
    public void Resetting_leaves_lists_alone_that_belong_to_others()
    {
        List<int> row = [5, 6];
        var holder = new Template("Thing", TreeWithHolder()).Make(scene).Get<Holder>()!;
        // The instance now holds a list that it does not own. A reset that cleared and refilled
        // whatever list it finds would overwrite row.
        holder.Wounds = row;
        holder.Node.ResetToTemplate();
        Assert.Equal([5, 6], row);
        Assert.Equal([1, 2, 3], holder.Wounds);
    }

    private static Node TreeWithHolder()
    {
        var top = new Node("Bullet");
        top.Add<Holder>().Wounds.AddRange([1, 2, 3]);
        return top;
    }

    private sealed class Pointer : Component
    {
        [Setting] public Link? Target;
    }

    [Fact]
    public void Resetting_a_pooled_instance_allocates_nothing()
    {
        var top = TreeWithHolder();
        new Node("Tail", top).Add<Host>();
        var node = new Template("Bullet", top).Make(scene);
        // The first rounds may allocate for work done only once, such as compiling methods and
        // filling caches; only the third is measured.
        Cycle();
        Cycle();
        Assert.Equal(0, Memory.AllocatedBy(Cycle));

        void Cycle()
        {
            node.Active = false;
            node.ResetToTemplate();
            node.Active = true;
        }
    }

    /// <summary>
    /// Holds a list of values, an array, a nested object and a list of objects, so the allocation
    /// test covers each of these shapes.
    /// </summary>
    private sealed class Holder : Component
    {
        [Setting] public List<int> Wounds = [];
        [Setting] public Colour[] Tints = [Colour.Red, Colour.Blue];
        [Setting] public Reward Reward = new() { Id = 3 };
        [Setting] public List<Reward> Rewards = [new() { Id = 4 }];
    }

    private sealed class Host : Component
    {
        [Setting] private float speed = 3;
        [NotCopied] public float SpeedWhenCreated;
        protected override void OnCreated() => SpeedWhenCreated = speed;
        protected override void OnReset() => speed *= 1;
    }
}
