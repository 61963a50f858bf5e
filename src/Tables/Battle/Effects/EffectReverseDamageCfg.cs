/*
 * Pairs an ID with one number, Pro, which starts at 0.
 */
namespace GameConfig.Internal;

/// <summary>Nothing reads these rows.</summary>
[Unused]
public sealed class EffectReverseDamageCfg : BeanBase
{
    [Key]
    public int ID { get; init; }

    public float Pro { get; init; }
}
