using System.Numerics;
using System.Text.RegularExpressions;
using Vexa.Engine;
using Vexa.Engine.Drawing;

namespace Vexa.Framework;

/// <summary>Searches and other helpers that accept a missing node.</summary>
public static class EngineUtil
{
    public static Component AddBehaviourComponent(Type type, Node go) => go.GetOrAddComponent(type);

    public static T AddBehaviourComponent<T>(Node go) where T : Component, new() => go.GetOrAdd<T>();

    public static T AddBehaviourComponent<T>(Component comp) where T : Component, new() => comp.Node.GetOrAdd<T>();

    public static void RmvBehaviourComponent<T>(Node go) where T : Component => go.RemoveComponent<T>();

    public static void RmvBehaviourComponent(Type type, Node go) => FindComponent(type, go)?.Destroy();

    /// <summary>The node at a path, one level a step.</summary>
    public static Node? FindChild(Node transform, string path) => transform.Find(path);

    /// <summary>The first node of that name below, depth first.</summary>
    public static Node? FindChildByName(Node? transform, string name) => transform.Exists() ? transform.FindDeep(name) : default;

    public static Component? FindChildComponent(Type type, Node transform, string path) => FindComponent(type, transform.Find(path));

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

    public static Array CreateEngineArray(Type type, int length) => Array.CreateInstance(type, length);

    public static T[] CreateEngineArray<T>(int length) => new T[length];

    /// <summary>A number for a text. It is the same in every run and on every machine.</summary>
    public static int GetHashCodeByString(string str) => str.Aggregate(17, static (hash, sign) => unchecked(hash * 31 + sign));

    /// <summary>Gives one renderer a value of that name; its material stays as it is for all others.</summary>
    public static void SetMaterialVector3(Renderer mat, string name, Vector3 val) => mat.Values.Set(name, new Vector4(val, 0));

    public static void GetVectorData(Vector3 val, out float x, out float y, out float z) => (x, y, z) = (val.X, val.Y, val.Z);

    public static void GetVector2Data(Vector2 val, out float x, out float y) => (x, y) = (val.X, val.Y);

    private static Component? FindComponent(Type type, Node? go) => go.Exists() ? go.Components.FirstOrDefault(type.IsInstanceOfType).OrNone() : null;
}
