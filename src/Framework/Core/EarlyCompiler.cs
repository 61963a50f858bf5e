using System.Reflection;
using System.Runtime.CompilerServices;
using Vexa.Engine;

namespace Vexa.Framework;

/// <summary>
/// Has methods compiled before anybody calls them, beside the game: a fight that meets thousands of new ones would stutter. Where the
/// program was compiled ahead there is little to do.
/// </summary>
public sealed class EarlyCompiler
{
    private const BindingFlags Own = BindingFlags.DeclaredOnly | BindingFlags.Instance | BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic;

    private readonly Assembly[] assemblies;
    private readonly HashSet<Type> types = [];
    private readonly HashSet<MethodBase> methods = [];
    private readonly Stack<MethodBase> waiting = new();

    private EarlyCompiler(Assembly[] assemblies) => this.assemblies = assemblies;

    /// <summary>Compiles these assemblies, and what they use of others' generic types and methods, on a thread of its own.</summary>
    /// <param name="records">What is saved in the middle of a fight.</param>
    public static Thread Start(Type[] records, params Assembly[] assemblies)
    {
        Action work = () =>
        {
            new EarlyCompiler(assemblies).Run();
            Template.Prepare(assemblies.SelectMany(static assembly => assembly.GetTypes())
                .Where(static type => type.IsSubclassOf(typeof(Component)) && type is { IsAbstract: false, ContainsGenericParameters: false }));
            Utility.Json.Prepare(records);
        };
        var thread = new Thread(work.Raise) { IsBackground = true, Priority = ThreadPriority.Lowest };
        thread.Start();
        return thread;
    }

    private void Run()
    {
        foreach (var type in assemblies.SelectMany(static assembly => assembly.GetTypes()))
        {
            foreach (var method in type.GetMethods(Own).Concat<MethodBase>(type.GetConstructors(Own)))
                Add(method);
        }
        while (waiting.TryPop(out var method))
        {
            // Without an address of its own, a virtual method would be passed over.
            _ = method.MethodHandle.GetFunctionPointer();
            RuntimeHelpers.PrepareMethod(method.MethodHandle, [.. ArgumentsOf(method).Select(static argument => argument.TypeHandle)]);
            foreach (var called in CalledMethods.Of(method))
            {
                if (!IsNew(called))
                    continue;
                Add(called);
                if (called.IsConstructor)
                    AddHidden(called.DeclaringType!);
            }
        }
    }

    /// <summary>The system's own libraries come compiled, but generic code has to be made anew for each kind of value.</summary>
    private bool IsNew(MethodBase method)
    {
        var arguments = ArgumentsOf(method);
        return arguments.Any(static argument => argument.IsValueType) || (arguments.Any() && assemblies.Contains(method.Module.Assembly));
    }

    /// <summary>What no call names: overrides, and what stands behind interfaces.</summary>
    private void AddHidden(Type type)
    {
        if (!types.Add(type))
            return;
        foreach (var method in type.GetMethods(Own).Where(static method => method.IsVirtual))
            Add(method);
        if (type.BaseType is { IsGenericType: true } above)
            AddHidden(above);
    }

    private void Add(MethodBase method)
    {
        if (!method.IsAbstract && !method.ContainsGenericParameters && method.GetMethodBody() is not null && methods.Add(method))
            waiting.Push(method);
    }

    private static IEnumerable<Type> ArgumentsOf(MethodBase method) =>
        method.DeclaringType!.GetGenericArguments().Concat(method.IsGenericMethod ? method.GetGenericArguments() : []);
}
