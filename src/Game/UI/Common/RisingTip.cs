using Vexa.Engine.UI;

namespace Vexa.Game.UI;

/// <summary>Base of tips that rise, stay for a moment and fade; then the next one can use them.</summary>
public abstract class RisingTip : UIWindow
{
    private const double FadeSeconds = 0.2;

    /// <summary>Starts anew, also while the tip is still on its way.</summary>
    protected void Rise(Node plane, float height, double seconds, double staySeconds, Ease ease = Ease.OutCubic, double wait = 0)
    {
        Tween.StopAll(plane);
        Node.Active = true;
        plane.LocalPosition = Vector3.Zero;
        var group = plane.GetOrAdd<PanelGroup>();
        group.Alpha = 0;
        Tween.Of(plane)
            .Wait(wait)
            .Fade(group, 1, 0)
            .Move(plane, new Vector2(0, height), seconds, ease)
            .Wait(staySeconds)
            .Fade(group, 0, FadeSeconds)
            .Then(HideSef);
    }

    protected void HideSef()
    {
        UIMgr?.CollectTip(this);
        Node.Active = false;
    }
}
