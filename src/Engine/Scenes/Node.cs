using System.Diagnostics;
using System.Runtime.InteropServices;

namespace Vexa.Engine;

/// <summary>A place in the tree and in the world; components give it looks and behaviour.</summary>
public partial class Node : SceneObject
{
    /// <summary>Nodes on this layer are unseen by pointers and triggers.</summary>
    public const int UnseenLayer = 2;

    [ThreadStatic] private static Stack<List<Node>>? spareLists;

    /// <summary>Shared by all that have nothing below them, as most of a crowd: one list is read quickly, a thousand are not.</summary>
    private static readonly WalkedList<Node> NoChildren = [];

    private WalkedList<Node> children = NoChildren;
    private readonly WalkedList<Component> components = [];
    private Component[]? drawing;
    private Node? parent;
    private Scene? scene;
    private string name;
    private bool active = true;
    private string? clockName;

    /// <summary>A node outside any scene; <see cref="Scene.Add{T}"/> or a parent brings it into one.</summary>
    public Node(string name = "Node") => this.name = name;

    /// <summary>A node below another one.</summary>
    public Node(string name, Node parent) : this(name) => SetParent(parent, keepPlace: false);

    [Setting]
    public string Name
    {
        get => name;
        set { if (!Refuses()) name = value; }
    }

    [Setting]
    public string Tag
    {
        get;
        set { if (!Refuses()) field = value; }
    } = "";

    /// <summary>A number for filters; see <see cref="UnseenLayer"/>.</summary>
    [Setting]
    public int Layer
    {
        get;
        set { if (!Refuses()) field = value; }
    }

    /// <summary>The node above; none on the top level.</summary>
    public Node? Parent => parent is { IsRoot: true } ? null : parent;

    public IReadOnlyList<Node> Children => OwnChildren;

    public IReadOnlyList<Component> Components => components;

    /// <summary>The scene in which the node stands; asking a template for it is a mistake.</summary>
    public Scene Scene => scene ?? throw new InvalidOperationException($"{this} stands outside any scene.");

    public bool IsInScene => scene is not null && !Gone;

    /// <summary>The node's own flag; what is below an inactive node is hidden with it.</summary>
    [Setting]
    public bool Active
    {
        get => active;
        set
        {
            if (active == value || Refuses())
                return;
            active = value;
            parent?.ChildrenChanged();
            UpdateActivity();
        }
    }

    /// <summary>Active itself, as are all above it, and part of a scene.</summary>
    public bool IsActiveInTree { get; private set; }

    /// <summary>Names the clock for this node and all below it.</summary>
    [Setting("clock")]
    public string? ClockName
    {
        get => clockName;
        set { if (!Refuses()) clockName = value; }
    }

    public Clock Clock
    {
        get
        {
            for (var node = this; node is not null; node = node.parent)
            {
                if (node.clockName is { } named)
                    return Scene.Clocks[named];
            }
            return Scene.Clocks.Engine;
        }
    }

    public bool SurvivesSceneChange { get; set; }

    /// <summary>Place among its siblings; setting it moves the node.</summary>
    public int Index
    {
        get => parent?.children.IndexOf(this) ?? 0;
        set
        {
            if (parent is null || Refuses())
                return;
            parent.children.Remove(this);
            parent.children.Insert(Math.Clamp(value, 0, parent.children.Count), this);
            parent.ChildrenChanged();
        }
    }

    public string PathInTree => Parent is { } above ? $"{above.PathInTree}/{name}" : name;

    internal bool IsRoot { get; private init; }

    private WalkedList<Node> OwnChildren => ReferenceEquals(children, NoChildren) ? children = [] : children;

    /// <summary>A tween may run for this node or something on it.</summary>
    internal bool IsTweened { get; set; }

    /// <summary>The last picture in which another one drew this node at a place of its own.</summary>
    internal long MountedIn { get; set; }

    internal Scene? SceneOrNone => scene;
    internal IReadOnlyList<Component> ComponentsAsLeft => components;

    /// <summary>The children for walks that happen all the time: nothing is allocated.</summary>
    internal ReadOnlySpan<Node> ChildSpan => CollectionsMarshal.AsSpan(children);

    internal ReadOnlySpan<Component> ComponentSpan => CollectionsMarshal.AsSpan(components);

    /// <summary>Those of the components that draw or frame something: the renderer walks them in every step.</summary>
    internal Component[] Drawing => drawing ??= [.. components.Where(static component => component.Drawable is not null || component.DrawScope is not null)];

    public void MoveToFirst() => Index = 0;

    public void MoveToLast() => Index = int.MaxValue;

