namespace GameConfig.Declaring;

/// <summary>Says that a field, or the id beside a kind, names rows of another table; texts name rows of the text sheets.</summary>
[AttributeUsage(AttributeTargets.Property | AttributeTargets.Field, AllowMultiple = true)]
public sealed class RowAttribute(string table) : System.Attribute
{
    public string Table { get; } = table;

    /// <summary>0 or less, or an empty text, stands for no row.</summary>
    public bool OrNone { get; init; }
}
