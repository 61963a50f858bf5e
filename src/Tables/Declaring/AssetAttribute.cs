namespace GameConfig.Declaring;

/// <summary>Says that a field names an asset: {0} of the path is the field's value, and an empty value names nothing.</summary>
[AttributeUsage(AttributeTargets.Property, AllowMultiple = true)]
public sealed class AssetAttribute(string path) : System.Attribute
{
    public string Path { get; } = path;
}
