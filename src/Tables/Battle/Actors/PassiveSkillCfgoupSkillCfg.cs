namespace GameConfig.Internal;

/// <summary>A passive skill in actor battles.</summary>
public sealed class PassiveSkillCfgoupSkillCfg : PassiveSheet
{
    /// <summary>Percent.</summary>
    [JsonPropertyName("chance")]
    [Between(0, 100)]
    public int Chance { get; init; } = 100;

    /// <summary>What sets it off.</summary>
    [JsonPropertyName("casting_type")]
    public int CastingType { get; init; } = 1;

    [Unused]
    [JsonPropertyName("casting_max_count")]
    public int CastingMaxCount { get; init; }

    /// <summary>What it does; only "AddBuff(…)" is known.</summary>
    [JsonPropertyName("passive_function")]
    public string PassiveFunction { get; init; } = "AddBuff()";

    /// <summary>Buffs for its owner, as "percent,buff|…".</summary>
    [JsonPropertyName("passive_function_param")]
    public string PassiveFunctionParam { get; init; } = "";
}
