using System.Reflection;

namespace Vexa.Framework;

/// <summary>All classes that bear a mark, by what they are made for; looked for once.</summary>
public static class MarkedClasses<TMark, TKey> where TMark : KindAttribute<TKey> where TKey : struct, Enum
{
    public static IReadOnlyList<(TKey Kind, Type Class)> All { get; } =
    [
        .. from type in typeof(TMark).Assembly.GetTypes()
           let mark = type.GetCustomAttribute<TMark>(inherit: false)
           where mark is not null
           from kind in mark.Kinds
           select (kind, type),
    ];
}
