namespace GameConfig.Internal;

/// <summary>A skill in actor battles.</summary>
public sealed class BattleSkillCfg : BeanBase
{
    [Key]
    public int ID { get; init; }

    [Unused]
    [JsonPropertyName("name")]
    public string Name { get; init; } = "";

    [Unused]
    [JsonPropertyName("icon")]
    public string Icon { get; init; } = "";

    [Unused]
    [JsonPropertyName("desc")]
    public string Desc { get; init; } = "";

    /// <summary>Element of a hit: 1 none, 2 fire, 3 ice, 4 lightning, 5 poison; 6 changes attributes.</summary>
    [JsonPropertyName("skill_type")]
    [Between(1, 6)]
    public int SkillType { get; init; }

    [Unused]
    [JsonPropertyName("group")]
    public int Group { get; init; }

    [Unused]
    [JsonPropertyName("mp")]
    public int Mp { get; init; }

    /// <summary>Seconds until it can be cast again.</summary>
    [JsonPropertyName("cd")]
    public float Cd { get; init; }

    [Unused]
    [JsonPropertyName("is_def_atk")]
    public bool IsDefAtk { get; init; }

    /// <summary>What it adds to the attack, or takes off, as "attribute,amount|…".</summary>
    [JsonPropertyName("attr_array")]
    public string AttrArray { get; init; } = "";

    [Unused]
    [JsonPropertyName("is_cri_skill")]
    public bool IsCriSkill { get; init; }

    /// <summary>Buffs of a cast, as "percent,buff|…".</summary>
    [JsonPropertyName("casting_buff_id_arr")]
    public string CastingBuffIdArr { get; init; } = "";

    /// <summary>Buffs for each actor it hits, as "percent,buff|…".</summary>
    [JsonPropertyName("hit_buff_id_arr")]
    public string HitBuffIdArr { get; init; } = "";

    /// <summary>1 friends, 2 enemies.</summary>
    [JsonPropertyName("use_skill_target_type")]
    [Between(1, 2)]
    public int UseSkillTargetType { get; init; }

    /// <summary>1 a fixed choice, 2 an area.</summary>
    [JsonPropertyName("select_type")]
    [Between(1, 2)]
    public int SelectType { get; init; }

    /// <summary>The fixed choice.</summary>
    [JsonPropertyName("select_fixed_type")]
    public int SelectFixedType { get; init; }

    /// <summary>1 a circle, 2 the space ahead.</summary>
    [JsonPropertyName("select_area_type")]
    public int SelectAreaType { get; init; }

    /// <summary>Most enemies in an area.</summary>
    [JsonPropertyName("use_skill_check_count")]
    public int UseSkillCheckCount { get; init; }

    [Unused]
    [JsonPropertyName("use_skill_check_one_repeated_count")]
    public int UseSkillCheckOneRepeatedCount { get; init; }

    /// <summary>Bullets a cast.</summary>
    [JsonPropertyName("amount")]
    public int Amount { get; init; }

    /// <summary>How near the target must be.</summary>
    [JsonPropertyName("distance")]
    public float Distance { get; init; }

    /// <summary>Size of the circle, or length of the space ahead.</summary>
    [JsonPropertyName("radius")]
    public float Radius { get; init; }

    /// <summary>Half the width of that space.</summary>
    [JsonPropertyName("quadrilateral_y")]
    public float QuadrilateralY { get; init; }

    /// <summary>It lies around the caster instead.</summary>
    [JsonPropertyName("quadrilateral_ignore_face")]
    public bool QuadrilateralIgnoreFace { get; init; }

    [Unused]
    [JsonPropertyName("anger")]
    public int Anger { get; init; }

    /// <summary>Monsters it calls, as "id,id"; "-1" calls none.</summary>
    [JsonPropertyName("call_id_array")]
    public string CallIdArray { get; init; } = "-1";

    /// <summary>How it looks.</summary>
    [JsonPropertyName("skill_show_config_id")]
    [Row(nameof(Tables.InBattleSkillShow))]
    public int SkillShowConfigId { get; init; }
}
