using System.Reflection;

namespace Vexa.Engine.Entities;

/// <summary>Names the world of a field; without it the group's default world is meant.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class InWorldAttribute(string name) : Attribute
{
    public string Name { get; } = name;
}

/// <summary>
/// Fills the fields that a system declares: worlds, pools, filters, and what the shared object is or gives out
/// as a service provider. A field with a value keeps it, but its filter is bound. A read-only field that stays empty
/// without saying that it may is a mistake.
/// </summary>
internal static class Injection
{
    private const BindingFlags Own = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    private static readonly NullabilityInfoContext Nullability = new();

    public static void Fill(ISystem system, SystemGroup group, List<string> missing)
    {
        for (var type = system.GetType(); type is not null && type != typeof(object); type = type.BaseType)
        {
            foreach (var field in type.GetFields(Own))
            {
                Fill(system, field, group);
                if (field.IsInitOnly && field.GetValue(system) is null && Nullability.Create(field).ReadState != NullabilityState.Nullable)
                    missing.Add($"{system.GetType().Name} wants a {field.FieldType.Name} as '{field.Name}'");
            }
        }
    }

    private static void Fill(ISystem system, FieldInfo field, SystemGroup group)
    {
        if (field.FieldType.IsValueType)
            return;
        var present = field.GetValue(system);
        var world = field.GetCustomAttribute<InWorldAttribute>() is { } named ? group.WorldOf(named.Name) : group.World;
        if (present is Filter filter)
            filter.Bind(world);
        else if (present is null && Find(field.FieldType, world, group.Shared) is { } found)
            field.SetValue(system, found);
    }

    private static object? Find(Type type, World world, object? shared)
    {
        if (type == typeof(World))
            return world;
        if (type.IsSubclassOf(typeof(Pool)))
            return typeof(World).GetMethod(nameof(World.Pool))!.MakeGenericMethod(type.GenericTypeArguments).Invoke(world, null);
        if (type != typeof(object) && type.IsInstanceOfType(shared))
            return shared;
        return (shared as IServiceProvider)?.GetService(type);
    }
}
