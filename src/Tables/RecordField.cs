using System.Collections.Concurrent;
using System.Reflection;

namespace GameConfig;

/// <summary>A field of a row or record type, as table files know it.</summary>
public sealed class RecordField
{
    private static readonly ConcurrentDictionary<Type, RecordField[]> Known = new();

    private RecordField(PropertyInfo property)
    {
        Property = property;
        JsonName = property.GetCustomAttribute<JsonPropertyNameAttribute>()?.Name ?? property.Name;
        IsKey = property.IsDefined(typeof(KeyAttribute));
        IsOptional = property.IsDefined(typeof(OptionalAttribute));
    }

    public PropertyInfo Property { get; }
    public string Name => Property.Name;
    public string JsonName { get; }
    public bool IsKey { get; }
    public bool IsOptional { get; }

    /// <summary>The fields of a type in the order in which it declares them.</summary>
    public static IReadOnlyList<RecordField> Of(Type record) => Known.GetOrAdd(record, static type =>
        type.GetProperties(BindingFlags.Public | BindingFlags.Instance | BindingFlags.DeclaredOnly)
            .Where(property => property.CanWrite)
            .OrderBy(property => property.MetadataToken)
            .Select(property => new RecordField(property))
            .ToArray());
}
