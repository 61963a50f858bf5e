namespace GameConfig.External;

public sealed class HeroStarCfg : BeanBase
{
    [Key]
    public int ID { get; init; }

    public int StarLv { get; init; }

    public int MaxLevel { get; init; }

    public Struct.Attribute DamageType { get; init; } = new();

    public int HeroId { get; init; }

    public float HP { get; init; }

    public PropInfo[] UpgradeProps { get; init; } = [];
}
