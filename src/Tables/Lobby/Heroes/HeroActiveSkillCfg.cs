namespace GameConfig.External;

public sealed class HeroActiveSkillCfg : BeanBase
{
    [Key]
    public int ID { get; init; }

    public int HeroId { get; init; }

    public bool Active { get; init; }

    public int IconID { get; init; }

    public int Group { get; init; }

    public string Name { get; init; } = "";

    public bool AutoBattleUse { get; init; }

    public int ParentSkill { get; init; }

    public int[] Pos { get; init; } = [];

    public WeaponType[] NeedWeaponType { get; init; } = [];

    public string Desc { get; init; } = "";

    public Element DamageType { get; init; }

    public int UnlockLimitPlayerLv { get; init; }

    public int[] InSkills { get; init; } = [];

    public int[] HitEffectsLv1 { get; init; } = [];

    public int[] HitEffectsLv2 { get; init; } = [];

    public int[] HitEffectsLv3 { get; init; } = [];

    public int[] HitEffectsLv4 { get; init; } = [];

    public int[] HitEffectsLv5 { get; init; } = [];
}
