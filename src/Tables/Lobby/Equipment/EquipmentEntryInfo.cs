namespace GameConfig.Struct;

/// <summary>An entry that a piece has from one quality on.</summary>
public sealed class EquipmentEntryInfo : BeanBase
{
    /// <summary>The quality.</summary>
    public PropQuality Quality { get; init; }

    /// <summary>What it does.</summary>
    [Row(nameof(Tables.InSkillExt))]
    public int Entry { get; init; }
}
