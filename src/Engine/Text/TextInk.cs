using System.Numerics;
using Vexa.Engine.Drawing;

namespace Vexa.Engine.Text;

/// <summary>The colours of a text, and what stands behind its letters.</summary>
/// <param name="Fill">Colour of the letters; tags replace it, except for its alpha.</param>
/// <param name="Outline">Colour round the letters.</param>
/// <param name="OutlineWidth">Width of the outline in canvas units; 0 for none.</param>
/// <param name="Shadow">Colour of the shadow; transparent for none.</param>
/// <param name="ShadowOffset">Where the shadow lies, in canvas units.</param>
public readonly record struct TextInk(
    Colour Fill, Colour Outline = default, float OutlineWidth = 0, Colour Shadow = default, Vector2 ShadowOffset = default)
{
    /// <summary>Whether both need the same glyphs at the same places, whatever their colours.</summary>
    internal bool HasShapeOf(in TextInk other) =>
        OutlineWidth == other.OutlineWidth && Shadow.A > 0 == other.Shadow.A > 0 && ShadowOffset == other.ShadowOffset;
}
