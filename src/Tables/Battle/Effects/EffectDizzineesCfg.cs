/*
 * Holds how long a stun lasts, above 0 and 1 unless set.
 */
namespace GameConfig.Internal;

/// <summary>Stuns a unit.</summary>
public sealed class EffectDizzineesCfg : BeanBase
{
    [Key]
    public int ID { get; init; }

    /// <summary>Seconds.</summary>
    [Above(0)]
    public float Time { get; init; } = 1;
}
