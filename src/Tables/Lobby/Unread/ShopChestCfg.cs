/*
 * Declares a row that mixes single values with lists. A list must be there even when it has no
 * items: [] gives an empty array, while null or a missing field is refused as a mistake.
 */
namespace GameConfig.External;

/// <summary>Nothing reads these rows.</summary>
[Unused]
public sealed class ShopChestCfg : BeanBase
{
    [Key]
    public int ID { get; init; }

    public string OneConsume { get; init; } = "";

    public string TenConsume { get; init; } = "";

    public int AdCd { get; init; }

    public int IconSource { get; init; }

    public string Name { get; init; } = "";

    public string Desc { get; init; } = "";

    public string Desc2 { get; init; } = "";

    public string[] RandomReward { get; init; } = [];

    public int[] RandomRewardPro { get; init; } = [];

    public string[] MinimumGuarantee { get; init; } = [];

    public int RandomMin { get; init; }

    public int RandomMax { get; init; }
}
