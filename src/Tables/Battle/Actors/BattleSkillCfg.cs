namespace GameConfig.Internal;

public sealed class BattleSkillCfg : BeanBase
{
    [Key]
    public int ID { get; init; }

    [JsonPropertyName("name")]
    public string Name { get; init; } = "";

    [JsonPropertyName("icon")]
    public string Icon { get; init; } = "";

    [JsonPropertyName("desc")]
    public string Desc { get; init; } = "";

    [JsonPropertyName("skill_type")]
    public int SkillType { get; init; }

    [JsonPropertyName("group")]
    public int Group { get; init; }

    [JsonPropertyName("mp")]
    public int Mp { get; init; }

    [JsonPropertyName("cd")]
    public float Cd { get; init; }

    [JsonPropertyName("is_def_atk")]
    public bool IsDefAtk { get; init; }

    [JsonPropertyName("attr_array")]
    public string AttrArray { get; init; } = "";

    [JsonPropertyName("is_cri_skill")]
    public bool IsCriSkill { get; init; }

    [JsonPropertyName("casting_buff_id_arr")]
    public string CastingBuffIdArr { get; init; } = "";

    [JsonPropertyName("hit_buff_id_arr")]
    public string HitBuffIdArr { get; init; } = "";

    [JsonPropertyName("use_skill_target_type")]
    public int UseSkillTargetType { get; init; }

    [JsonPropertyName("select_type")]
    public int SelectType { get; init; }

    [JsonPropertyName("select_fixed_type")]
    public int SelectFixedType { get; init; }

    [JsonPropertyName("select_area_type")]
    public int SelectAreaType { get; init; }

    [JsonPropertyName("use_skill_check_count")]
    public int UseSkillCheckCount { get; init; }

    [JsonPropertyName("use_skill_check_one_repeated_count")]
    public int UseSkillCheckOneRepeatedCount { get; init; }

    [JsonPropertyName("amount")]
    public int Amount { get; init; }

    [JsonPropertyName("distance")]
    public float Distance { get; init; }

    [JsonPropertyName("radius")]
    public float Radius { get; init; }

    [JsonPropertyName("quadrilateral_y")]
    public float QuadrilateralY { get; init; }

    [JsonPropertyName("quadrilateral_ignore_face")]
    public bool QuadrilateralIgnoreFace { get; init; }

    [JsonPropertyName("anger")]
    public int Anger { get; init; }

    [JsonPropertyName("call_id_array")]
    public string CallIdArray { get; init; } = "";

    [JsonPropertyName("skill_show_config_id")]
    public int SkillShowConfigId { get; init; }
}
