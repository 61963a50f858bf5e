namespace GameConfig.Internal;

/// <summary>Runs effects by chance.</summary>
public sealed class EffectRandomCfg : BeanBase
{
    [Key]
    public int ID { get; init; }

    /// <summary>The chance, from 0 to 1.</summary>
    [Share]
    [Above(0, Or = "it never happens")]
    public float Random { get; init; }

    /// <summary>The effects.</summary>
    [Filled(Or = "it does nothing")]
    public EffetInfo[] Effects { get; init; } = [];
}
