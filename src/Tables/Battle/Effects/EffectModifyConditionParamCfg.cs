namespace GameConfig.Internal;

/// <summary>Changes how effects answer to one condition, for the rest of the battle.</summary>
public sealed class EffectModifyConditionParamCfg : BeanBase
{
    [Key]
    public int ID { get; init; }

    /// <summary>The condition.</summary>
    public EffectCondition Condition { get; init; } = new();

    /// <summary>What is waited for instead.</summary>
    [Optional]
    public EffectCondition? ModifyCondition { get; init; }

    /// <summary>New seconds between two answers; 0 changes nothing.</summary>
    public float ModifyCD { get; init; }

    /// <summary>Added to the chance.</summary>
    [Between(-1, 1)]
    public float ModifyProbability { get; init; }

    /// <summary>Further effects on the one who caused the event.</summary>
    public EffetInfo[] CasterEffects { get; init; } = [];

    /// <summary>These take the place of the old ones.</summary>
    public bool CasterIsReplace { get; init; }

    /// <summary>Further effects on the event's target.</summary>
    public EffetInfo[] TargetEffects { get; init; } = [];

    /// <summary>These take the place of the old ones.</summary>
    public bool TargetIsReplace { get; init; }
}
