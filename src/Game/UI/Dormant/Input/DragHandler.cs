using Vexa.Engine.UI;

namespace Vexa.Game.UI;

/// <summary>Tells where a drag goes: in the world of the windows, or on the screen for a node on the top level.</summary>
public sealed class DragHandler : Component, IPointerHandler
{
    public delegate void OnDragEvent(Vector3 position, PointerEvent eventData);

    public event OnDragEvent? onBeginDrag;
    public event OnDragEvent? onDrag;
    public event OnDragEvent? onEndDrag;

    public static DragHandler Get(Node go) => go.GetOrAdd<DragHandler>();

    public bool Handles(PointerKind kind) => kind is PointerKind.BeginDrag or PointerKind.Drag or PointerKind.EndDrag;

    public void Handle(PointerKind kind, PointerEvent news)
    {
        var place = new Vector3(Node.Parent is Panel ? news.WorldPlace : news.Place, 0);
        var listeners = kind switch { PointerKind.BeginDrag => onBeginDrag, PointerKind.Drag => onDrag, _ => onEndDrag };
        listeners?.Invoke(place, news);
    }
}
