using Vexa.Engine.Drawing;

namespace Vexa.Engine;

/// <summary>A picture in a slot of a figure, its pivot on the bone.</summary>
public sealed record FigurePart(Sprite? Sprite, float Scale = 1) : IAsset
{
    /// <summary>How much larger a weapon is shown than it is drawn.</summary>
    public const float WeaponScale = 2.5f;

    /// <summary>Leaves a slot empty, whatever the clips show there.</summary>
    public static readonly FigurePart None = new((Sprite?)null);
}
