/*
 * Adds helpers to nodes and vectors: finding or adding components, searching and changing whole
 * subtrees, and setting or shifting one coordinate at a time. The ground plane is x and z, so the
 * second part of a Vector2 stands for z in the conversions and in LookAt2D. The methods keep no
 * state of their own; what they change is the node they are called on or those below it.
 */
using System.Numerics;
using Vexa.Engine;

namespace Vexa.Framework;

/// <summary>Short forms for places, layers and children of nodes.</summary>
public static class EngineExtension
{
    public static T GetOrAddComponent<T>(this Node node) where T : Component, new() => node.GetOrAdd<T>();

    public static Component GetOrAddComponent(this Node node, Type type)
    {
        // A component of a derived type counts as well, and the first match in the node's order
        // wins.
        var known = node.Components.FirstOrDefault(type.IsInstanceOfType);
        return known.Exists() ? known : node.Add(type);
    }

    /// <summary>The node at that path below this one, or else below any node deeper down.</summary>
    public static Node? FindSceneObjectInChildren(this Node node, string targetName)
    {
        // The whole path is tried from this node before any child is asked.
        var found = node.Find(targetName);
        if (found.Exists())
            return found;
        // The search goes down one branch completely before the next, so a deep match under the
        // first child wins over a shallower one under the second.
        foreach (var child in node.Children)
        {
            found = child.FindSceneObjectInChildren(targetName);
            if (found.Exists())
                return found;
        }
        return default;
    }

    /// <summary>True for what stands in a scene, false for a template.</summary>
    public static bool InScene(this Node node) => node.IsInScene;

    /// <summary>
    /// The node itself gets the layer too, then the recursion carries it to all descendants.
    /// </summary>
    public static void SetLayerRecursively(this Node node, int layer)
    {
        node.Layer = layer;
        for (var i = 0; i < node.Children.Count; i++)
            node.Children[i].SetLayerRecursively(layer);
    }

    /// <summary>A point of the ground plane, which is x and z.</summary>
    public static Vector2 ToVector2(this Vector3 vector) => new(vector.X, vector.Z);

    /// <summary>
    /// Puts the point at height 0: (3, 4) becomes (3, 0, 4). Going to a Vector2 and back therefore
    /// loses the height.
    /// </summary>
    public static Vector3 ToVector3(this Vector2 vector) => new(vector.X, 0, vector.Y);

    public static Vector3 ToVector3(this Vector2 vector, float y) => new(vector.X, y, vector.Y);

    /// <summary>
    /// The property returns a copy of the vector, so one coordinate cannot be assigned in place;
    /// the whole vector is written back with the other two unchanged.
    /// </summary>
    public static void SetPositionX(this Node node, float newValue) => node.Position = node.Position with { X = newValue };
    public static void SetPositionY(this Node node, float newValue) => node.Position = node.Position with { Y = newValue };
    public static void SetPositionZ(this Node node, float newValue) => node.Position = node.Position with { Z = newValue };
    public static void AddPositionX(this Node node, float deltaValue) => node.Position += new Vector3(deltaValue, 0, 0);
    public static void AddPositionY(this Node node, float deltaValue) => node.Position += new Vector3(0, deltaValue, 0);
    public static void AddPositionZ(this Node node, float deltaValue) => node.Position += new Vector3(0, 0, deltaValue);

    /// <summary>
    /// The same as above, but for the position in LocalPosition.
    /// </summary>
    public static void SetLocalPositionX(this Node node, float newValue) => node.LocalPosition = node.LocalPosition with { X = newValue };
    public static void SetLocalPositionY(this Node node, float newValue) => node.LocalPosition = node.LocalPosition with { Y = newValue };
    public static void SetLocalPositionZ(this Node node, float newValue) => node.LocalPosition = node.LocalPosition with { Z = newValue };
    public static void AddLocalPositionX(this Node node, float deltaValue) => node.LocalPosition += new Vector3(deltaValue, 0, 0);
    public static void AddLocalPositionY(this Node node, float deltaValue) => node.LocalPosition += new Vector3(0, deltaValue, 0);
    public static void AddLocalPositionZ(this Node node, float deltaValue) => node.LocalPosition += new Vector3(0, 0, deltaValue);

    /// <summary>
    /// Scale has only x and y, so there is no form for z.
    /// </summary>
    public static void SetLocalScaleX(this Node node, float newValue) => node.Scale = node.Scale with { X = newValue };
    public static void SetLocalScaleY(this Node node, float newValue) => node.Scale = node.Scale with { Y = newValue };
    public static void AddLocalScaleX(this Node node, float deltaValue) => node.Scale += new Vector2(deltaValue, 0);
    public static void AddLocalScaleY(this Node node, float deltaValue) => node.Scale += new Vector2(0, deltaValue);

    /// <summary>Turns the node about its upright axis towards a point of the ground plane; one that stands there already stays as it is.</summary>
    public static void LookAt2D(this Node node, Vector2 lookAtPoint2D)
    {
        var way = lookAtPoint2D - node.Position.ToVector2();
        // The x part comes first in Atan2, so the angle counts from the z axis: a way of (0, 1)
        // gives 0 degrees, (1, 0) gives 90 and (0, -1) gives 180. The other two angles become 0,
        // which removes any tilt. For a zero way Atan2 would return 0 and turn the node, hence the
        // check.
        if (way != Vector2.Zero)
            node.Angles = new Vector3(0, float.RadiansToDegrees(MathF.Atan2(way.X, way.Y)), 0);
    }

    public static void ActiveAllChild(this Node node, bool isActive)
    {
        // Reaches the direct children only; deeper nodes keep their own flags.
        for (var i = node.Children.Count - 1; i >= 0; i--)
            node.Children[i].Active = isActive;
    }

    /// <summary>Destroys every child whose own flag is set.</summary>
    public static void DestroryAllActiveChild(this Node node)
    {
        // Counts down so that a child leaving the list does not shift those still to come.
        // Counting up, the removal of child 0 would move child 1 into its place and the loop would
        // step over it.
        for (var i = node.Children.Count - 1; i >= 0; i--)
        {
            if (node.Children[i].Active)
                node.Children[i].Destroy();
        }
    }
}
