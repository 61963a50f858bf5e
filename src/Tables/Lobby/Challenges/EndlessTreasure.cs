namespace GameConfig.External;

public sealed class EndlessTreasure : BeanBase
{
    [Key]
    public int ID { get; init; }

    public PropInfo[] Rewards { get; init; } = [];

    public int ShopID { get; init; }

    public int Type { get; init; }
}
