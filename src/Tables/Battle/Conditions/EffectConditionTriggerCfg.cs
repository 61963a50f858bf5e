namespace GameConfig.Internal;

public sealed class EffectConditionTriggerCfg : BeanBase
{
    [Key]
    public int ID { get; init; }

    public EffectCondition Condition { get; init; } = new();

    public float CD { get; init; }

    public EffetInfo[] CasterEffects { get; init; } = [];

    public bool CasterEffectsUseTargetPos { get; init; }

    public EffetInfo[] TargetEffects { get; init; } = [];

    public bool TargetEffectsRandomOne { get; init; }

    public float Probability { get; init; }
}
