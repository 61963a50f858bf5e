namespace GameConfig.Internal;

public sealed class BuffCfg : BeanBase
{
    [Key]
    public int ID { get; init; }

    [JsonPropertyName("name")]
    public string Name { get; init; } = "";

    [JsonPropertyName("desc")]
    public string Desc { get; init; } = "";

    [JsonPropertyName("icon")]
    public string Icon { get; init; } = "";

    [JsonPropertyName("buff_fly_world_type")]
    public int BuffFlyWorldType { get; init; }

    [JsonPropertyName("add_round")]
    public int AddRound { get; init; }

    [JsonPropertyName("buff_type")]
    public int BuffType { get; init; }

    [JsonPropertyName("is_gain")]
    public int IsGain { get; init; }

    [JsonPropertyName("is_can_overlay")]
    public int IsCanOverlay { get; init; }

    [JsonPropertyName("attribute_type")]
    public int AttributeType { get; init; }

    [JsonPropertyName("attribute_subtype")]
    public int AttributeSubtype { get; init; }

    [JsonPropertyName("attribute_value")]
    public int AttributeValue { get; init; }

    [JsonPropertyName("attribute_value_is_pro")]
    public int AttributeValueIsPro { get; init; }

    [JsonPropertyName("is_show")]
    public int IsShow { get; init; }

    [JsonPropertyName("duration")]
    public float Duration { get; init; }

    [JsonPropertyName("interval_time")]
    public float IntervalTime { get; init; }

    [JsonPropertyName("max_gen_count")]
    public int MaxGenCount { get; init; }

    [JsonPropertyName("execute_function")]
    public string ExecuteFunction { get; init; } = "";

    [JsonPropertyName("show_type")]
    public int ShowType { get; init; }

    [JsonPropertyName("buff_start_effect_name")]
    public string BuffStartEffectName { get; init; } = "";

    [JsonPropertyName("buff_hit_effect_name")]
    public string BuffHitEffectName { get; init; } = "";

    [JsonPropertyName("buff_end_effect_name")]
    public string BuffEndEffectName { get; init; } = "";

    [JsonPropertyName("buff_loop_effect_name")]
    public string BuffLoopEffectName { get; init; } = "";

    [JsonPropertyName("buff_loop_effect_point_to_head")]
    public int BuffLoopEffectPointToHead { get; init; }
}
