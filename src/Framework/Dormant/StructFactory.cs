/*
 * Holds one struct type for each registered enum value and makes a fresh value of it by
 * reflection, so Register has to come before Create.
 */
using Vexa.Engine;

namespace Vexa.Framework;

/// <summary>Makes values of the types that were registered for the values of an enumeration.</summary>
public sealed class StructFactory<TKey, TBase> where TKey : struct, Enum
{
    private readonly Dictionary<TKey, Type> factor = [];

    public StructFactory<TKey, TBase> Register<T>(TKey type) where T : struct, TBase
    {
        // On a repeated key the first type stays and the error is only logged.
        if (!factor.TryAdd(type, typeof(T)))
            EngineLog.Error($"重复注册类型ID:{type}Type:{typeof(T).FullName}");
        return this;
    }

    public TBase? Create(TKey type)
    {
        if (factor.TryGetValue(type, out var made))
            return (TBase)Activator.CreateInstance(made)!;
        EngineLog.Error($"未找到类型ID:{type}Type:{typeof(TBase).FullName}");
        // This is null when TBase is an interface.
        return default;
    }

    public void Clear() => factor.Clear();
}
