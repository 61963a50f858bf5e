namespace GameConfig.Struct;

public sealed class Resource : BeanBase
{
    public Resource()
    {
    }

    public Resource(ResourceType type, string id) =>
        (Type, ID) = (type, id);

    public ResourceType Type { get; init; }

    public string ID { get; init; } = "";
}
