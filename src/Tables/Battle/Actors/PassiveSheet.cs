namespace GameConfig.Internal;

/// <summary>What passive skills of actors and their groups have in common.</summary>
public abstract class PassiveSheet : BeanBase
{
    [Key]
    public int ID { get; init; }

    [Unused]
    [JsonPropertyName("name")]
    public string Name { get; init; } = "";

    [Unused]
    [JsonPropertyName("desc")]
    public string Desc { get; init; } = "";

    [Unused]
    [JsonPropertyName("sub_desc")]
    public string SubDesc { get; init; } = "";

    [Unused]
    [JsonPropertyName("level")]
    public int Level { get; init; }
}
