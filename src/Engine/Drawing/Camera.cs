using System.Numerics;

namespace Vexa.Engine.Drawing;

/// <summary>Shows the world round its node; the node's scale widens the view, its turn tilts it.</summary>
public sealed class Camera : Component
{
    public const float UsualHalfHeight = 5;

    private readonly List<CameraPass> passes = [];
    private SceneRenderer? renderer;

    /// <summary>Half of what the camera shows from bottom to top, in world units.</summary>
    [Setting] public float HalfHeight { get; set; } = UsualHalfHeight;

    /// <summary>Lower ones draw first; interface cameras always come after scene cameras.</summary>
    [Setting] public int Order { get; set; }

    /// <summary>Shows the canvases instead of the scene.</summary>
    [Setting("forInterface")] public bool IsForInterface { get; set; }

    /// <summary>Fills the screen before anything is drawn; transparent leaves what earlier cameras drew.</summary>
    [Setting] public Colour Background { get; set; } = Colour.Clear;

    /// <summary>The screen's width divided by its height.</summary>
    public float Aspect => ScreenSize.X / ScreenSize.Y;

    /// <summary>Half of what the camera shows, to the right and up.</summary>
    public Vector2 HalfSize => new(HalfHeight * Aspect, HalfHeight);

    /// <summary>From the camera's view, -1 to 1 on both axes, to the world.</summary>
    public Matrix3x2 ToWorld => Matrix3x2.CreateScale(HalfSize) * Node.WorldMatrix;

    /// <summary>From the world to the camera's view, -1 to 1 on both axes.</summary>
    public Matrix3x2 ToView => Matrix3x2.Invert(ToWorld, out var inverse) ? inverse : Matrix3x2.CreateScale(0);

    /// <summary>The passes that were on when the last list was made, in the order of the components.</summary>
    internal List<CameraPass> Passes => passes;

    private Vector2 ScreenSize => (renderer ??= Scene.System<SceneRenderer>()).ScreenSize;

    /// <summary>A point of the world on the screen: pixels from the lower left.</summary>
    public Vector2 WorldToScreen(Vector2 point) => WorldToPart(point) * ScreenSize;

    public Vector2 ScreenToWorld(Vector2 pixel) => PartToWorld(pixel / ScreenSize);

    /// <summary>A point of the world in the view: 0 is left and bottom, 1 right and top.</summary>
    public Vector2 WorldToPart(Vector2 point) => (Vector2.Transform(point, ToView) + Vector2.One) / 2;

    public Vector2 PartToWorld(Vector2 part) => Vector2.Transform(part * 2 - Vector2.One, ToWorld);

    internal void FindPasses()
    {
        passes.Clear();
        var components = Node.ComponentsAsLeft;
        for (var i = 0; i < components.Count; i++)
        {
            if (components[i] is CameraPass { IsShown: true } pass)
                passes.Add(pass);
        }
    }

    protected override void OnShown() => (renderer = Scene.System<SceneRenderer>()).Add(this);

    protected override void OnHidden() => Scene.System<SceneRenderer>().Remove(this);
}
