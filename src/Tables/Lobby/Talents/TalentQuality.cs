namespace GameConfig.Player;

public sealed class TalentQuality : BeanBase
{
    [Key]
    public int ID { get; init; }

    public int QualityRes { get; init; }

    public int QualityLevel { get; init; }

    public int Region { get; init; }

    public int Cost { get; init; }
}
