namespace GameConfig.Struct;

/// <summary>A piece of art.</summary>
public sealed class Resource : BeanBase
{
    public Resource()
    {
    }

    public Resource(ResourceType type, string id) =>
        (Type, ID) = (type, id);

    /// <summary>Whether the name stands for a frame animation or for an object template.</summary>
    public ResourceType Type { get; init; } = ResourceType.TEMPLATE;

    /// <summary>The art's name within the folder that the field's row type names.</summary>
    public string ID { get; init; } = "";
}
