namespace GameConfig.Internal;

/// <summary>Finishes a weak monster off; bosses are safe.</summary>
public sealed class EffectKillTargetCfg : BeanBase
{
    [Key]
    public int ID { get; init; }

    /// <summary>Health share at which it dies.</summary>
    public float Progress { get; init; }
}
