namespace Vexa.Engine.UI;

/// <summary>A component that answers to pointers. Each event goes to the nearest node at or above the hit that handles its kind.</summary>
public interface IPointerHandler
{
    bool Handles(PointerKind kind);

    void Handle(PointerKind kind, PointerEvent news);
}
