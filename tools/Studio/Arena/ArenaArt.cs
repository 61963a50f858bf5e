using System.Numerics;
using Vexa.Engine;
using Vexa.Engine.Drawing;
using Vexa.Game.Battle;

namespace Vexa.Studio;

/// <summary>Pictures for the arena, drawn on the spot.</summary>
internal static class ArenaArt
{
    private static readonly Sprite Star = Scaled(Samples.Star(), 2);

    /// <summary>Makes the frame set of the monsters known and tells its number.</summary>
    public static int LoadFrames()
    {
        SpriteFrameManager.Instance.Loader = static _ => new Frame(RenderLayer.Character, new FrameClipInfo("walk", true, 0.6f,
            [.. new[] { 1.45f, 1.5f, 1.55f, 1.5f }.Select(static density => Scaled(Samples.Blob(), density))]));
        SpriteFrameManager.Instance.Active();
        SpriteFrameManager.Instance.LoadSpriteContent("Monster");
        SpriteFrameManager.Instance.GetFrameConent("Monster", out var index);
        return index;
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

    public static Node MakeShot(Scene scene) => Stage.Show(scene, Star, 0, 0).Node;

    private static Sprite Scaled(Sprite sprite, float density) => new(sprite.Name, sprite.Texture, sprite.Pixels, density);
}
