/*
 * Describes an activity by texts, integer limits and a purchase cost, set only at initialisation.
 */
namespace GameConfig.External;

/// <summary>Nothing reads these rows.</summary>
[Unused]
public sealed class CopyActivityCfg : BeanBase
{
    [Key]
    public int ID { get; init; }

    public string Title { get; init; } = "";

    public string Desc { get; init; } = "";

    public string GameInstructions { get; init; } = "";

    public string PurchaseDesc { get; init; } = "";

    public string Back { get; init; } = "";

    public int MaxNumber { get; init; }

    public int PurchasesNumber { get; init; }

    /// <summary>
    /// Text, though the counts above are integers.
    /// </summary>
    public string PurchaseConsumption { get; init; } = "";

    public int ConditionType { get; init; }

    /// <summary>
    /// One string, where rows such as AreaChapterCfg hold rewards as PropInfo arrays.
    /// </summary>
    public string Rewards { get; init; } = "";
}
