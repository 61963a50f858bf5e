using System.Numerics;
using Vexa.Engine;
using Vexa.Engine.Drawing;
using Vexa.Game.Battle;

namespace Vexa.Studio;

/// <summary>Pictures for the arena, drawn on the spot.</summary>
internal static class ArenaArt
{
    /// <summary>Makes the frame sets of monsters and shots known and tells their numbers.</summary>
    public static (int Monster, int Shot) LoadFrames()
    {
        var manager = SpriteFrameManager.Instance;
        manager.Loader = static path => path switch
        {
            "Frame/Default" or "Frame/Monster" => new Frame(RenderLayer.Character, new FrameClipInfo("walk", true, 0.6f,
                [.. new[] { 1.45f, 1.5f, 1.55f, 1.5f }.Select(static density => Scaled(Samples.Blob(), density))])),
            "Frame/Shot" => new Frame(RenderLayer.Bullet, new FrameClipInfo("fly", true, 0.3f,
                [.. new[] { 2f, 2.4f }.Select(static density => Scaled(Samples.Star(), density))])),
            _ => null,
        };
        manager.Active();
        manager.LoadSpriteContent(["Monster", "Shot"]);
        manager.GetFrameConent("Monster", out var monster);
        manager.GetFrameConent("Shot", out var shot);
        return (monster, shot);
    }

    /// <summary>Lays the ground and sets up the camera, whose node is the answer.</summary>
    public static Node Furnish(Scene scene, Vector2 field)
    {
        var ground = Stage.Show(scene, Samples.Tile(), 0, 0);
        ground.TiledSize = (field + new Vector2(Arena.HalfHeight * 2)) * 2;
        ground.Order = -100;
        var camera = Stage.AddCamera(scene);
        camera.HalfHeight = Arena.HalfHeight;
        return camera.Node;
    }

    public static Node MakeHero(Scene scene) => Stage.Show(scene, Scaled(Samples.Blob("#4C9BFF"), 1.2f), 0, 0).Node;

    private static Sprite Scaled(Sprite sprite, float density) => new(sprite.Name, sprite.Texture, sprite.Pixels, density);
}
