/*
 * Collects by reflection the fields and properties of a class that carry the setting attribute,
 * under the attribute's name or else their own. Of builds the list once for a type and keeps it;
 * callers find a member there, then use KindOf and Set to treat fields and properties alike.
 */
using System.Collections.Concurrent;
using System.Reflection;

namespace Vexa.Engine;

/// <summary>The settings of a class, by name; capitals do not matter.</summary>
internal sealed class SettingList
{
    private static readonly ConcurrentDictionary<Type, SettingList> Known = new();

    private readonly Dictionary<string, MemberInfo> members = new(StringComparer.OrdinalIgnoreCase);

    private SettingList(Type type)
    {
        const BindingFlags own = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;
        // Goes from the class up through its bases, one level at a time, since reflection on a
        // derived class leaves out the private members of its bases. With TryAdd, the most derived
        // setting of a name wins.
        for (var level = type; level is not null && level != typeof(object); level = level.BaseType)
        {
            foreach (var member in level.GetMembers(own))
            {
                if (member.GetCustomAttribute<SettingAttribute>(inherit: false) is { } setting)
                    members.TryAdd(setting.Name ?? member.Name, member);
            }
        }
    }

    public IEnumerable<string> Names => members.Keys;

    public static SettingList Of(Type type) => Known.GetOrAdd(type, static type => new SettingList(type));

    public bool TryFind(string name, out MemberInfo member) => members.TryGetValue(name, out member!);

    public int OrderOf(string name) =>
        members.TryGetValue(name, out var member) ? member.GetCustomAttribute<SettingAttribute>()!.Order : 0;

    public static Type KindOf(MemberInfo member) =>
        member is FieldInfo field ? field.FieldType : ((PropertyInfo)member).PropertyType;

    public static void Set(MemberInfo member, object target, object? value)
    {
        if (member is FieldInfo field)
            field.SetValue(target, value);
        else
            ((PropertyInfo)member).SetValue(target, value);
    }
}
