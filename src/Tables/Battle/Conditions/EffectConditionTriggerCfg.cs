namespace GameConfig.Internal;

/// <summary>Waits for something to happen, and answers with effects.</summary>
public sealed class EffectConditionTriggerCfg : BeanBase
{
    [Key]
    public int ID { get; init; }

    /// <summary>What it waits for.</summary>
    public EffectCondition Condition { get; init; } = new();

    /// <summary>Seconds before it can answer again.</summary>
    public float CD { get; init; }

    /// <summary>What happens to the one who caused the event.</summary>
    public EffetInfo[] CasterEffects { get; init; } = [];

    /// <summary>These are aimed at the event's target instead.</summary>
    public bool CasterEffectsUseTargetPos { get; init; }

    /// <summary>What happens to the event's target.</summary>
    public EffetInfo[] TargetEffects { get; init; } = [];

    /// <summary>Only one of them, drawn at random.</summary>
    public bool TargetEffectsRandomOne { get; init; }

    /// <summary>Chance of an answer, from 0 to 1.</summary>
    [Share]
    [Above(0, Or = "it never answers")]
    public float Probability { get; init; } = 1;
}
