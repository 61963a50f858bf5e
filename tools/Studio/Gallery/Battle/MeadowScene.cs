/*
 * Adds a single BattlefieldVisit, which calls back into Populate once its map and hero exist, and
 * into Stand whenever it places the hero. Because Populate is called from there, the crowd and the
 * pick-ups appear in each scene that uses BattlefieldVisit. Monsters come from finished templates,
 * while pick-ups are put together here.
 */
using System.Numerics;
using Vexa.Engine;
using Vexa.Engine.Drawing;

namespace Vexa.Studio;

/// <summary>The first battlefield with everybody who meets there, standing still; W, A, S and D walk the hero.</summary>
internal sealed class MeadowScene : IGalleryScene
{
    private static readonly (string Art, float X, float Y, float Scale)[] Crowd =
    [
        ("Slime", -5.6f, 1.2f, 1), ("Slime", -4.3f, 2.3f, 1), ("Slime", -3.2f, -1.6f, 1), ("Slime", -6.4f, -0.7f, 1), ("Slime", 2.9f, -2.6f, 1), ("Slime", -1.9f, 3.2f, 1),
        ("Bat", 3.6f, 2.4f, 1), ("Bat", 5f, 1.3f, 1), ("Mushroom", -7.6f, 2.9f, 1), ("Mushroom", 6.9f, -2.6f, 1), ("Beetle", 4.4f, -0.9f, 1), ("Slime", -8f, -2.7f, 1.6f),
        ("Crate", 1.7f, -3.9f, 1), ("ToadKing", 0, 6.2f, 1),
    ];

    private static readonly (string Art, float X, float Y)[] PickUps =
    [
        ("Crystal", -1.6f, -0.6f), ("Crystal", -2.3f, 0.5f), ("Crystal", 1.4f, 1.1f), ("Crystal2", 2.2f, 0.1f), ("Crystal3", -0.7f, -2.2f),
        ("Coin", 0.9f, -1.7f), ("Coin", 1.3f, -2f), ("Coin", -3.9f, 0.3f), ("Heart", -4.8f, -3.2f), ("Roast", 3.6f, -4.1f), ("Magnet", 7.9f, 0.8f), ("Bomb", -7.2f, 4.4f),
    ];

    public string Name => "meadow";

    public void Build(Scene scene) => scene.Add("Meadow").Add<BattlefieldVisit>();

    /// <summary>Puts everybody in his place, once the field is there.</summary>
    public static void Populate(Node field)
    {
        foreach (var (art, x, y, scale) in Crowd)
        {
            var monster = Baked.Find<Template>($"Prefab/Monster/{art}").Make(field);
            if (scale > 1)
                monster.GetBelow<Figure>()!.Skin = "elite";
            // Whoever stands left of the middle is mirrored by a negative width: the big slime at
            // x = -8 gets width -1.6 and height 1.6.
            Stand(monster, x, y, x < 0 ? -scale : scale, scale);
        }

        foreach (var (art, x, y) in PickUps)
        {
            var item = new Node(art, field);
            item.Add<Animator>().Entry = "idle";
            new Node("Skeleton", item).Add<Figure>().Data = Baked.Find<FigureData>($"ArtRaw/Skeleton/Item/{art}/{art}_SkeletonData");
            Stand(item, x, y, 1, 1);
        }
    }

    /// <summary>Lower ones stand before higher ones.</summary>
    public static void Stand(Node unit, float x, float y, float width, float height)
    {
        // The hero passes through here every frame, so the group is added only the first time.
        // Depth is y / 100: the king at y = 6.2 gets 0.062, the crate at -3.9 gets -0.039.
        unit.GetOrAdd<SortGroup>();
        (unit.LocalPosition, unit.Scale) = (new Vector3(x, y, y / 100), new Vector2(width, height));
    }
}
