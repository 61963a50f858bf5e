using Vexa.Engine.Drawing;

namespace Vexa.Game.Battle;

/// <summary>Gives the node's renderer a fixed place in the order.</summary>
public sealed class RenderSortOrder : Component
{
    [Setting] public int renderOrder { get; set; }

    protected override void OnShown()
    {
        if (Get<Renderer>() is { } renderer)
            renderer.Order = renderOrder;
    }
}
