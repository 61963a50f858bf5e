namespace GameConfig.Internal;

/// <summary>Finishes a weak monster off; bosses are safe.</summary>
public sealed class EffectKillTargetCfg : BeanBase
{
    [Key]
    public int ID { get; init; }

    /// <summary>Health share at which it dies.</summary>
    [Share]
    [Above(0, Or = "nobody dies")]
    public float Progress { get; init; }
}
