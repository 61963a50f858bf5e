/*
 * Looks up a public method by event name on each component's type, compiles it into a delegate and
 * keeps that for later events. Send walks the node's components and calls what Find returned.
 */
using System.Collections.Concurrent;
using System.Linq.Expressions;
using System.Reflection;

namespace Vexa.Engine;

/// <summary>Brings a clip's events to the methods of their names, on all components of a node.</summary>
internal static class ClipCalls
{
    /// <summary>
    /// Null is kept too, so a type without such a method is searched by reflection just once.
    /// </summary>
    private static readonly ConcurrentDictionary<(Type, string), Action<Component, ClipEvent>?> Known = new();

    public static void Send(Node node, ClipEvent call)
    {
        var components = node.ComponentsAsLeft;
        // A called method may remove the node, so this is asked again before each component.
        for (var i = 0; i < components.Count && !node.Gone; i++)
        {
            if (!Known.TryGetValue((components[i].GetType(), call.Name), out var method))
                method = Known[(components[i].GetType(), call.Name)] = Find(components[i].GetType(), call.Name);
            if (method is null)
                continue;
            try
            {
                method(components[i], call);
            }
            catch (Exception error)
            {
                // One failing method doesn't keep the event from the other components.
                EngineLog.Exception(error);
            }
        }
    }

    /// <summary>A method without parameters, or with one that takes the event's number or its text.</summary>
    private static Action<Component, ClipEvent>? Find(Type type, string name)
    {
        // Overrides count, as their declaring type is the derived one; what Component itself
        // declares does not.
        var method = type.GetMethods(BindingFlags.Instance | BindingFlags.Public)
            .FirstOrDefault(method => method.Name == name && method.DeclaringType != typeof(Component) && method.GetParameters().Length < 2);
        if (method is null)
            return null;
        var target = Expression.Parameter(typeof(Component));
        var call = Expression.Parameter(typeof(ClipEvent));
        // The number is converted to the parameter's type: 2.7 reaches an int parameter as 2.
        var arguments = method.GetParameters().Select(parameter => parameter.ParameterType == typeof(string)
            ? (Expression)Expression.Property(call, nameof(ClipEvent.Text))
            : Expression.Convert(Expression.Property(call, nameof(ClipEvent.Number)), parameter.ParameterType));
        return Expression.Lambda<Action<Component, ClipEvent>>(
            Expression.Call(Expression.Convert(target, type), method, arguments), target, call).Compile();
    }
}
