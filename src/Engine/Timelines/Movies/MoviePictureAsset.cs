using System.Numerics;
using Vexa.Engine.Drawing;
using Vexa.Engine.UI;

namespace Vexa.Engine;

/// <summary>A sprite, or a plain area in its colour.</summary>
public sealed class MoviePictureAsset : MovieClipAsset
{
    [Setting] public Sprite? Sprite { get; set; }

    /// <summary>Left out, the sprite's own.</summary>
    [Setting] public Vector2? Size { get; set; }

    [Setting] public Colour Colour { get; set; } = Colour.White;

    /// <summary>Repeats the sprite over its size.</summary>
    [Setting] public bool Tiled { get; set; }

    /// <summary>Stays in front of all that the camera moves.</summary>
    [Setting] public bool Front { get; set; }

    protected internal override bool IsInFront => Front;

    protected internal override void Furnish(Panel panel)
    {
        panel.Size = Size ?? Sprite?.Size ?? MovieStage.Size;
        var image = panel.Add<Image>();
        (image.Sprite, image.Colour) = (Sprite, Colour);
        if (Tiled)
            image.Shape = ImageShape.Tiled;
    }
}
