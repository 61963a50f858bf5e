namespace GameConfig.Declaring;

/// <summary>Says that a field names a sprite of an atlas below SpriteAtlas/.</summary>
[AttributeUsage(AttributeTargets.Property)]
public sealed class SpriteAttribute(string atlas) : System.Attribute
{
    public string Atlas { get; } = atlas;

    /// <summary>An empty value stands for no sprite.</summary>
    public bool OrNone { get; init; }

    /// <summary>The sprite's name around the field's value, for example "Head {0}".</summary>
    public string Name { get; init; } = "{0}";
}
