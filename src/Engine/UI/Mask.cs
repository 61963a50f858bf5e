using Vexa.Engine.Drawing;

namespace Vexa.Engine.UI;

/// <summary>A window: what lies below its panel shows, and takes hits, only inside the rectangle.</summary>
public sealed class Mask : Component, IDrawScope
{
    internal Rect WorldArea => Node is Panel panel ? panel.Area.Transform(panel.WorldMatrix) : Rect.Nowhere;

    void IDrawScope.Enter(ref DrawContext context) => context.ClipTo(WorldArea);
}
