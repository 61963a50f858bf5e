namespace GameConfig.Internal;

/// <summary>Met when a hero's bullet hits; all limits must hold.</summary>
public sealed class EffectCondHitCfg : BeanBase
{
    [Key]
    public int ID { get; init; }

    /// <summary>Hits that are let pass each time.</summary>
    public int LimitTime { get; init; }

    /// <summary>Element of the bullet's damage.</summary>
    public Element LimitDmgType { get; init; }

    /// <summary>Buffs that must be carried.</summary>
    public LimitBuff[] LimitBuff { get; init; } = [];

    /// <summary>By the attacker rather than by the target.</summary>
    public bool LimitBuffCastIsSelf { get; init; }

    [Unused]
    public bool LimitBuffEqual { get; init; }

    /// <summary>Damage dealt in all hits together.</summary>
    public int LimitDmgValue { get; init; }

    /// <summary>Element of the hero's weapon.</summary>
    public Element WeaponAttckLimit { get; init; }

    /// <summary>Kinds of attack; empty allows all.</summary>
    public SkillDoBySubType[] LimitDoType { get; init; } = [];

    /// <summary>The hit must kill.</summary>
    public bool LimitIsKill { get; init; }

    /// <summary>Kinds of monster; empty allows all.</summary>
    public MonsterType[] MonsterType { get; init; } = [];

    /// <summary>Health share that the target has at most after the hit.</summary>
    [Share]
    public float LimitMonsterHp { get; init; }

    /// <summary>The bullet.</summary>
    [Row(nameof(Tables.InBullet), OrNone = true)]
    public int LimitBulletId { get; init; }
}
