using System.Reflection;
using Vexa.Engine;

namespace Vexa.Framework;

/// <summary>Components and children of a node, where the node may be missing.</summary>
public static class FrameExtensions
{
    /// <summary>The node's component, added when missing; none without a node.</summary>
    public static T? Must<T>(this Node? go) where T : Component, new() => go.Exists() ? go.GetOrAdd<T>() : default;

    public static void RemoveComponent<T>(this Node? go) where T : Component
    {
        var component = go.Exists() ? go.Get<T>() : default;
        if (component.Exists())
            component.Destroy();
    }

    /// <summary>Copies all that can be written of a component to the same one of another node; what fails is logged and left out.</summary>
    public static T? CopyComponentFrom<T>(this Node? target, Node? source) where T : Component, new()
    {
        if (!target.Exists() || !source.Exists())
            return default;
        var from = source.Get<T>();
        if (!from.Exists())
        {
            EngineLog.Error($"源对象上未找到 {typeof(T).Name} 组件。");
            return default;
        }
        const BindingFlags members = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic;
        var to = target.GetOrAdd<T>();
        foreach (var field in typeof(T).GetFields(members).Where(static field => !field.IsInitOnly))
            Try(() => field.SetValue(to, field.GetValue(from)), $"无法拷贝字段 {field.Name}: ");
        foreach (var property in typeof(T).GetProperties(members).Where(IsOwnValue))
            Try(() => property.SetValue(to, property.GetValue(from)), $"无法拷贝属性 {property.Name}: ");
        return to;
    }

    public static void RemoveAllChild(this Node? go)
    {
        if (!go.Exists())
            return;
        foreach (var child in go.Children.ToArray())
            child.Destroy();
    }

    /// <summary>Sets the layer of the node and of all below it.</summary>
    public static void SetAllChildLayer(this Node? go, int layer)
    {
        if (go.Exists())
            go.SetLayerRecursively(layer);
    }

    /// <summary>What the engine keeps about a component is not copied: its node and its place in the life cycle.</summary>
    private static bool IsOwnValue(PropertyInfo property) =>
        property is { CanRead: true, CanWrite: true } && property.GetIndexParameters().Length == 0
        && property.DeclaringType != typeof(Component) && property.DeclaringType != typeof(SceneObject);

    private static void Try(Action copy, string complaint)
    {
        try
        {
            copy();
        }
        catch (Exception error)
        {
            EngineLog.Warning(complaint + (error.InnerException ?? error).Message);
        }
    }
}
