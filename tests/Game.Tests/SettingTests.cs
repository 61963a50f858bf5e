/*
 * Checks that Copy carries over every member marked with SettingAttribute, for each concrete scene
 * type in the listed assemblies that has one. Fill gives an item values that differ from its
 * present ones, building them by type in Another, which calls Fill or FillFields again for nested
 * objects. Describe then turns original and copy into text, each relative to its own tree, and the
 * two texts must match. SettingsOf decides for all of them which members count.
 */
using System.Collections;
using System.Reflection;
using System.Runtime.CompilerServices;
using Vexa.Engine;
using Vexa.Engine.UI;
using Vexa.Framework;
using Vexa.Game.Flow;

namespace Vexa.Game.Tests;

/// <summary>Whatever a template can say about a component or a node is still said by its copies.</summary>
public sealed class SettingTests
{
    /// <summary>
    /// DeclaredOnly lets SettingsOf walk the base types one by one: reflection on a derived type
    /// leaves out private fields of its bases, and inherited members would otherwise appear twice.
    /// </summary>
    private const BindingFlags Own = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    /// <summary>Has hands for what figures hold.</summary>
    private static readonly FigureData puppet = new()
    {
        Name = "Puppet", Atlas = "", Bones = [new("root", -1, default)], Slots = [new("weapon", 0, null), new("right_weapon", 0, null)],
    };

    public static TheoryData<Type> Kinds => [.. new[] { typeof(Component), typeof(GameRun), typeof(GameEnter) }.SelectMany(static one => one.Assembly.GetTypes())
        .Where(static type => type is { IsAbstract: false, ContainsGenericParameters: false } && type.IsSubclassOf(typeof(SceneObject)) && SettingsOf(type).Any())];

    [Theory]
    [MemberData(nameof(Kinds))]
    public void Every_setting_survives_a_copy(Type kind)
    {
        var top = new Panel("Top");
        // Made before the item, so it is the first child of the top and a node under test the
        // second, which is why the twin is Children[1].
        var other = new Panel("Other", top);
        var item = kind.IsSubclassOf(typeof(Component)) ? top.Add(kind) : Activator.CreateInstance(kind, "Item");
        if (item is Node node)
            node.SetParent(top, keepPlace: false);
        Fill(item!, other);
        var copy = top.Copy();
        var twin = item is Node ? copy.Children[1] : (object)copy.Components.First(kind.IsInstanceOfType);
        // References can't be compared directly, since the copy has nodes of its own. Both sides
        // should say "Other", while a copy still pointing into the first tree would say "a node
        // elsewhere".
        Assert.Equal(Describe(item!, top), Describe(twin, copy));
    }

    private sealed class Listener : Component
    {
        public void Hear() { }
    }

    /// <summary>Gives every setting another value than it has.</summary>
    private static void Fill(object item, Panel other)
    {
        // Settings are assigned by their Order, and each present value is read just before it is
        // replaced.
        foreach (var setting in SettingsOf(item.GetType()).OrderBy(static setting => setting.GetCustomAttribute<SettingAttribute>()!.Order))
        {
            var kind = KindOf(setting);
            var value = Another(kind, Read(setting, item), other);
            if (setting is FieldInfo field)
                field.SetValue(item, value);
            else
                ((PropertyInfo)setting).SetValue(item, value);
        }
    }

