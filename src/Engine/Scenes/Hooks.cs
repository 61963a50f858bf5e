using System.Collections.Concurrent;
using System.Reflection;

namespace Vexa.Engine;

/// <summary>Which calls of a frame a component class has overridden, and when in the order it wants them.</summary>
internal sealed record Hooks(bool Fixed, bool Frame, bool Late, int Order)
{
    private static readonly ConcurrentDictionary<Type, Hooks> Known = new();

    public static Hooks Of(Type type) => Known.GetOrAdd(type, static type => new Hooks(
        Overrides(type, "OnFixed"),
        Overrides(type, "OnFrame"),
        Overrides(type, "OnLate"),
        type.GetCustomAttribute<FrameOrderAttribute>()?.Order ?? 0));

    private static bool Overrides(Type type, string hook) =>
        type.GetMethod(hook, BindingFlags.Instance | BindingFlags.NonPublic)!.DeclaringType != typeof(Component);
}

/// <summary>Places a class before (negative) or after (positive) all others in the calls of a frame.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class FrameOrderAttribute(int order) : Attribute
{
    public int Order { get; } = order;
}
