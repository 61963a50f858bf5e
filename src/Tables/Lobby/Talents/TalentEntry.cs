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

    [Unused]
    public Enum.Attribute AttributeType { get; init; }

    /// <summary>Value in its text.</summary>
    public int AttributeValue { get; init; }

    /// <summary>Its icon.</summary>
    public int IconSource { get; init; }

    /// <summary>The key talent; 0 means none.</summary>
    public int VitalEntry { get; init; }

    /// <summary>Its price in talent points.</summary>
    public int TalentPoint { get; init; }

    /// <summary>Its texts.</summary>
    [Row(nameof(Tables.TbTalentContent), OrNone = true)]
    public int VitalDesc { get; init; }

    /// <summary>Its icon.</summary>
    public int VitalIconSource { get; init; }
}
