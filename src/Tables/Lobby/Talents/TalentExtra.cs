namespace GameConfig.Player;

public sealed class TalentExtra : BeanBase
{
    [Key]
    public int ID { get; init; }

    public int Entry { get; init; }

    public int IconSource { get; init; }

    public float BaseValue { get; init; }

    public float UpgradeValue { get; init; }

    public int MaxLevel { get; init; }

    public int MinQuality { get; init; }

    public int MaxQuality { get; init; }

    public int BaseWeight { get; init; }

    public int ReduceWeight { get; init; }
}
