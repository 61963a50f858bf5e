namespace GameConfig.Declaring;

/// <summary>Marks the field under whose value the table finds a row.</summary>
[AttributeUsage(AttributeTargets.Property)]
public sealed class KeyAttribute : System.Attribute;
