using Vexa.Engine.UI;

namespace Vexa.Game.UI;

/// <summary>A plain stick: its first child is the knob, which stays within the ring that the panel itself draws.</summary>
public sealed class IJoystick : Component, IPointerHandler
{
    private Panel knob = null!;
    private Vector2 centerStartPos;
    private float R;

    /// <summary>Hear the knob's place, counted from the middle.</summary>
    public Action<Vector2>? OnDragAction { get; set; }

    public Action<Vector2>? OnPointDownAction { get; set; }

    public Action? OnPointUpAction { get; set; }

    public bool Handles(PointerKind kind) => kind is PointerKind.Down or PointerKind.Drag or PointerKind.Up;

    public void Handle(PointerKind kind, PointerEvent news)
    {
        if (kind == PointerKind.Up)
        {
            knob.AnchoredPosition = centerStartPos;
            OnPointUpAction?.Invoke();
            return;
        }
        var place = news.PlaceIn(Node);
        if (place.Length() > R)
            place *= R / place.Length();
        knob.AnchoredPosition = place;
        (kind == PointerKind.Down ? OnPointDownAction : OnDragAction)?.Invoke(place);
    }

    protected override void OnCreated()
    {
        knob = (Panel)Node.Children[0];
        centerStartPos = knob.AnchoredPosition;
        R = ((Panel)Node).Width / 2;
    }
}