    /// <summary>Puts the node below another one; none means the top level. Its place in the world stays, or else the one that it has from its parent.</summary>
    public void SetParent(Node? target, bool keepPlace = true)
    {
        target ??= scene?.RootNode;
        if (Refuses("parent"))
            return;
        if (target is { Gone: true })
        {
            EngineLog.Warning($"{this} cannot move below {target}, which is destroyed.");
            return;
        }
        for (var above = target; above is not null; above = above.parent)
        {
            if (ReferenceEquals(above, this))
                throw new InvalidOperationException($"{this} cannot stand below itself.");
        }
        var place = keepPlace && parent is not null ? WorldPlace : default(Placement?);
        var former = parent;
        former?.children.Remove(this);
        parent = target;
        target?.OwnChildren.Add(this);
        if (!ReferenceEquals(scene, target?.scene))
            EnterScene(target?.scene);
        Unsettle();
        if (place is { } stay)
            WorldPlace = stay;
        former?.ChildrenChanged();
        target?.ChildrenChanged();
        UpdateActivity();
    }

    /// <summary>Adds a component; when the node is active, its creation hook runs inside this call.</summary>
    public T Add<T>() where T : Component, new() => Add(new T());

    public Component Add(Type type) => Add((Component)Activator.CreateInstance(type)!);

    public T Add<T>(T component) where T : Component
    {
        if (Gone)
            throw new InvalidOperationException($"{this} is destroyed and takes no {typeof(T).Name}.");
        Attach(component, components.Count);
        if (IsActiveInTree)
            component.Appear();
        return component;
    }

    /// <summary>Counts as missing from now on, with all below it; the last calls run at the end of the step.</summary>
    public void Destroy()
    {
        if (!Leave())
            return;
        scene?.AddToGrave(this);
    }

    /// <summary>The same, with the last calls inside this call.</summary>
    public void DestroyNow()
    {
        if (!Leave())
            return;
        scene?.BuryNow(this);
    }

    public override string ToString() => $"{GetType().Name} '{PathInTree}'";

    internal static Node MakeRoot(Scene scene) => new("") { IsRoot = true, scene = scene, IsActiveInTree = true };

    private void Attach(Component component, int index)
    {
        Debug.Assert(component.Node is null, "A component belongs to one node.");
        component.Node = this;
        components.Insert(index, component);
        drawing = null;
    }

    internal void Forget(Component component)
    {
        if (Gone)
            return;
        components.Remove(component);
        drawing = null;
    }

    /// <summary>The children, their order or which of them are active changed.</summary>
    protected virtual void ChildrenChanged() { }

    /// <summary>The node became active in the tree, or stopped to be.</summary>
    protected virtual void ActivityChanged() { }

    private bool Leave()
    {
        if (Gone || IsRoot)
            return false;
        var above = parent;
        above?.children.Remove(this);
        MarkGone();
        above?.ChildrenChanged();
        return true;
    }

    private void MarkGone()
    {
        Gone = true;
        IsActiveInTree = false;
        foreach (var component in components)
            component.Gone = true;
        foreach (var child in children)
            child.MarkGone();
    }

    private void EnterScene(Scene? entered)
    {
        scene = entered;
        foreach (var child in children)
            child.EnterScene(entered);
    }

    private void UpdateActivity()
    {
        var now = active && scene is not null && parent is { IsActiveInTree: true };
        if (now == IsActiveInTree)
            return;
        spareLists ??= new Stack<List<Node>>();
        var changed = spareLists.TryPop(out var spare) ? spare : [];
        Collect(changed, now);
        if (now)
            CreateAll(changed);
        for (var i = 0; i < changed.Count; i++)
        {
            var node = changed[i];
            if (node.Gone || node.IsActiveInTree != now)
                continue;
            node.ActivityChanged();
            node.ForEachComponent(static component => component.UpdateShown());
            if (!now)
                node.scene?.Routines.StopAllOf(node);
        }
        changed.Clear();
        spareLists.Push(changed);
    }

    private static void CreateAll(List<Node> nodes)
    {
        for (var i = 0; i < nodes.Count; i++)
        {
            nodes[i].ForEachComponent(static component =>
            {
                if (component.Node.IsActiveInTree)
                    component.Create();
            });
        }
    }

    /// <summary>Begins again when a component has gone meanwhile, so the action must do no harm the second time.</summary>
    private void ForEachComponent(Action<Component> action)
    {
        for (var i = 0; i < components.Count; i++)
        {
            var count = components.Count;
            action(components[i]);
            if (components.Count < count)
                i = -1;
        }
    }

    private void Collect(List<Node> into, bool now)
    {
        IsActiveInTree = now;
        into.Add(this);
        foreach (var child in children)
        {
            if (child.active && child.IsActiveInTree != now)
                child.Collect(into, now);
        }
    }
}
