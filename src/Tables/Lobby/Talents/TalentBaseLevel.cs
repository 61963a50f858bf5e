namespace GameConfig.Player;

public sealed class TalentBaseLevel : BeanBase
{
    [Key]
    public int ID { get; init; }

    public int Cost { get; init; }

    public float ValueA { get; init; }

    public float ValueB { get; init; }

    public float ValueC { get; init; }

    public float ValueD { get; init; }
}
