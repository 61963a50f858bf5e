namespace Vexa.Engine.Drawing;

/// <summary>A component that changes how its node and all below it are drawn: a canvas, a group's alpha, a clipping window.</summary>
public interface IDrawScope
{
    /// <summary>The order that orders below it are counted from; none when it starts no canvas of its own.</summary>
    int? CanvasOrder => null;

    void Enter(ref DrawContext context);
}
