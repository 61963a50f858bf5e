using Vexa.Engine.UI;

namespace Vexa.Game.UI;

public abstract partial class UIWindowBase
{
    /// <summary>How small a window is where its animations begin and end.</summary>
    private const float Least = 0.1f;

    private Tween? animation;
    private int hideTimer;

    public virtual float OpenAnimationDuration => 0.6f;

    public virtual float CloseAnimationDuration => 0.3f;

    /// <summary>A window that grows into place already keeps fingers off what lies beneath it.</summary>
    protected virtual void OpenAnimFunction()
    {
        SetHits(true);
        SetOpenness(Least);
        Fade(0);
        Animate(1, OpenAnimationDuration, Ease.OutQuart).Then(() =>
        {
            SetHits(DefaultTouchEnabled);
            OnAnimationOpen();
        });
    }

    /// <summary>Growing into place or shrinking out of it.</summary>
    private protected bool IsMoving => animation is { IsOver: false };

    protected virtual void CloseAnimFucntion()
    {
        SetHits(false);
        hideTimer = TimerMgr.Instance.AddTimer(_ =>
        {
            hideTimer = 0;
            HideNow();
            if (IsCreated)
                OnAnimationClose();
        }, CloseAnimationDuration);
        Animate(Least, CloseAnimationDuration, Ease.InSine);
    }

    /// <summary>A window that is shown again, or destroyed, while it closes must not be hidden by the old timer.</summary>
    private bool CancelHide()
    {
        if (hideTimer == 0)
            return false;
        TimerMgr.Instance.RemoveTimer(hideTimer);
        hideTimer = 0;
        return true;
    }

    private Tween Animate(float to, float seconds, Ease ease)
    {
        animation?.Stop();
        return animation = Tween.Of(Node, Node.Scene.Clocks.Fixed)
            .Change(Node, static node => node.Scale.X, (_, scale) => SetOpenness(scale), to, seconds, ease);
    }

    private void SetOpenness(float scale)
    {
        Node.Scale = new(scale);
        Fade(scale);
    }

    private void Fade(float alpha)
    {
        if (Node.Get<PanelGroup>() is { } group)
            group.Alpha = alpha;
    }

    private void SetHits(bool taken)
    {
        if (Node.Get<PanelGroup>() is { } group)
            group.TakesHits = taken;
    }
}
