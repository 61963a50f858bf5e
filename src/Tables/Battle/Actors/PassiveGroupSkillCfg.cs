namespace GameConfig.Internal;

/// <summary>Passive skills that an actor learns together.</summary>
public sealed class PassiveGroupSkillCfg : BeanBase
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

    /// <summary>The skills.</summary>
    [JsonPropertyName("passive_id_array")]
    [Row(nameof(Tables.InPassiveSkill))]
    public int[] PassiveIdArray { get; init; } = [];
}
