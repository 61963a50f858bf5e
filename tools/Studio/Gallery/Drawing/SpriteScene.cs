using System.Numerics;
using Vexa.Engine;
using Vexa.Engine.Drawing;

namespace Vexa.Studio;

/// <summary>Sprites over tiled ground: turned, mirrored, squeezed, tinted, half transparent, and sorted by depth.</summary>
internal sealed class SpriteScene : IGalleryScene
{
    public string Name => "sprites";

    public void Build(Scene scene)
    {
        Stage.AddCamera(scene);
        var ground = scene.Add("Ground").Add<SpriteView>();
        ground.Sprite = Samples.Tile();
        ground.TiledSize = new Vector2(24, 12);
        ground.Node.LocalPosition = new Vector3(0, 0, 5);

        var blob = Samples.Blob();
        Action<SpriteView>[] changes =
        [
            _ => { },
            view => view.Node.Turn = 30,
            view => view.Node.Angles = new Vector3(0, 180, 0),
            view => view.Node.Scale = new Vector2(1.4f, 0.7f),
            view => view.Colour = Colour.Parse("#FF9F38"),
            view => view.Colour = Colour.White.WithAlpha(0.45f),
            view => view.Node.Scale = new Vector2(0.25f),
        ];
        for (var i = 0; i < changes.Length; i++)
            changes[i](Stage.Show(scene, blob, -7.5f + i * 2.5f, 2.5f));

        // Later nodes lie over earlier ones, unless depth or order says otherwise.
        var star = Samples.Star();
        for (var i = 0; i < 5; i++)
            Stage.Show(scene, star, -8 + i * 0.35f, -1, 2);
        for (var i = 0; i < 5; i++)
            Stage.Show(scene, star, -4 + i * 0.35f, -1, 2).Node.LocalPosition += new Vector3(0, 0, i * 0.5f);
        for (var i = 0; i < 5; i++)
            Stage.Show(scene, star, 0 + i * 0.35f, -1, 2).Order = i % 2;

        // A group lies between the two blobs as one: its members never mix with them.
        Stage.Show(scene, blob, 5.2f, -1).Order = 1;
        var group = scene.Add("Group");
        group.Add<SortGroup>().Order = 2;
        Stage.Show(scene, star, 6, -1, 3).Node.SetParent(group);
        Stage.Show(scene, star, 6.4f, -1, 3).Node.SetParent(group);
        group.Children[0].Get<SpriteView>()!.Order = 9;
        Stage.Show(scene, blob, 7.2f, -1).Order = 3;
    }
}
