namespace GameConfig.External;

/// <summary>A gem; the key is the item.</summary>
public sealed class EquipGemCfg : BeanBase
{
    [Key]
    public int ID { get; init; }

    /// <summary>Its level.</summary>
    [Between(1, 6)]
    public int Level { get; init; } = 1;

    /// <summary>The place whose equipment takes it.</summary>
    public BackpackType BackpackType { get; init; }

    /// <summary>What it does.</summary>
    [Row(nameof(Tables.InSkillExt))]
    public int Entry { get; init; }

    [Unused]
    public string Tag { get; init; } = "";

    [Unused]
    public int LegendAffixes { get; init; }

    [Unused]
    public int[] Job1EffectSkill { get; init; } = [];
}
