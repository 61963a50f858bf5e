using System.Numerics;
using Vexa.Engine.Drawing;

namespace Vexa.Engine.UI;

/// <summary>One finger, or the mouse, and what it does. The same object serves all its events, so copy what you want to keep.</summary>
public sealed class PointerEvent(int finger)
{
    public int Finger { get; } = finger;

    /// <summary>Screen pixels from the lower left.</summary>
    public Vector2 Place { get; internal set; }

    /// <summary>How far it moved since the last event.</summary>
    public Vector2 Moved { get; internal set; }

    /// <summary>Where the press began.</summary>
    public Vector2 PressPlace { get; internal set; }

    /// <summary>Notches that the wheel turned, to the right and up.</summary>
    public Vector2 Wheel { get; internal set; }

    public bool IsDragging { get; internal set; }

    /// <summary>The camera through which the screen was looked at; none is the plain view.</summary>
    public Camera? Camera { get; internal set; }

    /// <summary>The topmost graphic under the pointer.</summary>
    public Node? Over { get; internal set; }

    /// <summary>The node that is dragged.</summary>
    public Node? Dragged { get; internal set; }

    internal Scene Scene { get; set; } = null!;
    internal Node? Entered { get; set; }
    internal Node? Pressed { get; set; }
    internal Node? ClickTarget { get; set; }
    internal bool IsDown { get; set; }

    /// <summary>The pointer in the world of the interface.</summary>
    public Vector2 WorldPlace => ScreenPoints.ToWorld(Scene, Place, Camera);

    /// <summary>The pointer in the axes of a panel.</summary>
    public Vector2 PlaceIn(Node node) => node.ToLocal(WorldPlace);
}
