using System.Collections;
using System.Collections.Concurrent;
using System.Linq.Expressions;
using System.Reflection;
using System.Runtime.CompilerServices;

namespace Vexa.Engine;

/// <summary>
/// Copies settings and plain private data from one component or node to another of its type. References into the copied
/// tree lead into the copy; listeners, routines and whatever else is neither plain data nor an asset stay behind.
/// </summary>
internal static class StateCopier
{
    private static readonly ConcurrentDictionary<Type, Action<object, object, CopyMap>> Known = new();
    private static readonly ConcurrentDictionary<Type, bool> Plain = new();
    private static readonly MethodInfo CopyValueMethod =
        typeof(StateCopier).GetMethod(nameof(CopyValue), BindingFlags.Static | BindingFlags.NonPublic)!;

    public static void Copy(object from, object to, CopyMap map) =>
        Known.GetOrAdd(from.GetType(), static type => Compile(type))(from, to, map);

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
            if (field.IsInitOnly)
            {
                if (typeof(IList).IsAssignableFrom(field.FieldType) && IsCopied(field.FieldType))
                    steps.Add(Expression.Call(CopyValueMethod, value, Expression.Field(target, field), map));
            }
            else if (IsPlain(field.FieldType))
            {
                steps.Add(Expression.Assign(Expression.Field(target, field), value));
            }
            else if (IsCopied(field.FieldType) || IsRecord(field))
            {
                var copy = Expression.Call(CopyValueMethod, value, Expression.Field(target, field), map);
                steps.Add(Expression.Assign(Expression.Field(target, field), Expression.Convert(copy, field.FieldType)));
            }
        }
        steps.Add(Expression.Empty());
        return Expression.Lambda<Action<object, object, CopyMap>>(Expression.Block([source, target], steps), from, to, map).Compile();
    }

    /// <summary>All fields that a class and its bases declare, down to what the engine itself keeps.</summary>
    private static IEnumerable<FieldInfo> FieldsOf(Type type)
    {
        const BindingFlags own = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;
        for (var level = type; level is not null && level != typeof(Component) && level != typeof(Node); level = level.BaseType)
        {
            foreach (var field in level.GetFields(own))
            {
                if (!field.IsDefined(typeof(NotCopiedAttribute)))
                    yield return field;
            }
        }
    }

    private static bool IsPlain(Type type) => Plain.GetOrAdd(type, static type =>
        type.IsPrimitive || type.IsEnum || type == typeof(string) || typeof(IAsset).IsAssignableFrom(type)
        || type.IsValueType && !type.IsPointer && type.GetFields(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic)
            .All(static field => IsPlain(field.FieldType)));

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

    private static object? CopyValue(object? from, object? to, CopyMap map)
    {
        switch (from)
        {
            case null:
                return null;
            case SceneObject item:
                return map.Translate(item);
            case BoundCall call:
                return call.With((Component)map.Translate(call.Target));
            case Array array:
                return CopyArray(array, to as Array, map);
            case IList list:
                return CopyList(list, to as IList, map);
            case string or ValueType or IAsset:
                return from;
        }
        var record = to ?? RuntimeHelpers.GetUninitializedObject(from.GetType());
        Copy(from, record, map);
        return record;
    }

    private static Array CopyArray(Array from, Array? to, CopyMap map)
    {
        if (to is null || to.Length != from.Length || ReferenceEquals(from, to))
            to = Array.CreateInstance(from.GetType().GetElementType()!, from.Length);
        if (IsPlain(from.GetType().GetElementType()!))
        {
            Array.Copy(from, to, from.Length);
            return to;
        }
        for (var i = 0; i < from.Length; i++)
            to.SetValue(CopyValue(from.GetValue(i), null, map), i);
        return to;
    }

    private static IList CopyList(IList from, IList? to, CopyMap map)
    {
        if (to is null || ReferenceEquals(from, to))
            to = (IList)Activator.CreateInstance(from.GetType())!;
        if (from.Count == 0 && to.Count == 0)
            return to;
        to.Clear();
        foreach (var item in from)
            to.Add(CopyValue(item, null, map));
        return to;
    }
}

/// <summary>Which object of a copy stands for which of the original.</summary>
internal sealed class CopyMap
{
    private readonly Dictionary<SceneObject, SceneObject> copies = new(ReferenceEqualityComparer.Instance);

    public void Add(SceneObject original, SceneObject copy) => copies[original] = copy;

    public SceneObject Translate(SceneObject item) => copies.GetValueOrDefault(item, item);
}
