/*
 * Tells a short press from a long one and, during a long one, reports a growing amount. Pointer
 * events only set flags; OnFrame measures the time, lets Begin switch to the long press at the
 * threshold, and then lets Repeat raise the amount at intervals. The long flag outlasts the
 * release, so the click that follows can be ignored.
 */
using Vexa.Engine;
using Vexa.Engine.UI;

namespace Vexa.Game.UI;

/// <summary>A button that, when held, counts faster and faster: for choosing how many.</summary>
public sealed class PointerLongPress : Component, IPointerHandler
{
    /// <summary>Seconds until a press counts as a long one.</summary>
    [Setting] private float durationThreshold = 1;
    [Setting] private float startSpeed = 3;
    [Setting] private float addSpeed = 2;
    [Setting] private float maxValue = 25;

    /// <summary>Seconds between two calls of a long press; 0 calls only once.</summary>
    [Setting] private float callIntervalTime = 0.05f;
    [NotCopied] private bool isDown;
    [NotCopied] private bool isLong;
    /// <summary>
    /// Once the maximum is reached the amount stays there until the next long press, even if a
    /// negative addSpeed would lower it again.
    /// </summary>
    [NotCopied] private bool isAtMost;
    /// <summary>
    /// Counts towards the threshold first, then restarts at 0 to measure the long press itself.
    /// </summary>
    [NotCopied] private float time;
    [NotCopied] private float sinceCall;

    /// <summary>Hears during a long press how much to add.</summary>
    public Signal<int> onLongPress { get; } = new();

    /// <summary>Hears a press that was short.</summary>
    public Signal onClick { get; } = new();

    public static PointerLongPress Get(Node go) => go.GetOrAdd<PointerLongPress>();

    public void SetLongPressParam(float durationThreshold, float startSpeed, float maxValue, float addSpeed, float callIntervalTime) =>
        (this.durationThreshold, this.startSpeed, this.maxValue, this.addSpeed, this.callIntervalTime) =
        (durationThreshold, startSpeed, maxValue, addSpeed, callIntervalTime);

    public bool Handles(PointerKind kind) => kind is PointerKind.Down or PointerKind.Up or PointerKind.Exit or PointerKind.Click;

    public void Handle(PointerKind kind, PointerEvent news)
    {
        if (kind == PointerKind.Click && !isLong)
            onClick.Raise();
        if (kind == PointerKind.Down)
            (isLong, time) = (false, 0);
        // Release, exit and click all end the hold, so a pointer that leaves and returns must
        // press again.
        isDown = kind == PointerKind.Down;
    }

    protected override void OnShown() => (isDown, isLong, time) = (false, false, 0);

    protected override void OnFrame()
    {
        if (!isDown)
            return;
        time += Clock.Step;
        if (isLong)
            Repeat();
        else if (time >= durationThreshold)
            Begin();
    }

    private void Begin()
    {
        (isLong, isAtMost, time, sinceCall) = (true, false, 0, 0);
        if (callIntervalTime <= 0)
            onLongPress.Raise(0);
    }

    private void Repeat()
    {
        sinceCall += Clock.Step;
        if (callIntervalTime <= 0 || sinceCall < callIntervalTime)
            return;
        sinceCall = 0;
        // Distance under steady acceleration, counted from the start of the long press. With the
        // default speeds, 2 seconds give 2 * (3 + 2 * 2 / 2) = 10.
        var value = time * (startSpeed + addSpeed * time / 2);
        isAtMost |= value >= maxValue;
        // Listeners get the whole amount so far, not the growth since the last call, with
        // fractions cut off: early calls may report 0.
        onLongPress.Raise((int)(isAtMost ? maxValue : value));
    }
}
