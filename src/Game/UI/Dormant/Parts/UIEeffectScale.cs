using Vexa.Engine.Drawing;
using Vexa.Engine.UI;

namespace Vexa.Game.UI;

/// <summary>Fits an effect that was made for the usual canvas into the present window, once.</summary>
public sealed class UIEeffectScale : Component
{
    protected override void OnCreated()
    {
        var screen = Scene.System<SceneRenderer>().ScreenSize;
        var aspect = screen.X / screen.Y;
        if (Node.GetAbove<Canvas>().Exists())
            Node.Scale = UIDefine.CanvasSize / new Vector2(screen.X, aspect * screen.Y);
        Destroy();
    }
}
