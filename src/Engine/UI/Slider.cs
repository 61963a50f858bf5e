using System.Numerics;

namespace Vexa.Engine.UI;

/// <summary>A value between 0 and 1, shown by a bar that fills and a handle that other nodes can ride on.</summary>
public sealed class Slider : Control
{
    private float value;
    private Vector2 grip;
    [Setting("changed")] private BoundCall? Bound { get; set; }

    /// <summary>Every real change calls the listeners; more than 1 shows full.</summary>
    [Setting]
    public float Value
    {
        get => value;
        set
        {
            var former = this.value;
            SetQuietly(value);
            if (former == this.value)
                return;
            Bound?.Invoke();
            Changed.Raise(this.value);
        }
    }

    [Setting] public BarDirection Direction { get; set; }

    /// <summary>Grows with the value: as a panel, or by its image's fill amount when that has one.</summary>
    [Setting] public Panel? Fill { get; set; }

    /// <summary>Moves with the value within the panel that holds it.</summary>
    [Setting] public Panel? Handle { get; set; }

    public Signal<float> Changed { get; } = new();

    private Panel Track => (Handle.Exists() ? Handle.Parent : Fill.Exists() ? Fill.Parent : null) as Panel ?? (Panel)Node;

    /// <summary>Sets the value without calling anybody.</summary>
    public void SetQuietly(float value)
    {
        if (Refuses(nameof(Value)))
            return;
        this.value = float.IsNaN(value) ? 0 : Math.Clamp(value, 0, 1);
        ShowValue();
    }

    public override bool Handles(PointerKind kind) => kind is PointerKind.Drag || base.Handles(kind);

    protected override void Answer(PointerKind kind, PointerEvent news)
    {
        if (kind == PointerKind.Down)
            grip = Handle.Exists() && Handle.Area.Contains(news.PlaceIn(Handle)) ? news.PlaceIn(Handle) - Handle.Area.Centre : Vector2.Zero;
        if (kind is PointerKind.Down or PointerKind.Drag)
            Value = Direction.ValueAt(Track.Area, news.PlaceIn(Track) - grip);
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        ShowValue();
    }

    private void ShowValue()
    {
        if (Fill.Exists())
        {
            if (Fill.Get<Image>() is { Fill: not ImageFill.Whole } image)
                image.FillAmount = value;
            else
                Direction.Span(Fill, 0, value);
        }
        if (Handle.Exists())
            Direction.Span(Handle, value, value);
    }
}
