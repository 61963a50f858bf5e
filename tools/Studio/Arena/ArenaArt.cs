using System.Numerics;
using Vexa.Engine;
using Vexa.Engine.Drawing;
using Vexa.Game.Battle;

namespace Vexa.Studio;

/// <summary>The game's own pictures for the arena.</summary>
internal static class ArenaArt
{
    private static readonly string[] Crowd = ["Monster/Slime", "Monster/Beetle", "Monster/Mushroom", "Monster/Bat"];

    /// <summary>Loads the frame sets of the monsters and tells their numbers.</summary>
    public static int[] LoadFrames()
    {
        SpriteFrameManager.Instance.Loader = Baked.Find<Frame>;
        SpriteFrameManager.Instance.Active();
        SpriteFrameManager.Instance.LoadSpriteContent(Crowd);
        return Array.ConvertAll(Crowd, static name =>
        {
            SpriteFrameManager.Instance.GetFrameConent(name, out var index);
            return index;
        });
    }

    /// <summary>Lays the ground and sets up the camera, whose node is the answer.</summary>
    public static Node Furnish(Scene scene, Vector2 field)
    {
        var ground = Stage.Show(scene, Baked.Find<Sprite>("Ground/meadow"), 0, 0);
        ground.TiledSize = (field + new Vector2(Arena.HalfHeight * 2)) * 2;
        ground.Order = -100;
        var camera = Stage.AddCamera(scene);
        camera.HalfHeight = Arena.HalfHeight;
        return camera.Node;
    }

    /// <summary>The swordsman with his sword.</summary>
    public static Node MakeHero(Scene scene)
    {
        var hero = Baked.Find<Template>("Prefab/Hero/1001").Make(scene);
        Actors.Arm(hero.GetBelow<Figure>()!);
        return hero;
    }
}
