/*
 * Carries one row keyed by ID; its texts start as empty strings and its numbers as 0, so a newly
 * made row holds no nulls.
 */
namespace GameConfig.Equipment;

/// <summary>Nothing reads these rows.</summary>
[Unused]
public sealed class EquipmentCfg : BeanBase
{
    [Key]
    public int ID { get; init; }

    public string Tag { get; init; } = "";

    public int CanTakeOff { get; init; }

    public int Attr { get; init; }

    public int BasicMin { get; init; }

    public int BasicMax { get; init; }

    public int AdvanceAffixes { get; init; }

    public int LegendAffixes { get; init; }

    public string LegendAffixesTag { get; init; } = "";

    public string Salvage { get; init; } = "";

    public string Refining { get; init; } = "";

    public int SuitId { get; init; }

    /// <summary>
    /// This member alone fixes its JSON name, in lower case; renaming the property leaves that name
    /// as it is.
    /// </summary>
    [JsonPropertyName("avatar")]
    public string Avatar { get; init; } = "";
}
