using System.Numerics;
using Vexa.Engine;
using Vexa.Engine.Drawing;

namespace Vexa.Studio;

/// <summary>What the drawing scenes have in common.</summary>
internal static class Stage
{
    /// <summary>Half of what a scene may fill to the right.</summary>
    private const float HalfWidth = 10;

    /// <summary>Shows the whole stage, whatever shape the window has.</summary>
    public static Camera AddCamera(Scene scene)
    {
        var camera = scene.Add("Camera").Add<Camera>();
        camera.HalfHeight = MathF.Max(Camera.UsualHalfHeight, HalfWidth / camera.Aspect);
        camera.Background = Colour.Parse("#3B3566");
        return camera;
    }

    public static SpriteView Show(Scene scene, Sprite sprite, float x, float y, float scale = 1)
    {
        var view = scene.Add(sprite.Name).Add<SpriteView>();
        view.Sprite = sprite;
        view.Node.LocalPosition = new Vector3(x, y, 0);
        view.Node.Scale = new Vector2(scale);
        return view;
    }
}
