using Vexa.Engine;

namespace Vexa.Framework;

/// <summary>Delayed and repeated calls in game time. They end with the node they are linked to, or when their tween is stopped.</summary>
public static class TweenMgr
{
    /// <summary>Calls after each delay, so many times; -1 for without end.</summary>
    public static Tween Delay(float delayTime, Action? action, int loops = 1, Node? linkObj = null)
    {
        return Tween.Of(linkObj is null ? FrameUtility.Behaviour.Node : linkObj).Wait(delayTime).Repeat(loops, action);
    }

    /// <summary>The same with a first call at once, when wished, and another one at the end.</summary>
    public static Tween TmpTimer(float intervalTime, int loops, Action? stepAction, Node? linkObj = null,
        Action? completeAction = null, bool isStartImme = false)
    {
        if (isStartImme && (linkObj is null || linkObj.Exists()))
            stepAction?.Invoke();
        var tween = Delay(intervalTime, stepAction, loops, linkObj);
        return completeAction is null ? tween : tween.Then(completeAction);
    }
}
