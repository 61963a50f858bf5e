namespace GameConfig.Internal;

public sealed class EffectCondHitCfg : BeanBase
{
    [Key]
    public int ID { get; init; }

    public int LimitTime { get; init; }

    public Element LimitDmgType { get; init; }

    public LimitBuff[] LimitBuff { get; init; } = [];

    public bool LimitBuffCastIsSelf { get; init; }

    public bool LimitBuffEqual { get; init; }

    public int LimitDmgValue { get; init; }

    public Element WeaponAttckLimit { get; init; }

    public SkillDoBySubType[] LimitDoType { get; init; } = [];

    public bool LimitIsKill { get; init; }

    public MonsterType[] MonsterType { get; init; } = [];

    public float LimitMonsterHp { get; init; }

    public int LimitBulletId { get; init; }
}
