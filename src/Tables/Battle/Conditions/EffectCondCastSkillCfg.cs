namespace GameConfig.Internal;

/// <summary>Met when a skill is cast.</summary>
public sealed class EffectCondCastSkillCfg : BeanBase
{
    [Key]
    public int ID { get; init; }

    /// <summary>Buffs that the caster must carry.</summary>
    public LimitBuff[] LimitBuff { get; init; } = [];
}
