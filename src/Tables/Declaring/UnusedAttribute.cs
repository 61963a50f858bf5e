namespace GameConfig.Declaring;

/// <summary>Nothing in the game reads this field or these rows, or knows what to do for this kind.</summary>
[AttributeUsage(AttributeTargets.Property | AttributeTargets.Field | AttributeTargets.Class)]
public sealed class UnusedAttribute : System.Attribute;
