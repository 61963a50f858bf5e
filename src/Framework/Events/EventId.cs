namespace Vexa.Framework;

/// <summary>
/// The key of an event, which names what its listeners get, so that a wrong argument doesn't compile. Equal names are one
/// event; the number holds for this run only.
/// </summary>
public readonly struct EventId(string name)
{
    public int Id { get; } = StringId.StringToHash(name);
}

/// <summary>The key of an event with one argument.</summary>
public readonly struct EventId<T>(string name)
{
    public int Id { get; } = StringId.StringToHash(name);
}

/// <summary>The key of an event with two arguments.</summary>
public readonly struct EventId<T1, T2>(string name)
{
    public int Id { get; } = StringId.StringToHash(name);
}

/// <summary>The key of an event with three arguments.</summary>
public readonly struct EventId<T1, T2, T3>(string name)
{
    public int Id { get; } = StringId.StringToHash(name);
}

/// <summary>The key of an event with four arguments.</summary>
public readonly struct EventId<T1, T2, T3, T4>(string name)
{
    public int Id { get; } = StringId.StringToHash(name);
}

/// <summary>The key of an event with five arguments.</summary>
public readonly struct EventId<T1, T2, T3, T4, T5>(string name)
{
    public int Id { get; } = StringId.StringToHash(name);
}
