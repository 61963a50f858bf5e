using Vexa.Engine;
using Vexa.Engine.Drawing;

namespace Common;

/// <summary>Gives everything that a node shows one place in the order.</summary>
public sealed class ParticlesSortingOrder : Component
{
    [Setting] public int Order { get; set; }

    public void SetOrder(int order)
    {
        Order = order;
        foreach (var renderer in Node.GetAll<Renderer>(includeHidden: false))
            renderer.Order = order;
    }
}
