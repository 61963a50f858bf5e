namespace GameConfig.Player;

public sealed class TalentEntry : BeanBase
{
    [Key]
    public int ID { get; init; }

    public int Level { get; init; }

    public int Entry { get; init; }

    public int GoldCoin { get; init; }

    public int NormallDesc { get; init; }

    public Enum.Attribute AttributeType { get; init; }

    public int AttributeValue { get; init; }

    public int IconSource { get; init; }

    public int VitalEntry { get; init; }

    public int TalentPoint { get; init; }

    public int VitalDesc { get; init; }

    public int VitalIconSource { get; init; }
}
