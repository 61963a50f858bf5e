namespace GameConfig.Internal;

/// <summary>A passive skill in actor battles.</summary>
public sealed class PassiveSkillCfgoupSkillCfg : BeanBase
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

    /// <summary>Percent.</summary>
    [JsonPropertyName("chance")]
    public int Chance { get; init; } = 100;

    /// <summary>What sets it off.</summary>
    [JsonPropertyName("casting_type")]
    public int CastingType { get; init; } = 1;

    /// <summary>Unused.</summary>
    [JsonPropertyName("casting_max_count")]
    public int CastingMaxCount { get; init; }

    /// <summary>What it does; only "AddBuff(…)" is known.</summary>
    [JsonPropertyName("passive_function")]
    public string PassiveFunction { get; init; } = "AddBuff()";

    /// <summary>Buffs for its owner, as "percent,buff|…".</summary>
    [JsonPropertyName("passive_function_param")]
    public string PassiveFunctionParam { get; init; } = "";
}
