namespace GameConfig.Internal;

public sealed class SkillEnergyCfg : BeanBase
{
    [Key]
    public int ID { get; init; }

    public int Count { get; init; }

    public float Interval { get; init; }
}
