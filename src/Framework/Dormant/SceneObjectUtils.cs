using System.Numerics;
using Vexa.Engine;

namespace Vexa.Framework;

/// <summary>Copies nodes, and ends them one by one or by the list.</summary>
public static class SceneObjectUtils
{
    public static Node Clone(Node source) => source.CopyInto(GameRun.Scene);

    /// <summary>A copy on the top level, at that place and turned by so many degrees.</summary>
    public static Node Clone(Node source, Vector3 position, float turn) => Place(Clone(source), position, turn);

    public static Node Clone(Node source, Vector3 position, float turn, Node parent) => Place(source.Copy(parent), position, turn);

    /// <summary>A copy below a node. It lies there as the source does below its own, unless it is to keep the source's place in the world.</summary>
    public static Node Clone(Node source, Node parent, bool worldPositionStays = false)
    {
        var copy = source.Copy(parent);
        return worldPositionStays ? Place(copy, source.Position, source.WorldTurn) : copy;
    }

    /// <summary>An active copy beside the source, in its place.</summary>
    public static Node CloneSceneObject(Node source)
    {
        var copy = source.Parent is { } parent ? source.Copy(parent) : Clone(source);
        copy.Active = true;
        return copy;
    }

    public static void Kill(Node? item)
    {
        if (item.Exists())
            item.Destroy();
    }

    /// <summary>The same with its last calls made at once.</summary>
    public static void KillImmediate(Node? item)
    {
        if (item.Exists())
            item.DestroyNow();
    }

    /// <summary>Ends all and empties the list.</summary>
    public static void Kills(List<Node> items)
    {
        items.ForEach(Kill);
        items.Clear();
    }

    public static void Kills(Node?[] items)
    {
        Array.ForEach(items, Kill);
        Array.Clear(items);
    }

    private static Node Place(Node copy, Vector3 position, float turn)
    {
        copy.Position = position;
        copy.Turn += turn - copy.WorldTurn;
        return copy;
    }
}
