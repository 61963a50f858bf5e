using System.Numerics;

namespace Vexa.Engine.UI;

/// <summary>Shows where a window stands over something larger, or a progress by the size of its handle.</summary>
public sealed class ScrollBar : Control
{
    private float value;
    private float size = 0.2f;
    private Vector2 grip;

    /// <summary>Where the handle stands, from 0 to 1. Every real change calls the listeners.</summary>
    [Setting]
    public float Value
    {
        get => value;
        set
        {
            var former = this.value;
            SetQuietly(value, size);
            if (former != this.value)
                Changed.Raise(this.value);
        }
    }

    /// <summary>How much of the bar the handle takes.</summary>
    [Setting]
    public float Size
    {
        get => size;
        set => SetQuietly(this.value, value);
    }

    [Setting] public BarDirection Direction { get; set; }

    [Setting] public Panel? Handle { get; set; }

    public Signal<float> Changed { get; } = new();

    /// <summary>Sets place and size of the handle without calling anybody.</summary>
    public void SetQuietly(float value, float size)
    {
        if (Refuses(nameof(Value)))
            return;
        this.value = float.IsNaN(value) ? 0 : Math.Clamp(value, 0, 1);
        this.size = float.IsNaN(size) ? 0 : Math.Clamp(size, 0, 1);
        ShowValue();
    }

    public override bool Handles(PointerKind kind) => kind is PointerKind.Drag || base.Handles(kind);

    protected override void Answer(PointerKind kind, PointerEvent news)
    {
        if (!Handle.Exists() || Handle.Parent is not Panel track || kind is not (PointerKind.Down or PointerKind.Drag))
            return;
        if (kind == PointerKind.Down)
            grip = Handle.Area.Contains(news.PlaceIn(Handle)) ? news.PlaceIn(Handle) - Handle.Area.Centre : Vector2.Zero;
        var middle = Direction.ValueAt(track.Area, news.PlaceIn(track) - grip);
        if (size < 1)
            Value = (middle - size / 2) / (1 - size);
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        ShowValue();
    }

    private void ShowValue()
    {
        var start = value * (1 - size);
        if (Handle.Exists())
            Direction.Span(Handle, start, start + size);
    }
}
