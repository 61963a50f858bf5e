namespace Vexa.Framework;

/// <summary>A list as a record of its own, since a file holds one object.</summary>
public sealed class Serialization<T>(List<T> target)
{
    public List<T> _target = target;

    public List<T> ToList() => _target;
}
