namespace GameConfig.External;

public sealed class HeroSkillCfg : BeanBase
{
    [Key]
    public int ID { get; init; }

    public HeroSkillType SkillType { get; init; }

    public int IconID { get; init; }

    public int VedioClipID { get; init; }

    public string Name { get; init; } = "";

    public HeroSkill[] Skill { get; init; } = [];
}
