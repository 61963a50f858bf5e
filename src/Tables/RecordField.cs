using System.Collections.Concurrent;
using System.Reflection;

namespace GameConfig;

/// <summary>A field of a row or record type, as table files know it.</summary>
public sealed class RecordField
{
    private static readonly ConcurrentDictionary<Type, RecordField[]> Known = new();

    // The field behind the property: reflection sets it without compiling anything first, which 1900 setters would need.
    private readonly FieldInfo store;

    private RecordField(PropertyInfo property)
    {
        Property = property;
        store = property.DeclaringType!.GetField($"<{property.Name}>k__BackingField", BindingFlags.Instance | BindingFlags.NonPublic)!;
        JsonName = property.GetCustomAttribute<JsonPropertyNameAttribute>()?.Name ?? property.Name;
        IsKey = property.IsDefined(typeof(KeyAttribute));
        IsOptional = property.IsDefined(typeof(OptionalAttribute));
    }

    public PropertyInfo Property { get; }
    public Type Type => Property.PropertyType;
    public string Name => Property.Name;
    public string JsonName { get; }
    public bool IsKey { get; }
    public bool IsOptional { get; }

    /// <summary>The fields of a type in the order in which it declares them, inherited ones first.</summary>
    public static IReadOnlyList<RecordField> Of(Type record) => Known.GetOrAdd(record, static type =>
        type.GetProperties(BindingFlags.Public | BindingFlags.Instance)
            .Where(static property => property.CanWrite)
            .OrderBy(static property => Depth(property.DeclaringType!))
            .ThenBy(static property => property.MetadataToken)
            .Select(static property => new RecordField(property))
            .ToArray());

    /// <summary>The field that holds the key of a row type.</summary>
    public static RecordField KeyOf(Type row) => Of(row).Single(static field => field.IsKey);

    public object? Get(BeanBase record) => store.GetValue(record);

    public void Set(object record, object? value) => store.SetValue(record, value);

    private static int Depth(Type type) => type.BaseType is { } parent ? Depth(parent) + 1 : 0;
}
