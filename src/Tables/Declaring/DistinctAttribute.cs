namespace GameConfig.Declaring;

/// <summary>No two rows are alike in all of these fields, or players could not tell them apart.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class DistinctAttribute(params string[] fields) : System.Attribute
{
    public IReadOnlyList<string> Fields { get; } = fields;
}
