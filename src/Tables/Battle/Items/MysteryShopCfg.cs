/*
 * Keeps three separate integer lists under one key, each empty rather than null when left unset.
 */
namespace GameConfig.Internal;

/// <summary>Unused pools of the mystery shop.</summary>
[Unused]
public sealed class MysteryShopCfg : BeanBase
{
    [Key]
    public int ID { get; init; }

    public int[] FreePool { get; init; } = [];

    public int[] AdsPool { get; init; } = [];

    public int[] DiamondPool { get; init; } = [];
}
