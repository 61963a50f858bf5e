/*
 * Tells short presses from long ones and reports a growing amount during a long one. Handle
 * records whether the pointer is down, and OnFrame measures the time: Begin runs once at the
 * threshold, Repeat on later frames of the same hold. A short press raises onClick when its Click
 * arrives.
 */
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
    [NotCopied] private bool _isPointerDown;
    [NotCopied] private bool _longPressTriggered;
    [NotCopied] private bool _isGreaterMaxValue;
    [NotCopied] private float _curTime;
    [NotCopied] private float _curCallTime;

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
        // The long-press flag outlives the release and is cleared by the next Down, so a Click
        // that ends a long press is not raised as a short one.
        if (kind == PointerKind.Click && !_longPressTriggered)
            onClick.Raise();
        if (kind == PointerKind.Down)
            (_longPressTriggered, _curTime) = (false, 0);
        // Up, Exit and Click all end the hold.
        _isPointerDown = kind == PointerKind.Down;
    }

    protected override void OnShown() => (_isPointerDown, _longPressTriggered, _curTime) = (false, false, 0);

    protected override void OnFrame()
    {
        if (!_isPointerDown)
            return;
        _curTime += Clock.Step;
        if (_longPressTriggered)
            Repeat();
        else if (_curTime >= durationThreshold)
            Begin();
    }

    /// <summary>
    /// Time restarts at zero here, so the amount grows from the start of the long press, not from
    /// the touch.
    /// </summary>
    private void Begin()
    {
        (_longPressTriggered, _isGreaterMaxValue, _curTime, _curCallTime) = (true, false, 0, 0);
        if (callIntervalTime <= 0)
            onLongPress.Raise(0);
    }

    private void Repeat()
    {
        _curCallTime += Clock.Step;
        if (callIntervalTime <= 0 || _curCallTime < callIntervalTime)
            return;
        // Any time beyond the interval is dropped, so a frame raises at most one call.
        _curCallTime = 0;
        // Speed summed over time, giving the total so far and not a step. With the defaults, 1
        // second gives 1 * (3 + 1) = 4, and 2 seconds give 2 * (3 + 2) = 10.
        var value = _curTime * (startSpeed + addSpeed * _curTime / 2);
        // Once reached, the maximum holds until the next long press: 4 seconds would give 28, so
        // 25 is sent. Fractions are cut off, so the first calls can send 0.
        _isGreaterMaxValue |= value >= maxValue;
        onLongPress.Raise((int)(_isGreaterMaxValue ? maxValue : value));
    }
}
