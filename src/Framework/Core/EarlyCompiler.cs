using System.Reflection;
using System.Runtime.CompilerServices;

namespace Vexa.Framework;

/// <summary>
/// Has methods compiled before anybody calls them, beside the game: a fight that meets thousands of new ones would stutter. Where the
/// program was compiled ahead there is next to nothing to do.
/// </summary>
public static class EarlyCompiler
{
    private const BindingFlags Own = BindingFlags.DeclaredOnly | BindingFlags.Instance | BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic;

    /// <summary>Compiles these assemblies, and what they use of others' generic types, on a thread of its own.</summary>
    public static Thread Start(params Assembly[] assemblies)
    {
        var thread = new Thread(() =>
        {
            var known = new HashSet<Type>();
            foreach (var type in assemblies.SelectMany(static assembly => assembly.GetTypes()))
                Compile(type, known);
        }) { IsBackground = true, Priority = ThreadPriority.Lowest };
        thread.Start();
        return thread;
    }

    private static void Compile(Type type, HashSet<Type> known)
    {
        if (type.IsInterface || type.ContainsGenericParameters || !known.Add(type))
            return;
        RuntimeTypeHandle[]? arguments = type.IsGenericType ? [.. type.GenericTypeArguments.Select(static argument => argument.TypeHandle)] : null;
        foreach (var method in type.GetMethods(Own).Concat<MethodBase>(type.GetConstructors(Own)))
        {
            if (!method.IsAbstract && !method.ContainsGenericParameters && method.GetMethodBody() is not null)
                RuntimeHelpers.PrepareMethod(method.MethodHandle, arguments);
        }
        if (type.BaseType is { IsGenericType: true } above)
            Compile(above, known);
        foreach (var field in type.GetFields(Own))
        {
            if (field.FieldType.IsGenericType)
                Compile(field.FieldType, known);
        }
    }
}
