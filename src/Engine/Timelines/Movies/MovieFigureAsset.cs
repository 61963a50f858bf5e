/*
 * Builds a figure, with an optional shadow and weapon, under the panel that MovieClipAsset moves
 * and fades. The figure ends up below the stage's node, where MovieStage.Hold finds it to stop or
 * restart its animation.
 */
using System.Numerics;
using Vexa.Engine.Drawing;
using Vexa.Engine.UI;

namespace Vexa.Engine;

/// <summary>A figure that plays one of its clips.</summary>
public sealed class MovieFigureAsset : MovieClipAsset
{
    [Setting] public FigureData? Figure { get; set; }

    [Setting] public string Skin { get; set; } = "";

    [Setting] public string Clip { get; set; } = "idle";

    [Setting] public bool Looping { get; set; } = true;

    /// <summary>Looks to the right.</summary>
    [Setting] public bool Mirror { get; set; }

    [Setting] public Sprite? Weapon { get; set; }

    /// <summary>Lies at the figure's feet.</summary>
    [Setting] public Sprite? Shadow { get; set; }

    [Setting] public Vector2 ShadowScale { get; set; } = new(0.7f, 0.6f);

    protected internal override void Furnish(Panel panel)
    {
        if (Shadow is not null)
            new Panel("Shadow", panel) { Size = Shadow.Size, Scale = ShadowScale }.Add<Image>().Sprite = Shadow;
        // Scale and mirroring sit on this inner node because Place overwrites the panel's own
        // scale at every frame; the shadow, a sibling, is not mirrored.
        var node = new Node("Figure") { Scale = new Vector2(Sprite.UnitsPerWorldUnit), IsMirrored = Mirror };
        var figure = node.Add<Figure>();
        (figure.Data, figure.Skin, figure.FirstClip, figure.Looping) = (Figure, Skin, Clip, Looping);
        if (Weapon is not null)
            figure.PutIn("weapon", new FigurePart(Weapon, FigurePart.WeaponScale));
        // The figure joins the panel only once its data, skin, first clip and weapon are set.
        node.SetParent(panel, keepPlace: false);
    }
}
