namespace GameConfig.Player;

/// <summary>A talent that a draw raises.</summary>
public sealed class TalentExtra : BeanBase
{
    [Key]
    public int ID { get; init; }

    /// <summary>What it does.</summary>
    [Row(nameof(Tables.InSkillTalent))]
    public int Entry { get; init; }

    /// <summary>Its icon.</summary>
    [Sprite("Icons/Talent")]
    public int IconSource { get; init; }

    /// <summary>Value at level 0.</summary>
    public float BaseValue { get; init; }

    /// <summary>Value for each level.</summary>
    public float UpgradeValue { get; init; }

    /// <summary>Highest level; with 0 it stays as it begins.</summary>
    public int MaxLevel { get; init; }

    /// <summary>Its frame at level 0.</summary>
    [NotAbove(nameof(MaxQuality))]
    public int MinQuality { get; init; }

    /// <summary>Its frame at the highest level.</summary>
    public int MaxQuality { get; init; }

    /// <summary>How likely the draw takes it at level 0.</summary>
    public int BaseWeight { get; init; }

    /// <summary>How much less likely with each level.</summary>
    public int ReduceWeight { get; init; }
}
