/*
 * Pairs a type with a name as a dictionary key that compares by value, and also builds the full
 * names shown in error messages. A default value skips the constructor, so the members have to
 * cope with null fields.
 */
namespace Vexa.Framework;

/// <summary>The key of a machine: its owner's type and its own name, which may be empty.</summary>
public readonly struct TypeNamePair(Type type, string? name = null) : IEquatable<TypeNamePair>
{
    private readonly Type? m_Type = type ?? throw new FrameworkException("Type is invalid.");
    private readonly string? m_Name = name ?? "";

    public Type Type => m_Type ?? throw new FrameworkException("Type is invalid.");

    public string Name => m_Name ?? "";

    /// <summary>
    /// Compares Name rather than the field, so null and empty count as equal; GetHashCode uses Name
    /// too, to agree with this.
    /// </summary>
    public bool Equals(TypeNamePair other) => m_Type == other.m_Type && Name == other.Name;

    public override bool Equals(object? obj) => obj is TypeNamePair other && Equals(other);

    public override int GetHashCode() => HashCode.Combine(m_Type, Name);

    /// <summary>
    /// For a type Game.Player this gives "Game.Player" without a name and "Game.Player.move" with
    /// the name "move".
    /// </summary>
    public override string ToString() => Name.Length == 0 ? Type.FullName! : $"{Type.FullName}.{Name}";

    public static bool operator ==(TypeNamePair left, TypeNamePair right) => left.Equals(right);

    public static bool operator !=(TypeNamePair left, TypeNamePair right) => !left.Equals(right);
}
