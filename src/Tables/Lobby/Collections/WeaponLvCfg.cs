namespace GameConfig.External;

public sealed class WeaponLvCfg : BeanBase
{
    [Key]
    public int ID { get; init; }

    public string Attr { get; init; } = "";

    public string UpgradeItem { get; init; } = "";
}
