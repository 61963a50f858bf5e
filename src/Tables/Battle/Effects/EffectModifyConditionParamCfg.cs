namespace GameConfig.Internal;

public sealed class EffectModifyConditionParamCfg : BeanBase
{
    [Key]
    public int ID { get; init; }

    public EffectCondition Condition { get; init; } = new();

    public EffectCondition ModifyCondition { get; init; } = new();

    public float ModifyCD { get; init; }

    public float ModifyProbability { get; init; }

    public EffetInfo[] CasterEffects { get; init; } = [];

    public bool CasterIsReplace { get; init; }

    public EffetInfo[] TargetEffects { get; init; } = [];

    public bool TargetIsReplace { get; init; }
}
