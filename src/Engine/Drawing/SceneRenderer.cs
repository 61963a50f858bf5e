using System.Numerics;

namespace Vexa.Engine.Drawing;

/// <summary>Walks the tree at the end of each step and fills the draw list.</summary>
public sealed class SceneRenderer : SceneSystem
{
    private readonly List<Camera> cameras = [];
    private long picture;
    private int place;

    /// <summary>What the last step shows.</summary>
    public DrawList List { get; private set; } = new();

    /// <summary>What the step before showed.</summary>
    public DrawList Former { get; private set; } = new();

    /// <summary>The window's size in pixels.</summary>
    public Vector2 ScreenSize { get; set; } = new(1440, 720);

    /// <summary>The scene camera that was shown last; none before the first.</summary>
    public Camera? MainCamera => cameras.FindLast(static camera => !camera.IsForInterface);

    /// <summary>The camera of the canvases.</summary>
    public Camera? InterfaceCamera => cameras.FindLast(static camera => camera.IsForInterface);

    /// <summary>Whether each step fills the list; a run without pictures saves the time.</summary>
    public bool IsOn { get; set; } = true;

    /// <summary>Whether all pictures that are seen or prepared from now on stay ready, however much room they take.</summary>
    public bool KeepsSeen { get; set; }

    /// <summary>The part of the world that the scene's camera shows now.</summary>
    public Rect Seen { get; private set; }

    /// <summary>Fills the list from the tree as it is now.</summary>
    public void Draw()
    {
        (List, Former) = (Former, List);
        List.Clear();
        List.Aspect = ScreenSize.X / ScreenSize.Y;
        picture++;
        place = 0;
        foreach (var camera in cameras)
        {
            camera.FindPasses();
            List.Include(camera);
        }
        Seen = SeenBy(MainCamera);
        var context = new DrawContext { Renderer = this, Alpha = 1, World = Matrix3x2.Identity, Camera = MainCamera };
        foreach (var node in Scene.RootNode.ChildSpan)
            Walk(node, context);
        List.Sort();
    }

    protected internal override void Join() => Scene.At(StepPhase.Draw, () =>
    {
        if (IsOn)
            Draw();
    });

    /// <summary>The upright rectangle of the world round a camera's view.</summary>
    internal Rect SeenBy(Camera? camera) => new Rect(-Vector2.One, Vector2.One).Transform(
        camera?.ToWorld ?? Matrix3x2.CreateScale(Camera.UsualHalfHeight * List.Aspect, Camera.UsualHalfHeight));

    internal void Add(Camera camera) => cameras.Add(camera);

    internal void Remove(Camera camera) => cameras.Remove(camera);

    internal void DrawMounted(Node node, in DrawContext context)
    {
        if (!node.IsActiveInTree || node.MountedIn == picture)
            return;
        node.MountedIn = picture;
        var inner = context;
        var start = List.Count;
        DrawNode(node, inner);
        List.Unite(start, context);
    }

    private void Walk(Node node, in DrawContext above)
    {
        if (node.IsActiveInTree && node.MountedIn != picture)
            DrawNode(node, above);
    }

    private void DrawNode(Node node, DrawContext context)
    {
        place++;
        context.World = node.WorldMatrix;
        context.Depth = context.IsInCanvas ? 0 : node.Depth;
        context.Place = place;
        foreach (var component in node.Drawing)
        {
            if (component is { DrawScope: { } scope, IsShown: true })
                scope.Enter(ref context);
        }
        if (context.Alpha <= 0)
            return;
        if (!context.StartsGroup)
        {
            DrawContent(node, ref context);
            return;
        }
        var (start, group) = (List.Count, context);
        (context.Order, context.StartsGroup) = (0, false);
        DrawContent(node, ref context);
        List.Unite(start, group);
    }

    private void DrawContent(Node node, ref DrawContext context)
    {
        var start = List.Count;
        foreach (var component in node.Drawing)
        {
            if (component is { Drawable: { } drawable, IsShown: true })
                DrawOne(component, drawable, ref context);
        }
        if (!context.Look.AreNone)
            List.Cover(start, context.Look);
        foreach (var child in node.ChildSpan)
            Walk(child, context);
    }

    private void DrawOne(Component component, IDrawable drawable, ref DrawContext context)
    {
        context.Place = ++place;
        context.Owner = component.Id;
        context.IsNew = component.ShownAt == Scene.StepNumber;
        try
        {
            drawable.Draw(context);
        }
        catch (Exception error)
        {
            EngineLog.Exception(error);
        }
    }
}
