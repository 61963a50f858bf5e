namespace GameConfig.Internal;

/// <summary>A buff in actor battles.</summary>
public sealed class BuffCfg : BeanBase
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
    [JsonPropertyName("icon")]
    public string Icon { get; init; } = "";

    /// <summary>Word that flies up; 0 means none.</summary>
    [JsonPropertyName("buff_fly_world_type")]
    public int BuffFlyWorldType { get; init; }

    /// <summary>Who gets it: 1 the target, 2 the caster, 3 all his friends.</summary>
    [JsonPropertyName("add_round")]
    [Between(1, 3)]
    public int AddRound { get; init; } = 1;

    /// <summary>What it counts as; 1 and 11 change health again and again.</summary>
    [JsonPropertyName("buff_type")]
    public int BuffType { get; init; }

    [Unused]
    [JsonPropertyName("is_gain")]
    public int IsGain { get; init; }

    [Unused]
    [JsonPropertyName("is_can_overlay")]
    public int IsCanOverlay { get; init; }

    [Unused]
    [JsonPropertyName("attribute_type")]
    public int AttributeType { get; init; }

    /// <summary>The attribute it changes.</summary>
    [JsonPropertyName("attribute_subtype")]
    public int AttributeSubtype { get; init; }

    /// <summary>By how much.</summary>
    [JsonPropertyName("attribute_value")]
    [Signed]
    public int AttributeValue { get; init; }

    /// <summary>Above 0 that is a percentage.</summary>
    [JsonPropertyName("attribute_value_is_pro")]
    public int AttributeValueIsPro { get; init; }

    [Unused]
    [JsonPropertyName("is_show")]
    public int IsShow { get; init; }

    /// <summary>Seconds that it lasts; 0 means for good.</summary>
    [JsonPropertyName("duration")]
    public float Duration { get; init; }

    /// <summary>Seconds between two runs; 0 runs once.</summary>
    [JsonPropertyName("interval_time")]
    public float IntervalTime { get; init; }

    /// <summary>Ends after so many runs, and with it what it shows and moves; 0 sets no limit.</summary>
    [JsonPropertyName("max_gen_count")]
    public int MaxGenCount { get; init; }

    /// <summary>Something special that it does, as "Name(numbers)".</summary>
    [JsonPropertyName("execute_function")]
    public string ExecuteFunction { get; init; } = "";

    /// <summary>Takes the place of buffs with the same number; -1 of none.</summary>
    [JsonPropertyName("show_type")]
    [Signed]
    public int ShowType { get; init; } = -1;

    /// <summary>Shown at its start.</summary>
    [JsonPropertyName("buff_start_effect_name")]
    [Asset("Prefab/Effect/{0}", OrNone = true)]
    public string BuffStartEffectName { get; init; } = "";

    /// <summary>Shown at each run.</summary>
    [JsonPropertyName("buff_hit_effect_name")]
    [Asset("Prefab/Effect/{0}", OrNone = true)]
    public string BuffHitEffectName { get; init; } = "";

    /// <summary>Shown at its end.</summary>
    [JsonPropertyName("buff_end_effect_name")]
    [Asset("Prefab/Effect/{0}", OrNone = true)]
    public string BuffEndEffectName { get; init; } = "";

    /// <summary>Shown all the time.</summary>
    [JsonPropertyName("buff_loop_effect_name")]
    [Asset("Prefab/Effect/{0}", OrNone = true)]
    public string BuffLoopEffectName { get; init; } = "";

    [Unused]
    [JsonPropertyName("buff_loop_effect_point_to_head")]
    public int BuffLoopEffectPointToHead { get; init; }
}
