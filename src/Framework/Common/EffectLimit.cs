using Vexa.Engine;
using Vexa.Engine.Drawing;

namespace Common;

/// <summary>Shows an effect only inside an upright rectangle of the world.</summary>
public sealed class EffectLimit : Component, IDrawScope
{
    public Rect Area { get; set; }

    void IDrawScope.Enter(ref DrawContext context) => context.ClipTo(Area);
}
