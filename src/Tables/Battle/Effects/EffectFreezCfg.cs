/*
 * Stores a freeze's length; a row that leaves Duration out keeps 1 second.
 */
namespace GameConfig.Internal;

/// <summary>Freezes a unit.</summary>
public sealed class EffectFreezCfg : BeanBase
{
    [Key]
    public int ID { get; init; }

    /// <summary>Seconds.</summary>
    [Above(0)]
    public float Duration { get; init; } = 1;
}