    private static object? Another(Type kind, object? present, Panel other)
    {
        // A nullable type is filled like the type it wraps, so int? with null becomes 1.
        kind = Nullable.GetUnderlyingType(kind) ?? kind;
        if (kind == typeof(string))
            return present + "!";
        // Must come before the primitives: true would become 1, then 2, and convert back to true,
        // unchanged. Null counts as not true and gives true.
        if (kind == typeof(bool))
            return present is not true;
        // An enum with a single value has no other to offer and keeps the present one.
        if (kind.IsEnum)
            return Enum.GetValues(kind).Cast<object>().FirstOrDefault(value => !value.Equals(present)) ?? present;
        // One more than before, by way of double: null gives 1, and 0.5 gives 1.5.
        if (kind.IsPrimitive)
            return Convert.ChangeType(Convert.ToDouble(present ?? 0, null) + 1, kind, null);
        if (typeof(Node).IsAssignableFrom(kind))
            return other;
        // An abstract kind can't be added, so the first concrete subclass in its assembly stands
        // in. It goes on the other panel, away from the item under test.
        if (typeof(Component).IsAssignableFrom(kind))
            return other.Add(kind.IsAbstract ? kind.Assembly.GetTypes().First(type => !type.IsAbstract && type.IsSubclassOf(kind)) : kind);
        if (kind == typeof(BoundCall))
            return Activator.CreateInstance(kind, BindingFlags.Instance | BindingFlags.NonPublic, null, [other.Add<Listener>(), typeof(Listener).GetMethod(nameof(Listener.Hear))], null);
        if (kind == typeof(FigureData))
            return puppet;
        // No constructor runs, so an asset needs no data. Say names it by its identity hash, so
        // the copy must hold the very same object.
        if (typeof(IAsset).IsAssignableFrom(kind))
            return RuntimeHelpers.GetUninitializedObject(kind);
        // Arrays and generic types are filled as lists with one element, built from the element
        // type or the first type argument.
        if ((kind.IsArray ? kind.GetElementType() : kind.IsGenericType ? kind.GetGenericArguments()[0] : null) is { } element)
        {
            var list = (IList)Activator.CreateInstance(typeof(List<>).MakeGenericType(element))!;
            list.Add(Another(element, null, other));
            if (!kind.IsArray)
                return list;
            var array = Array.CreateInstance(element, 1);
            list.CopyTo(array, 0);
            return array;
        }
        // A struct starts zeroed, and a class needs a constructor without parameters, public or
        // not. Structs stay boxed as object, so filling them changes this very value.
        var made = kind.IsValueType ? RuntimeHelpers.GetUninitializedObject(kind) : Activator.CreateInstance(kind, nonPublic: true)!;
        if (SettingsOf(kind).Any())
            Fill(made, other);
        else
            FillFields(made, other);
        return made;
    }

    /// <summary>
    /// For types without settings of their own, every instance field declared on the type itself is
    /// filled instead.
    /// </summary>
    private static void FillFields(object made, Panel other)
    {
        foreach (var field in made.GetType().GetFields(Own))
            field.SetValue(made, Another(field.FieldType, field.GetValue(made), other));
    }

    /// <summary>
    /// One line for each setting, by name, so a failed comparison shows which setting was lost.
    /// </summary>
    private static string Describe(object item, Node top) =>
        string.Join("\n", SettingsOf(item.GetType()).Select(setting => $"{setting.Name}: {Say(Read(setting, item), top)}"));

    /// <summary>What lies in the tree is called by its place there.</summary>
    private static string Say(object? value, Node top) => value switch
    {
        null => "none",
        string or Enum => $"{value}",
        _ when value.GetType().IsPrimitive => $"{value}",
        Component component => Say(component.Node, top),
        Node node => ReferenceEquals(node.Parent ?? node, top) ? node.Name : "a node elsewhere",
        IAsset => $"{value.GetType().Name} {RuntimeHelpers.GetHashCode(value)}",
        BoundCall call => Say(call.Target, top),
        IEnumerable list => $"[{string.Join(", ", list.Cast<object?>().Select(one => Say(one, top)))}]",
        _ when SettingsOf(value.GetType()).Any() => $"({Describe(value, top)})",
        _ => $"({string.Join(", ", value.GetType().GetFields(Own).Select(field => Say(field.GetValue(value), top)))})",
    };

    private static object? Read(MemberInfo setting, object item) =>
        setting is FieldInfo field ? field.GetValue(item) : ((PropertyInfo)setting).GetValue(item);

    private static Type KindOf(MemberInfo setting) => setting is FieldInfo field ? field.FieldType : ((PropertyInfo)setting).PropertyType;

    private static IEnumerable<MemberInfo> SettingsOf(Type type)
    {
        // Goes from the type itself up to its last base before object, so settings of derived
        // types come first. A null type yields nothing.
        for (var level = type; level is not null && level != typeof(object); level = level.BaseType)
        {
            foreach (var member in level.GetMembers(Own).Where(static member => member.IsDefined(typeof(SettingAttribute), inherit: false)))
                yield return member;
        }
    }
}
