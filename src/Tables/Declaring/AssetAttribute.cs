namespace GameConfig.Declaring;

/// <summary>Says that a field names an asset: {0} of the path is the field's value. Any sound may be left out.</summary>
[AttributeUsage(AttributeTargets.Property, AllowMultiple = true)]
public sealed class AssetAttribute(string path) : System.Attribute
{
    public string Path { get; } = path;

    /// <summary>An empty value stands for no asset.</summary>
    public bool OrNone { get; init; }
}
