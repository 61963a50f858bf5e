using System.Numerics;
using Vexa.Engine.Drawing;

namespace Vexa.Engine.UI;

/// <summary>Moves a larger panel behind a window: by finger, wheel, bars and code.</summary>
public sealed class ScrollView : Component, IPointerHandler
{
    /// <summary>Above this speed, in canvas units a second, a tap only stops the content: nobody aims at what flies past.</summary>
    private const float CatchSpeed = 200;

    private readonly ScrollMotion motion = new();
    private Panel? viewport;
    private Vector2 gripPlace;
    private Vector2 gripContent;
    private Vector2 fingerPlace;
    private Vector2 heldContent;
    [NotCopied] private Vector2 reported = new(float.NaN);

    /// <summary>What moves. It may change while the view runs.</summary>
    [Setting] public Panel? Content { get; set; }

    /// <summary>The window; if not named, this node's own rectangle.</summary>
    [Setting]
    public Panel Viewport
    {
        get => viewport.Exists() ? viewport : (Panel)Node;
        set => viewport = value;
    }

    [Setting] public bool Horizontal { get; set; }

    [Setting] public bool Vertical { get; set; } = true;

    /// <summary>Fingers move the content.</summary>
    [Setting] public bool Draggable { get; set; } = true;

    /// <summary>The content glides on when it is let go.</summary>
    [Setting] public bool HasInertia { get; set; } = true;

    /// <summary>The content can be pulled past its ends and springs back.</summary>
    [Setting] public bool IsElastic { get; set; } = true;

    [Setting] public ScrollBar? HorizontalBar { get; set; }

    [Setting] public ScrollBar? VerticalBar { get; set; }

    /// <summary>Canvas units that one notch of the wheel moves.</summary>
    [Setting] public float WheelStep { get; set; } = 120;

    /// <summary>Hears the new position, at most once a step.</summary>
    public Signal<Vector2> Changed { get; } = new();

    public Signal DragBegan { get; } = new();

    public Signal DragEnded { get; } = new();

    public bool IsDragging { get; private set; }

    /// <summary>0 is left or bottom, 1 right or top; what lies outside is held at the ends.</summary>
    public Vector2 Position
    {
        get => new(HorizontalPosition, VerticalPosition);
        set => (HorizontalPosition, VerticalPosition) = (value.X, value.Y);
    }

    public float HorizontalPosition
    {
        get => PositionOn(0);
        set => MoveOn(0, value);
    }

    public float VerticalPosition
    {
        get => PositionOn(1);
        set => MoveOn(1, value);
    }

    internal ScrollMotion Motion => motion;

    /// <summary>Stands still from now on.</summary>
    public void StopMoving() => motion.Stop();

    public bool Handles(PointerKind kind) => kind switch
    {
        PointerKind.Grab or PointerKind.BeginDrag or PointerKind.Drag or PointerKind.EndDrag =>
            Draggable && (Horizontal || Vertical) && Content.Exists(),
        PointerKind.Wheel => Content.Exists() && (Vertical && HiddenSize.Y > 0 || Horizontal && HiddenSize.X > 0),
        _ => false,
    };

    void IPointerHandler.Handle(PointerKind kind, PointerEvent news)
    {
        switch (kind)
        {
            case PointerKind.Grab:
                if (motion.Speed > CatchSpeed)
                    news.ClickTarget = null;
                motion.Stop();
                break;
            case PointerKind.BeginDrag:
                IsDragging = true;
                gripPlace = fingerPlace = news.PlaceIn(Viewport);
                gripContent = heldContent = ContentPlace;
                DragBegan.Raise();
                break;
            case PointerKind.Drag when IsDragging:
                GripAnew();
                fingerPlace = news.PlaceIn(Viewport);
                Drag(fingerPlace - gripPlace);
                heldContent = ContentPlace;
                break;
            case PointerKind.EndDrag when IsDragging:
                IsDragging = false;
                DragEnded.Raise();
                break;
            case PointerKind.Wheel:
                Turn(news.Wheel);
                break;
        }
    }

    protected override void OnCreated()
    {
        Viewport.GetOrAdd<Mask>();
        if (VerticalBar.Exists())
            VerticalBar.Changed.Add(value => VerticalPosition = value);
        if (HorizontalBar.Exists())
            HorizontalBar.Changed.Add(value => HorizontalPosition = value);
    }

