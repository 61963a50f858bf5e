/*
 * Gathers by reflection what a row type's properties declare in attributes, once per type, and
 * keeps it for later calls. Of makes an empty record and builds a DeclaredField for each field;
 * the empty record shows what a field holds when nothing is written, and IsLeftOut compares with
 * that.
 */
using System.Collections;
using System.Collections.Concurrent;
using System.Reflection;
using GameConfig;
using GameConfig.Declaring;

namespace Vexa.Forge;

/// <summary>A field with all that its row type declares about it.</summary>
internal sealed class DeclaredField
{
    private static readonly ConcurrentDictionary<Type, DeclaredField[]> Known = new();
    private static readonly Type[] Numbers = [typeof(int), typeof(float), typeof(double)];

    private readonly string left;

    private DeclaredField(RecordField field, BeanBase empty)
    {
        Field = field;
        left = Print(field.Get(empty));
        Rows = [.. field.Property.GetCustomAttributes<RowAttribute>()];
        Assets = [.. field.Property.GetCustomAttributes<AssetAttribute>()];
        Sprite = field.Property.GetCustomAttribute<SpriteAttribute>();
        IsUnused = field.Property.IsDefined(typeof(UnusedAttribute));
        Rules = [.. field.Property.GetCustomAttributes<RuleAttribute>()];
        Content = ContentOf(field.Type);
        // A number that refers to no row and has no number rule of its own must be at least 0.
        // Content looks through lists, so int[][] is covered too. This must come after Rows, Rules
        // and Content are set.
        if (Rows.Length == 0 && !Rules.OfType<NumberRuleAttribute>().Any() && Numbers.Contains(Content))
            Rules = [.. Rules, new AtLeastAttribute(0)];
    }

    public RecordField Field { get; }

    /// <summary>The type of its single values, however deep its lists are.</summary>
    public Type Content { get; }

    public RowAttribute[] Rows { get; }
    public AssetAttribute[] Assets { get; }
    public SpriteAttribute? Sprite { get; }
    public RuleAttribute[] Rules { get; }
    public bool IsUnused { get; }

    public static IReadOnlyList<DeclaredField> Of(Type record) =>
        Known.GetOrAdd(record, static type =>
        {
            // Row types need a constructor without parameters for this.
            var empty = (BeanBase)Activator.CreateInstance(type)!;
            return [.. RecordField.Of(type).Select(field => new DeclaredField(field, empty))];
        });

    /// <summary>Whether the field has the value that it has when nobody writes one.</summary>
    public bool IsLeftOut(BeanBase record) => Print(Field.Get(record)) == left;

    /// <summary>
    /// Lists are compared by length alone, because an array prints as its type name whatever it
    /// holds. A list thus counts as left out when it is as long as in the empty record.
    /// </summary>
    private static string Print(object? value) => value is ICollection list ? $"{list.Count}" : $"{value}";

    private static Type ContentOf(Type type) => type.IsArray ? ContentOf(type.GetElementType()!) : type;
}
