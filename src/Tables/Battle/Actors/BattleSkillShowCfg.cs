namespace GameConfig.Internal;

/// <summary>How a skill looks in actor battles.</summary>
public sealed class BattleSkillShowCfg : BeanBase
{
    [Key]
    public int ID { get; init; }

    [Unused]
    [JsonPropertyName("desc")]
    public string Desc { get; init; } = "";

    /// <summary>How it is cast.</summary>
    [JsonPropertyName("skill_type")]
    public int SkillType { get; init; } = 1;

    /// <summary>The caster grows for a moment.</summary>
    [JsonPropertyName("play_skeleton_effect")]
    public bool PlaySkeletonEffect { get; init; }

    /// <summary>Shown at the caster.</summary>
    [JsonPropertyName("casting_effect_name")]
    [Asset("Prefab/Effect/{0}", OrNone = true)]
    public string CastingEffectName { get; init; } = "";

    [Unused]
    [JsonPropertyName("casting_sound_id")]
    public int CastingSoundId { get; init; }

    /// <summary>Seconds before that.</summary>
    [JsonPropertyName("castring_effect_play_delay")]
    public float CastringEffectPlayDelay { get; init; }

    /// <summary>The caster's animation; 0 means none.</summary>
    [JsonPropertyName("castring_anim_enum")]
    public int CastringAnimEnum { get; init; }

    [Unused]
    [JsonPropertyName("hit_effect_name")]
    public string HitEffectName { get; init; } = "";

    /// <summary>Seconds at which it works, as "0.2,0.5".</summary>
    [JsonPropertyName("cast_point_array")]
    public string CastPointArray { get; init; } = "0";

    /// <summary>How far a charge goes.</summary>
    [JsonPropertyName("charge_distance")]
    public float ChargeDistance { get; init; }

    /// <summary>Seconds before it.</summary>
    [JsonPropertyName("charge_delay_time")]
    public float ChargeDelayTime { get; init; }

    /// <summary>How far it pulls from.</summary>
    [JsonPropertyName("traction_distance")]
    public float TractionDistance { get; init; }

    /// <summary>From the caster to where it pulls, as "x,y"; nothing means to himself.</summary>
    [JsonPropertyName("traction_offset_pos_array")]
    public string TractionOffsetPosArray { get; init; } = "";

    /// <summary>Seconds before it pulls.</summary>
    [JsonPropertyName("traction_delay")]
    public float TractionDelay { get; init; }

    /// <summary>How its bullets fly; 0 means that there are none.</summary>
    [JsonPropertyName("summon_type")]
    public int SummonType { get; init; }

    /// <summary>Where they start.</summary>
    [JsonPropertyName("summon_casting_start_point")]
    public int SummonCastingStartPoint { get; init; } = 1;

    /// <summary>Its bullets harm whom they hit.</summary>
    [JsonPropertyName("summon_fly_have_trigger")]
    public bool SummonFlyHaveTrigger { get; init; }

    /// <summary>Shown where the caster lands; for a single summoned thing, its look.</summary>
    [JsonPropertyName("summon_finish_effect_name")]
    [Asset("Prefab/Effect/{0}", OrNone = true)]
    public string SummonFinishEffectName { get; init; } = "";

    /// <summary>They hit nobody but the target.</summary>
    [JsonPropertyName("summon_fly_only_target_tigger")]
    public bool SummonFlyOnlyTargetTigger { get; init; }

    /// <summary>They turn with the caster.</summary>
    [JsonPropertyName("summon_finish_effect_rotation_by_player")]
    public bool SummonFinishEffectRotationByPlayer { get; init; }

    [Unused]
    [JsonPropertyName("summon_finish_point_arr")]
    public string SummonFinishPointArr { get; init; } = "";

    /// <summary>Shown on whom they hit.</summary>
    [JsonPropertyName("summon_hit_effect_name")]
    [Asset("Prefab/Effect/{0}", OrNone = true)]
    public string SummonHitEffectName { get; init; } = "";

    [Unused]
    [JsonPropertyName("hit_sound_name")]
    public string HitSoundName { get; init; } = "";

    /// <summary>Its bullet.</summary>
    [JsonPropertyName("bullet_id")]
    [Row(nameof(Tables.InBattleSkillBullet), OrNone = true)]
    public int BulletId { get; init; }
}
