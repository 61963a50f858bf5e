using System.Numerics;
using Vexa.Engine;
using Vexa.Engine.Drawing;

namespace Vexa.Studio;

/// <summary>Night round a small light, over a scene and below a second camera's picture.</summary>
internal sealed class DarknessScene : IGalleryScene
{
    public string Name => "pass-darkness";

    public void Build(Scene scene) => PassStage.Build(scene, CameraPass.Darkness, pass =>
    {
        pass.Set("_DrakRange", 9);
        pass.Set("_Position", new Vector4(0.4f, 0.5f, 0, 0));
        pass.Set("_Aspect", 2);
    });
}

/// <summary>Bright places spill their light.</summary>
internal sealed class BloomScene : IGalleryScene
{
    public string Name => "pass-bloom";

    public void Build(Scene scene) => PassStage.Build(scene, CameraPass.Bloom, static pass =>
    {
        pass.Set("intensity", 0.8f);
        pass.Set("threshold", 0.7f);
    });
}

/// <summary>Red and blue drift apart.</summary>
internal sealed class ColourShiftScene : IGalleryScene
{
    public string Name => "pass-colour-shift";

    public void Build(Scene scene) => PassStage.Build(scene, CameraPass.ColourShift, static pass => pass.Set("amount", 1));
}
