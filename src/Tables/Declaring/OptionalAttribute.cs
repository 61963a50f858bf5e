namespace GameConfig.Declaring;

/// <summary>Marks the few records that a file may leave out.</summary>
[AttributeUsage(AttributeTargets.Property)]
public sealed class OptionalAttribute : System.Attribute;
