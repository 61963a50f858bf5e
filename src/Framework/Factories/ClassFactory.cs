using Vexa.Engine;

namespace Vexa.Framework;

/// <summary>Makes objects of the classes that were registered for the values of an enumeration.</summary>
public class ClassFactory<TKey, TBase> where TKey : struct, Enum where TBase : class
{
    private readonly Dictionary<TKey, Type> factor = [];

    protected IEnumerable<Type> Registered => factor.Values;

    /// <summary>Gives a value its class; the first one stays.</summary>
    public ClassFactory<TKey, TBase> Register<T>(TKey type) where T : class, TBase, new() => Register(type, typeof(T));

    /// <summary>Registers every class that bears the mark.</summary>
    public ClassFactory<TKey, TBase> RegisterMarked<TMark>() where TMark : KindAttribute<TKey>
    {
        foreach (var (kind, type) in MarkedClasses<TMark, TKey>.All)
            Register(kind, type);
        return this;
    }

    /// <summary>An object for a value; none when nobody registered a class for it.</summary>
    public TBase? Create(TKey type)
    {
        if (factor.TryGetValue(type, out var made))
            return (TBase)Make(made);
        EngineLog.Error($"未找到类型ID:{type}Type:{typeof(TBase).FullName}");
        return null;
    }

    public virtual void Clear() => factor.Clear();

    protected virtual object Make(Type type) => Activator.CreateInstance(type)!;

    private ClassFactory<TKey, TBase> Register(TKey type, Type made)
    {
        if (!factor.TryAdd(type, made))
            EngineLog.Error($"重复注册类型ID:{type}Type:{made.FullName}");
        return this;
    }
}
