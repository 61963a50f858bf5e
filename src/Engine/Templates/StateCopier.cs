/*
 * Copies field values between two objects of one class through a delegate that is compiled once
 * for a type and then kept. Copy picks the delegate by the source's runtime type; it assigns plain
 * values directly and hands lists, records and references to CopyValue, which calls Fill and Copy
 * again for what lies inside them. The CopyMap passed along turns originals into their
 * counterparts and remembers which lists and records the copy made. Pairs have to be in the map
 * before copying starts, or references to them keep leading to the original.
 */
using System.Collections;
using System.Collections.Concurrent;
using System.Diagnostics.CodeAnalysis;
using System.Linq.Expressions;
using System.Reflection;
using System.Runtime.InteropServices;

namespace Vexa.Engine;

/// <summary>
/// Copies settings and plain private data from one component or node to another of its type. References into the copied
/// tree lead into the copy; listeners, routines and whatever else is neither plain data nor an asset stay behind.
/// </summary>
internal static class StateCopier
{
    /// <summary>
    /// DeclaredOnly lets FieldsOf read one class level at a time: reflection on a derived class
    /// does not return the private fields of its bases, and other inherited fields would turn up
    /// twice.
    /// </summary>
    private const BindingFlags Own = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    private static readonly ConcurrentDictionary<Type, Action<object, object, CopyMap>> Known = new();
    private static readonly ConcurrentDictionary<Type, bool> Plain = new();
    /// <summary>
    /// A null entry is an answer too: elements of that list type are not plain and go one by one.
    /// </summary>
    private static readonly ConcurrentDictionary<Type, Action<IList, IList>?> PlainFillers = new();
    private static readonly MethodInfo CopyValueMethod = MethodOf(nameof(CopyValue));
    private static readonly MethodInfo FillMethod = MethodOf(nameof(Fill));

    /// <summary>
    /// The source's runtime type decides which fields are copied, so the target must be of that
    /// class or derived from it; the cast in the delegate throws otherwise.
    /// </summary>
    public static void Copy(object from, object to, CopyMap map) => For(from.GetType())(from, to, map);

    /// <summary>What copies objects of a type, made at the first call.</summary>
    public static Action<object, object, CopyMap> For(Type type) => Known.GetOrAdd(type, static type => Compile(type));

    private static Action<object, object, CopyMap> Compile(Type type)
    {
        var from = Expression.Parameter(typeof(object));
        var to = Expression.Parameter(typeof(object));
        var map = Expression.Parameter(typeof(CopyMap));
        var source = Expression.Variable(type);
        var target = Expression.Variable(type);
        var steps = new List<Expression>
        {
            Expression.Assign(source, Expression.Convert(from, type)),
            Expression.Assign(target, Expression.Convert(to, type)),
        };
        foreach (var field in FieldsOf(type))
        {
            var value = Expression.Field(source, field);
            // A read-only field without a settable property cannot be given a new object. A list
            // that already stands there is filled in place; other values in such fields are left
            // as they are.
            if (Writable(target, field) is not { } place)
            {
                if (typeof(IList).IsAssignableFrom(field.FieldType) && IsCopied(field.FieldType))
                    steps.Add(Expression.Call(FillMethod, value, Expression.Field(target, field), map));
            }
            else if (IsPlain(field.FieldType))
            {
                steps.Add(Expression.Assign(place, value));
            }
            else if (IsCopied(field.FieldType) || IsRecord(field))
            {
                // The target's present value goes in as well, so that CopyValue can fill it again.
                var copy = Expression.Call(CopyValueMethod, value, place, map);
                steps.Add(Expression.Assign(place, Expression.Convert(copy, field.FieldType)));
            }
        }
        steps.Add(Expression.Empty());
        return Expression.Lambda<Action<object, object, CopyMap>>(Expression.Block([source, target], steps), from, to, map).Compile();
    }

    /// <summary>Where a field's value is written. The field behind an <c>init</c> property is read-only, the property is not.</summary>
    private static MemberExpression? Writable(Expression target, FieldInfo field)
    {
        if (!field.IsInitOnly)
            return Expression.Field(target, field);
        // A field called '<Size>' plus an ending belongs to the auto-property Size; the text
        // between the brackets is the name looked up. Any other read-only field finds no property
        // and gives null.
        var name = field.Name is ['<', .. var rest] ? rest[..rest.IndexOf('>')] : "";
        return field.DeclaringType!.GetProperty(name, Own) is { SetMethod: not null } property ? Expression.Property(target, property) : null;
    }

    /// <summary>All fields that a class and its bases declare, down to what the engine itself keeps.</summary>
    private static IEnumerable<FieldInfo> FieldsOf(Type type)
    {
        for (var level = type; level is not null && level != typeof(Component) && level != typeof(Node); level = level.BaseType)
        {
            foreach (var field in level.GetFields(Own))
            {
                if (!field.IsDefined(typeof(NotCopiedAttribute)))
                    yield return field;
            }
        }
    }

    /// <summary>
    /// A struct is plain if all its fields are, at any depth: int? holds a bool and an int and
    /// passes, a struct with a List inside does not and is left behind. Strings and assets count as
    /// plain, so both objects share them.
    /// </summary>
    private static bool IsPlain(Type type) => Plain.GetOrAdd(type, static type =>
        type.IsPrimitive || type.IsEnum || type == typeof(string) || typeof(IAsset).IsAssignableFrom(type)
        || type.IsValueType && !type.IsPointer && type.GetFields(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic)
            .All(static field => IsPlain(field.FieldType)));

