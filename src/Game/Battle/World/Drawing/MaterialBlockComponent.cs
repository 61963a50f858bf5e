using Vexa.Engine.Drawing;
using Vexa.Engine.Entities;

namespace Vexa.Game.Battle;

/// <summary>The renderer that takes the entity's colours.</summary>
public struct MaterialBlockComponent : IAutoReset
{
    public Renderer? renderer;

    public void AutoReset()
    {
        if (renderer.Exists())
            renderer.Values.Clear();
        renderer = null;
    }
}
