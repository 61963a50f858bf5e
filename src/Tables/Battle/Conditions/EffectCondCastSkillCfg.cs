namespace GameConfig.Internal;

public sealed class EffectCondCastSkillCfg : BeanBase
{
    [Key]
    public int ID { get; init; }

    public LimitBuff[] LimitBuff { get; init; } = [];
}
