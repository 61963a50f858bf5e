namespace GameConfig.External;

/// <summary>A gem; the key is the item.</summary>
public sealed class EquipGemCfg : BeanBase
{
    [Key]
    public int ID { get; init; }

    /// <summary>Its level.</summary>
    public int Level { get; init; } = 1;

    /// <summary>The place whose equipment takes it.</summary>
    public BackpackType BackpackType { get; init; }

    /// <summary>What it does.</summary>
    [Row(nameof(Tables.InSkillExt))]
    public int Entry { get; init; }

    /// <summary>Unused.</summary>
    public string Tag { get; init; } = "";

    /// <summary>Unused.</summary>
    public int LegendAffixes { get; init; }

    /// <summary>Unused.</summary>
    public int[] Job1EffectSkill { get; init; } = [];
}