    protected override void OnHidden()
    {
        IsDragging = false;
        motion.Stop();
    }

    protected override void OnLate()
    {
        if (!Content.Exists())
            return;
        if (IsDragging)
            GripAnew();
        var place = ContentPlace;
        var (least, most) = Range;
        var next = motion.Advance(place, least, most, Clock.Step, IsDragging, this);
        if (next != place)
            ContentPlace = next;
        Report();
    }

    /// <summary>How much larger the content is than the window; negative when it is smaller.</summary>
    internal Vector2 HiddenSize => ContentArea.Size - Viewport.Size;

    /// <summary>Where the lower left corner of the content may lie.</summary>
    internal (Vector2 Least, Vector2 Most) Range
    {
        get
        {
            var view = Viewport.Area;
            var hidden = HiddenSize;
            var pivot = Content!.Pivot;
            var rest = view.Min - hidden * pivot;
            return (
                new Vector2(hidden.X > 0 ? view.Min.X - hidden.X : rest.X, hidden.Y > 0 ? view.Min.Y - hidden.Y : rest.Y),
                new Vector2(hidden.X > 0 ? view.Min.X : rest.X, hidden.Y > 0 ? view.Min.Y : rest.Y));
        }
    }

    /// <summary>The lower left corner of the content in the window's axes.</summary>
    internal Vector2 ContentPlace
    {
        get => ContentArea.Min;
        set
        {
            var present = Content!.LocalPosition;
            var by = value - ContentArea.Min;
            Content.LocalPosition = new Vector3(present.X + by.X, present.Y + by.Y, present.Z);
        }
    }

    private Rect ContentArea
    {
        get
        {
            var (area, place, scale) = (Content!.Area, Content.LocalPosition.AsVector2(), Content.Scale);
            return new Rect(place + area.Min * scale, place + area.Max * scale);
        }
    }

    /// <summary>The part of the content that shows, but never too little to grab.</summary>
    private static float HandleSize(float view, float whole) => whole > view ? MathF.Max(0.1f, view / whole) : 1;

    /// <summary>Content that grew or was moved under the finger goes on from where it is.</summary>
    private void GripAnew()
    {
        var moved = ContentPlace - heldContent;
        if (moved.LengthSquared() < 0.01f)
            return;
        motion.Follow(moved);
        (gripPlace, gripContent, heldContent) = (fingerPlace, ContentPlace, ContentPlace);
    }

    private void Drag(Vector2 by)
    {
        if (!Horizontal)
            by.X = 0;
        if (!Vertical)
            by.Y = 0;
        var (least, most) = Range;
        var wanted = gripContent + by;
        var held = Vector2.Clamp(wanted, least, most);
        ContentPlace = IsElastic ? held + ScrollMotion.Stretch(wanted - held, Viewport.Size) : held;
    }

    private void Turn(Vector2 notches)
    {
        if (!Vertical || HiddenSize.Y <= 0)
            notches = new Vector2(notches.X != 0 ? notches.X : -notches.Y, 0);
        else if (!Horizontal)
            notches.X = 0;
        motion.Glide(-notches * WheelStep);
    }

    private float PositionOn(int axis)
    {
        if (!Content.Exists())
            return 0;
        var hidden = HiddenSize[axis];
        if (hidden <= 0)
            return Content.Pivot[axis];
        return Math.Clamp((Viewport.Area.Min[axis] - ContentPlace[axis]) / hidden, 0, 1);
    }

    private void MoveOn(int axis, float position)
    {
        if (!Content.Exists() || Refuses("position"))
            return;
        motion.Stop();
        var (least, most) = Range;
        var place = ContentPlace;
        place[axis] = float.Lerp(most[axis], least[axis], float.IsNaN(position) ? 0 : Math.Clamp(position, 0, 1));
        ContentPlace = place;
    }

    private void Report()
    {
        var position = Position;
        var view = Viewport.Size;
        var whole = ContentArea.Size;
        if (VerticalBar.Exists())
            VerticalBar.SetQuietly(position.Y, HandleSize(view.Y, whole.Y));
        if (HorizontalBar.Exists())
            HorizontalBar.SetQuietly(position.X, HandleSize(view.X, whole.X));
        if (position == reported)
            return;
        reported = position;
        Changed.Raise(position);
    }
}
