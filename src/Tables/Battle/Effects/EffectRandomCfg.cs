namespace GameConfig.Internal;

/// <summary>Runs effects by chance.</summary>
public sealed class EffectRandomCfg : BeanBase
{
    [Key]
    public int ID { get; init; }

    /// <summary>The chance, from 0 to 1.</summary>
    public float Random { get; init; }

    /// <summary>The effects.</summary>
    public EffetInfo[] Effects { get; init; } = [];
}
