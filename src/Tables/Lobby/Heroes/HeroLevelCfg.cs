namespace GameConfig.External;

public sealed class HeroLevelCfg : BeanBase
{
    [Key]
    public int ID { get; init; }

    public Vector2 Area { get; init; }

    public float UpgradeDamage { get; init; }

    public float UpgradeHP { get; init; }

    public PropInfo[] UpgradeProps { get; init; } = [];
}
