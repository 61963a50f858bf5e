namespace GameConfig.Internal;

public sealed class EffectMonsterDieCfg : BeanBase
{
    [Key]
    public int ID { get; init; }

    public EffetInfo[] Effects { get; init; } = [];
}
