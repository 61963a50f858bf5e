namespace GameConfig.Internal;

/// <summary>What passive skills of actors and their groups have in common.</summary>
public abstract class PassiveSheet : BeanBase
{
    [Key]
    public int ID { get; init; }

    /// <summary>Unused.</summary>
    [JsonPropertyName("name")]
    public string Name { get; init; } = "";

    /// <summary>Unused.</summary>
    [JsonPropertyName("desc")]
    public string Desc { get; init; } = "";

    /// <summary>Unused.</summary>
    [JsonPropertyName("sub_desc")]
    public string SubDesc { get; init; } = "";

    /// <summary>Unused.</summary>
    [JsonPropertyName("level")]
    public int Level { get; init; }
}
