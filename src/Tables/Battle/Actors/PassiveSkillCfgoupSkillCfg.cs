namespace GameConfig.Internal;

public sealed class PassiveSkillCfgoupSkillCfg : BeanBase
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

    [JsonPropertyName("chance")]
    public int Chance { get; init; }

    [JsonPropertyName("casting_type")]
    public int CastingType { get; init; }

    [JsonPropertyName("casting_max_count")]
    public int CastingMaxCount { get; init; }

    [JsonPropertyName("passive_function")]
    public string PassiveFunction { get; init; } = "";

    [JsonPropertyName("passive_function_param")]
    public string PassiveFunctionParam { get; init; } = "";
}
