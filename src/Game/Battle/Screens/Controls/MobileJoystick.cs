using Vexa.Engine.UI;

namespace Vexa.Game.Battle.Screens;

/// <summary>A stick on the screen: tells each frame how far and where it is pushed, and -1 once it is let go.</summary>
public sealed class MobileJoystick : Component, IPointerHandler
{
    /// <summary>The number of the stick that aims; 0 walks.</summary>
    public const int AimStick = 1;

    private static readonly HashSet<int> held = [];

    private Vector3 startPos;
    private Vector2 touchPos;
    private Vector2 fingerPos;
    private bool isReste = true;
    private Vector2 direction;
    private float normal;

    public event Action<float, Vector2, int>? JoystickEvent;

    /// <summary>Which stick it is.</summary>
    [Setting] public int jobStickIndex { get; set; }

    /// <summary>The base comes along when it is dragged beyond its range.</summary>
    [Setting] public bool isFollowJoy { get; set; }

    /// <summary>The base does not come to the finger. What it is fixed to may move, and the stick then points anew.</summary>
    [Setting] public bool isFixedPos { get; set; }

    [Setting] public bool isAutoResetPos { get; set; }

    /// <summary>Shorter drags push nothing.</summary>
    [Setting] public float saveDragDistance { get; set; } = 0.1f;

    /// <summary>How far the knob goes; half the range's width unless it is said.</summary>
    [Setting] public float dragRangeMax { get; set; }

    /// <summary>The knob shows only while it is touched.</summary>
    [Setting] public bool touchAutoHide { get; set; }

    [Setting] public Panel? main { get; set; }

    [Setting] public Panel? touch { get; set; }

    [Setting] public Panel? range { get; set; }

    /// <summary>Points to where the stick is pushed.</summary>
    [Setting] public Panel? direct { get; set; }

    /// <summary>It is pushed, not just touched.</summary>
    public bool isTouch { get; private set; }

    public static bool IsHeld(int stick) => held.Contains(stick);

    public bool Handles(PointerKind kind) => kind is PointerKind.Down or PointerKind.Drag or PointerKind.Up;

    public void Handle(PointerKind kind, PointerEvent news)
    {
        var place = news.PlaceIn(Node);
        if (kind == PointerKind.Down)
            OnPointerDown(place);
        else if (kind == PointerKind.Drag)
            OnDrag(place);
        else
            ResetState();
    }

    public void ResetState()
    {
        if (isAutoResetPos && main.Exists())
            main.LocalPosition = startPos;
        if (isAutoResetPos && direct.Exists())
            direct.Turn = 0;
        MoveKnob(Vector2.Zero);
        isTouch = false;
        isReste = true;
        held.Remove(jobStickIndex);
        JoystickEvent?.Invoke(-1, Vector2.Zero, jobStickIndex);
        ShowKnob(!touchAutoHide);
    }

    /// <summary>Makes knob and range as large as they are at a share of the way from their largest to their smallest.</summary>
    public void SetTouchArea(Vector2 minT, Vector2 maxT, Vector2 minR, Vector2 maxR, float t)
    {
        t = Math.Clamp(t, 0, 1);
        if (touch.Exists())
            touch.SizeDelta = Vector2.Lerp(maxT, minT, t);
        if (range.Exists())
            range.SizeDelta = Vector2.Lerp(maxR, minR, t);
    }

    protected override void OnCreated()
    {
        if (dragRangeMax == 0)
            dragRangeMax = (range.Exists() ? range : (Panel)Node).Width / 2;
        if (main.Exists())
            startPos = main.LocalPosition;
        ShowKnob(!touchAutoHide);
    }

    protected override void OnFrame()
    {
        if (!isReste && !Scene.Input.HasFocus)
            ResetState();
        if (!isReste && isFixedPos)
            OnDrag(fingerPos);
        if (isTouch)
            JoystickEvent?.Invoke(normal, direction, jobStickIndex);
        if (direct.Exists())
            direct.Active = isTouch;
    }

    protected override void OnHidden()
    {
        if (!isReste)
            ResetState();
    }

    protected override void OnDestroyed()
    {
        held.Remove(jobStickIndex);
        JoystickEvent = null;
    }

    private void OnPointerDown(Vector2 place)
    {
        if (!isFixedPos && main.Exists())
            main.LocalPosition = new Vector3(place, 0);
        ShowKnob(true);
        isReste = false;
        touchPos = place;
        held.Add(jobStickIndex);
        OnDrag(place);
    }

    private void OnDrag(Vector2 place)
    {
        if (isReste)
            return;
        fingerPos = place;
        if (isFixedPos && main.Exists())
            touchPos = main.LocalPosition.AsVector2();
        var pull = place - touchPos;
        var distance = pull.Length();
        direction = distance > 1e-5f ? pull / distance : Vector2.Zero;
        normal = Math.Clamp(distance / dragRangeMax, 0, 1);
        MoveKnob(direction * Math.Min(dragRangeMax, distance));
        if (distance > dragRangeMax && isFollowJoy && main.Exists())
        {
            touchPos = place - direction * dragRangeMax;
            main.LocalPosition = new Vector3(touchPos, 0);
        }
        isTouch = distance >= saveDragDistance;
        if (direct.Exists() && direction != Vector2.Zero)
            direct.Turn = float.RadiansToDegrees(MathF.Atan2(-direction.X, direction.Y));
        if (!isTouch)
            JoystickEvent?.Invoke(0, Vector2.Zero, jobStickIndex);
    }

    private void MoveKnob(Vector2 place)
    {
        if (touch.Exists())
            touch.AnchoredPosition = place;
    }

    private void ShowKnob(bool isShown)
    {
        if (touch.Exists())
            touch.Active = isShown;
    }
}
