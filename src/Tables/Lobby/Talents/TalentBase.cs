namespace GameConfig.Player;

public sealed class TalentBase : BeanBase
{
    [Key]
    public int ID { get; init; }

    public int Entry { get; init; }

    public Enum.Attribute AttributeType { get; init; }

    public int IconSource { get; init; }

    public float[] ValueArray { get; init; } = [];
}
