namespace GameConfig.External;

/// <summary>Price of a level that all collected weapons share; the key is the level before.</summary>
public sealed class WeaponLvCfg : BeanBase
{
    [Key]
    public int ID { get; init; }

    [Unused]
    public string Attr { get; init; } = "";

    /// <summary>The price, as "item,count"; empty at the top.</summary>
    public string UpgradeItem { get; init; } = "";
}
