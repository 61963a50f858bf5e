namespace GameConfig.Player;

/// <summary>A step of the old talents, which are paid back.</summary>
public sealed class TalentEntry : BeanBase
{
    [Key]
    public int ID { get; init; }

    /// <summary>Player level that it needs.</summary>
    public int Level { get; init; }

    /// <summary>The talent.</summary>
    public int Entry { get; init; }

    /// <summary>Its price in gold.</summary>
    public int GoldCoin { get; init; }

    /// <summary>Its texts.</summary>
    [Row(nameof(Tables.TbTalentContent), OrNone = true)]
    public int NormallDesc { get; init; }

    /// <summary>What it raises.</summary>
    public Enum.Attribute AttributeType { get; init; }

    /// <summary>By how much.</summary>
    public int AttributeValue { get; init; }

    /// <summary>Its icon.</summary>
    public int IconSource { get; init; }

    /// <summary>What the key talent does; 0 means that there is none.</summary>
    [Row(nameof(Tables.InSkillExt), OrNone = true)]
    public int VitalEntry { get; init; }

    /// <summary>Its price in talent points.</summary>
    public int TalentPoint { get; init; }

    /// <summary>Its texts.</summary>
    [Row(nameof(Tables.TbTalentContent), OrNone = true)]
    public int VitalDesc { get; init; }

    /// <summary>Its icon.</summary>
    public int VitalIconSource { get; init; }
}