    /// <summary>
    /// Of the generic lists only List&lt;T&gt; itself qualifies, not a class derived from it, and
    /// its elements must be copyable too; List&lt;List&lt;int&gt;&gt; comes back here through
    /// IsElement.
    /// </summary>
    private static bool IsCopied(Type type) =>
        typeof(SceneObject).IsAssignableFrom(type) || type == typeof(BoundCall)
        || type.IsArray && IsElement(type.GetElementType()!)
        || type.IsGenericType && type.GetGenericTypeDefinition() == typeof(List<>) && IsElement(type.GetGenericArguments()[0]);

    private static bool IsElement(Type type) => IsPlain(type) || IsCopied(type) || IsRecordType(type);

    private static bool IsRecord(FieldInfo field) => IsRecordType(field.FieldType);

    /// <summary>A class of authored values: it has nothing but settings.</summary>
    private static bool IsRecordType(Type type) =>
        type is { IsClass: true, IsAbstract: false } && type.GetConstructor(Type.EmptyTypes) is not null
        && type.GetMembers(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic)
            .Any(static member => member.IsDefined(typeof(SettingAttribute)));

    private static MethodInfo MethodOf(string name) => typeof(StateCopier).GetMethod(name, BindingFlags.Static | BindingFlags.NonPublic)!;

    /// <param name="to">What stands there now; it is filled again, not replaced, if the copy made it itself.</param>
    private static object? CopyValue(object? from, object? to, CopyMap map)
    {
        switch (from)
        {
            case null:
                return null;
            // An object outside the copied tree is not in the map and comes back unchanged, so the
            // copy refers to the same one.
            case SceneObject item:
                return map.Translate(item);
            case BoundCall call:
                return call.With((Component)map.Translate(call.Target), to as BoundCall);
            case string or ValueType or IAsset:
                return from;
        }
        // An object is filled again only if this map recorded it, its class is equal and, for
        // arrays, its length too, since an array cannot grow. For two non-arrays the lengths are
        // both null, which counts as equal. Anything else, such as a list made by a constructor,
        // is replaced.
        var copy = map.Owns(to) && to.GetType() == from.GetType() && (to as Array)?.Length == (from as Array)?.Length ? to : MakeLike(from);
        map.Own(copy);
        if (from is IList list)
            Fill(list, (IList)copy, map);
        else
            Copy(from, copy, map);
        return copy;
    }

    private static object MakeLike(object from) => from is Array array
        ? Array.CreateInstance(array.GetType().GetElementType()!, array.Length)
        : Activator.CreateInstance(from.GetType())!;

    private static void Fill(IList from, IList to, CopyMap map)
    {
        if (PlainFillers.GetOrAdd(from.GetType(), static type => MakePlainFiller(type)) is { } fill)
        {
            fill(from, to);
            return;
        }
        // Arrays come from CopyValue with equal length, so neither RemoveAt nor Add, which an
        // array refuses, runs for them. A list of 5 that takes 3 items loses its last 2, and the
        // other 3 are offered to CopyValue for reuse.
        while (to.Count > from.Count)
            to.RemoveAt(to.Count - 1);
        for (var i = 0; i < from.Count; i++)
        {
            if (i < to.Count)
                to[i] = CopyValue(from[i], to[i], map);
            else
                to.Add(CopyValue(from[i], null, map));
        }
    }

    /// <summary>Plain elements are copied as a block, without a box for each; none for others.</summary>
    private static Action<IList, IList>? MakePlainFiller(Type type)
    {
        var element = type.IsArray ? type.GetElementType()! : type.GetGenericArguments()[0];
        if (!IsPlain(element))
            return null;
        return MethodOf(type.IsArray ? nameof(FillArray) : nameof(FillList)).MakeGenericMethod(element).CreateDelegate<Action<IList, IList>>();
    }

    private static void FillArray<T>(IList from, IList to) => ((T[])from).CopyTo((T[])to, 0);

    private static void FillList<T>(IList from, IList to)
    {
        var (source, target) = ((List<T>)from, (List<T>)to);
        // The count is set first because a span covers just the counted items: with 3 in the
        // source, a target of 1 grows and one of 5 shrinks.
        CollectionsMarshal.SetCount(target, source.Count);
        CollectionsMarshal.AsSpan(source).CopyTo(CollectionsMarshal.AsSpan(target));
    }
}

/// <summary>Which object of a copy stands for which of the original.</summary>
internal sealed class CopyMap
{
    /// <summary>
    /// Keys are compared by identity, so a class with its own Equals cannot make two objects share
    /// one entry.
    /// </summary>
    private readonly Dictionary<SceneObject, SceneObject> copies = new(ReferenceEqualityComparer.Instance);
    private readonly HashSet<object> made = new(ReferenceEqualityComparer.Instance);

    public void Add(SceneObject original, SceneObject copy) => copies[original] = copy;

    /// <summary>Notes a list or record that belongs to the copy alone, and may be filled again.</summary>
    public void Own(object item) => made.Add(item);

    public bool Owns([NotNullWhen(true)] object? item) => item is not null && made.Contains(item);

    public SceneObject Translate(SceneObject item) => copies.GetValueOrDefault(item, item);
}
