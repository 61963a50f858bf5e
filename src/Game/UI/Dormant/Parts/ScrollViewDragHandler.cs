/*
 * Reports scroll movement through one callback: on each drag event, then on each frame for four
 * seconds after the drag ends. Pointer events switch the per-frame calls on and off, and OnFrame
 * makes them.
 */
using Vexa.Engine.UI;

namespace Vexa.Game.UI;

/// <summary>Calls back while its scroll view is dragged, and for as long as it may glide on afterwards.</summary>
public sealed class ScrollViewDragHandler : Component, IPointerHandler
{
    private const float GlideSeconds = 4;

    [NotCopied] private Action? callBack;
    [NotCopied] private Tween? delay;
    [NotCopied] private bool isUpdate;

    public void InitEvent(Action callback) => callBack = callback;

    bool IPointerHandler.Handles(PointerKind kind) => kind is PointerKind.BeginDrag or PointerKind.Drag or PointerKind.EndDrag;

    void IPointerHandler.Handle(PointerKind kind, PointerEvent news)
    {
        if (kind == PointerKind.Drag)
        {
            callBack?.Invoke();
            return;
        }
        isUpdate = kind == PointerKind.EndDrag;
        // A timer left from an earlier drag would otherwise cut the next glide short.
        delay?.Stop();
        if (isUpdate)
            delay = TweenMgr.Delay(GlideSeconds, () => isUpdate = false, linkObj: Node);
    }

    protected override void OnFrame()
    {
        if (isUpdate)
            callBack?.Invoke();
    }
}
