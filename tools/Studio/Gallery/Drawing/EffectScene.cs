using System.Numerics;
using Vexa.Engine;
using Vexa.Engine.Drawing;

namespace Vexa.Studio;

/// <summary>What each effect value does to one and the same sprite.</summary>
internal sealed class EffectScene : IGalleryScene
{
    public string Name => "effects";

    public void Build(Scene scene)
    {
        Stage.AddCamera(scene);
        var blob = Samples.Blob("#4C9BFF");
        var red = Colour.Parse("#FF4F6A");
        Action<SpriteView>[] changes =
        [
            _ => { },
            view => view.Values.Set("_Color", Colour.Black),
            view => view.Values.Set("_Alpha", 0.4f),
            view => view.Values.Set("_Black", red),
            view => view.Values.Set("_LerpColor", red.WithAlpha(0.5f)),
            view => view.Values.Set("_GhostBlend", 1),
            view => view.Values.Set("_ChromAberrAmount", 0.5f),
            view => view.Values.Set("_HitEffectBlend", 0.8f),
            view => view.Values.Set("_ColorRampBlend", 1),
            view =>
            {
                view.Values.Set("_ColorChangeTolerance", 0.1f);
                view.Values.Set("_ColorChangeNewCol", Colour.Parse("#FF9F38"));
            },
            view => view.Values.Set("_ShineLocation", 0.5f),
            view => view.Values.Set("_HsvShift", 120),
            view => view.Values.Set("_HsvSaturation", 0.4f),
            view => view.Values.Set("_HsvBright", 0.6f),
            view => view.Material = Material.Grey,
            view => view.Material = Material.Glow,
        ];
        for (var i = 0; i < changes.Length; i++)
            changes[i](Stage.Show(scene, blob, -7.7f + i % 8 * 2.2f, i < 8 ? 2 : -2, 1.3f));
    }
}
