using System.Numerics;
using Vexa.Engine;
using Vexa.Engine.Drawing;

namespace Vexa.Studio;

/// <summary>What the drawing scenes have in common.</summary>
internal static class Stage
{
    public static Camera AddCamera(Scene scene)
    {
        var camera = scene.Add("Camera").Add<Camera>();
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
