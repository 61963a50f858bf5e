using System.Numerics;
using System.Text.RegularExpressions;
using Vexa.Engine;

namespace Vexa.Framework;

/// <summary>Searches and other helpers that accept a missing node.</summary>
public static class EngineUtil
{
    public static Component AddBehaviourComponent(Type type, Node go) => go.GetOrAddComponent(type);

    public static T AddBehaviourComponent<T>(Node go) where T : Component, new() => go.GetOrAdd<T>();

    public static T AddBehaviourComponent<T>(Component comp) where T : Component, new() => comp.Node.GetOrAdd<T>();

    public static void RmvBehaviourComponent<T>(Node go) where T : Component => go.RemoveComponent<T>();

    /// <summary>The node at a path, one level a step.</summary>
    public static Node? FindChild(Node transform, string path) => transform.Find(path);

    /// <summary>The first node of that name below, depth first.</summary>
    public static Node? FindChildByName(Node? transform, string name) => transform.Exists() ? transform.FindDeep(name) : default;

    public static T? FindChildComponent<T>(Node transform, string path) where T : class => GetComponent<T>(transform.Find(path));

    public static T? GetComponent<T>(Node? go) where T : class => go.Exists() ? go.Get<T>() : default;

    /// <summary>The components of the node and of all active ones below.</summary>
    public static T[]? GetComponentsInChildren<T>(Node? go) where T : class =>
        go.Exists() ? [.. go.GetAll<T>(includeHidden: false)] : null;

    public static void SetLayer(Node? go, int layer) => go.SetAllChildLayer(layer);

    public static void SetSceneObjectActive(Node? go, bool active)
    {
        if (go.Exists())
            go.Active = active;
    }

    public static Node? Instantiate(Node? go) => go.Exists() ? go.CopyInto(GameRun.Scene) : default;

    /// <summary>A whole number from min up to, but without, max.</summary>
    public static int RandomRangeInt(int min, int max) => max > min ? min + Chance.Shared.Below(max - min) : min;

    public static float RandomRangeFloat(float min, float max) => Chance.Shared.Between(min, max);

    public static Vector2 RandomInsideCircle(float radius) => Chance.Shared.InDisc() * radius;

    /// <summary>The texts of all groups of the first match, the whole match first.</summary>
    public static string[] GetRegexMatchGroups(string pattern, string input) =>
        [.. Regex.Match(input, pattern).Groups.Values.Select(static group => group.Value)];

    public static bool GetTouchByFingerId(int fingerId, out Pointer? findTouch)
    {
        findTouch = GameRun.Scene.Input.Pointers.FirstOrDefault(pointer => pointer.Finger == fingerId);
        return findTouch is not null;
    }
}
