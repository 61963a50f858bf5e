namespace Vexa.Engine;

/// <summary>Marks a field or property that a template may set, by its own name or by another one.</summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property)]
public sealed class SettingAttribute(string? name = null) : Attribute
{
    public string? Name { get; } = name;

    /// <summary>Settings that build on others come later: lower first.</summary>
    public int Order { get; init; }
}

/// <summary>Keeps a field out of copies: the copy starts with what its constructor gives it.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class NotCopiedAttribute : Attribute;
