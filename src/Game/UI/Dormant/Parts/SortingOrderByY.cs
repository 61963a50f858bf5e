using Vexa.Engine.Drawing;

namespace Vexa.Game.UI;

/// <summary>Draws what stands lower on the screen in front.</summary>
public sealed class SortingOrderByY : Component
{
    public int sortingOrder { get; private set; }

    protected override void OnFrame()
    {
        sortingOrder = (int)-(Node.Position.Y * 10);
        if (Get<Renderer>() is { } renderer)
            renderer.Order = sortingOrder;
    }
}
