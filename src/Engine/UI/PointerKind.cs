namespace Vexa.Engine.UI;

/// <summary>What can happen to a node through fingers, mouse and keyboard.</summary>
public enum PointerKind
{
    /// <summary>The mouse or a finger came over the node.</summary>
    Enter,
    Exit,
    Down,
    Up,
    Click,

    /// <summary>A press began that may become a drag.</summary>
    Grab,
    BeginDrag,
    Drag,
    EndDrag,

    /// <summary>Something that was dragged was let go over the node.</summary>
    Drop,
    Wheel,

    /// <summary>The node has the keyboard from now on.</summary>
    Select,
    UpdateSelected,
    Deselect,
}
