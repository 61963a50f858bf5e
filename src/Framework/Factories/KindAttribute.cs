namespace Vexa.Framework;

/// <summary>Says for which values of an enumeration a class is made, so that nobody keeps a list of such classes.</summary>
[AttributeUsage(AttributeTargets.Class, Inherited = false)]
public abstract class KindAttribute<TKey>(params TKey[] kinds) : Attribute where TKey : struct, Enum
{
    public IReadOnlyList<TKey> Kinds { get; } = kinds;
}
