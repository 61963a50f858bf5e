namespace GameConfig.Internal;

public sealed class BattleSkillShowCfg : BeanBase
{
    [Key]
    public int ID { get; init; }

    [JsonPropertyName("desc")]
    public string Desc { get; init; } = "";

    [JsonPropertyName("skill_type")]
    public int SkillType { get; init; }

    [JsonPropertyName("play_skeleton_effect")]
    public bool PlaySkeletonEffect { get; init; }

    [JsonPropertyName("casting_effect_name")]
    public string CastingEffectName { get; init; } = "";

    [JsonPropertyName("casting_sound_id")]
    public int CastingSoundId { get; init; }

    [JsonPropertyName("castring_effect_play_delay")]
    public float CastringEffectPlayDelay { get; init; }

    [JsonPropertyName("castring_anim_enum")]
    public int CastringAnimEnum { get; init; }

    [JsonPropertyName("hit_effect_name")]
    public string HitEffectName { get; init; } = "";

    [JsonPropertyName("cast_point_array")]
    public string CastPointArray { get; init; } = "";

    [JsonPropertyName("charge_distance")]
    public float ChargeDistance { get; init; }

    [JsonPropertyName("charge_delay_time")]
    public float ChargeDelayTime { get; init; }

    [JsonPropertyName("traction_distance")]
    public float TractionDistance { get; init; }

    [JsonPropertyName("traction_offset_pos_array")]
    public string TractionOffsetPosArray { get; init; } = "";

    [JsonPropertyName("traction_delay")]
    public float TractionDelay { get; init; }

    [JsonPropertyName("summon_type")]
    public int SummonType { get; init; }

    [JsonPropertyName("summon_casting_start_point")]
    public int SummonCastingStartPoint { get; init; }

    [JsonPropertyName("summon_fly_have_trigger")]
    public bool SummonFlyHaveTrigger { get; init; }

    [JsonPropertyName("summon_finish_effect_name")]
    public string SummonFinishEffectName { get; init; } = "";

    [JsonPropertyName("summon_fly_only_target_tigger")]
    public bool SummonFlyOnlyTargetTigger { get; init; }

    [JsonPropertyName("summon_finish_effect_rotation_by_player")]
    public bool SummonFinishEffectRotationByPlayer { get; init; }

    [JsonPropertyName("summon_finish_point_arr")]
    public string SummonFinishPointArr { get; init; } = "";

    [JsonPropertyName("summon_hit_effect_name")]
    public string SummonHitEffectName { get; init; } = "";

    [JsonPropertyName("hit_sound_name")]
    public string HitSoundName { get; init; } = "";

    [JsonPropertyName("bullet_id")]
    public int BulletId { get; init; }
}
