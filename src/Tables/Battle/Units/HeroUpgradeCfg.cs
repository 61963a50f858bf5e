namespace GameConfig.Internal;

public sealed class HeroUpgradeCfg : BeanBase
{
    [Key]
    public int Level { get; init; }

    public bool IsMax { get; init; }

    public float Exp { get; init; }

    public float ExpDefence { get; init; }
}
