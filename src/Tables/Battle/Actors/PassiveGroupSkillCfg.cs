namespace GameConfig.Internal;

public sealed class PassiveGroupSkillCfg : BeanBase
{
    [Key]
    public int ID { get; init; }

    [JsonPropertyName("name")]
    public string Name { get; init; } = "";

    [JsonPropertyName("desc")]
    public string Desc { get; init; } = "";

    [JsonPropertyName("sub_desc")]
    public string SubDesc { get; init; } = "";

    [JsonPropertyName("level")]
    public int Level { get; init; }

    [JsonPropertyName("passive_id_array")]
    public int[] PassiveIdArray { get; init; } = [];
}
