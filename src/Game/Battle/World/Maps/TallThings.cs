using Vexa.Engine.Drawing;

namespace Vexa.Game.Battle;

/// <summary>Draws what is tall on a map among the units, so that it hides who is behind it.</summary>
public sealed class TallThings : Component, IDrawable
{
    [NotCopied] private Node[] things = [];

    /// <summary>Takes trees and rocks, in the light of their map, and whatever figures wait there: chests, crystals, the merchant.</summary>
    public void TakeFrom(MapComponent map)
    {
        IReadOnlyList<Node> scenery = map.Node.Find("Standing")?.Children ?? [], places = map.Node.Find("SceneEventParent")?.Children ?? [];
        foreach (var picture in scenery.SelectMany(static thing => thing.GetAll<SpriteView>()))
            picture.Colour *= map.Light;
        things = [.. scenery, .. places.Where(static place => place.Find("Skeleton") is not null)];
    }

    public void Draw(in DrawContext context)
    {
        var place = context;
        foreach (var thing in things)
        {
            place.Depth = context.Depth + FieldDepth.OfHeight(thing.Position.Y);
            place.DrawMounted(thing);
        }
    }
}
