using Vexa.Engine.Drawing;
using Vexa.Engine.UI;

namespace Vexa.Game.UI;

/// <summary>Base of what acts when its node comes into view.</summary>
public abstract class ViewWatcher : Component
{
    /// <summary>Pixels beyond the edge of the screen that still count as seen.</summary>
    private const float Margin = 100;

    [NotCopied] private bool isSeen;

    protected abstract void OnSeen();

    protected override void OnShown() => isSeen = false;

    protected override void OnLate()
    {
        var drawing = Scene.System<SceneRenderer>();
        var camera = Node.GetAbove<Canvas>().Exists() ? drawing.InterfaceCamera : drawing.MainCamera;
        var place = ScreenPoints.ToScreen(Scene, Node.WorldMatrix.Translation, camera);
        var was = isSeen;
        isSeen = new Rect(default, drawing.ScreenSize).Grow(Margin).Contains(place);
        if (isSeen && !was)
            OnSeen();
    }
}
