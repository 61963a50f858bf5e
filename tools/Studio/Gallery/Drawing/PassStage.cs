using System.Numerics;
using Vexa.Engine;
using Vexa.Engine.Drawing;

namespace Vexa.Studio;

/// <summary>A small landscape whose camera has a pass, and a window that must stay as it is.</summary>
internal static class PassStage
{
    public static void Build(Scene scene, string effect, Action<CameraPass> set)
    {
        var pass = Stage.AddCamera(scene).Node.Add<CameraPass>();
        pass.Effect = effect;
        set(pass);
        var ground = scene.Add("Ground").Add<SpriteView>();
        ground.Sprite = Samples.Tile();
        ground.TiledSize = new Vector2(22, 12);
        for (var i = 0; i < 15; i++)
            Stage.Show(scene, i % 2 == 0 ? Samples.Blob() : Samples.Star("#FFE14D"), -8 + i % 5 * 4, 3 - i / 5 * 3, 1.3f);

        Page.Write(new Page(scene, hasBackground: false).Area(24, 24, 400, 56), "Windows stay as they are.", 28);
    }
}
