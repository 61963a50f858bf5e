namespace Vexa.Engine.Drawing;

/// <summary>Sorts everything below its node among itself; against all others it counts as one.</summary>
public sealed class SortGroup : Component, IDrawScope
{
    private CanvasLift lift;

    /// <summary>Higher lies over lower; below a canvas it counts from the canvas.</summary>
    [Setting]
    public int Order
    {
        get => lift.Read(Node);
        set { if (!Refuses()) lift.Write(Node, value); }
    }

    [Setting] public SortingLayer SortingLayer { get; set; }

    public void Enter(ref DrawContext context) => context.StartGroup(lift.Difference, SortingLayer);
}
