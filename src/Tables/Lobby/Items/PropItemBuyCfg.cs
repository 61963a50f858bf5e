namespace GameConfig.External;

public sealed class PropItemBuyCfg : BeanBase
{
    [Key]
    public int ID { get; init; }

    public PropInfo[] PriceItem { get; init; } = [];

    public int BuyMin { get; init; }

    public int BuyMax { get; init; }

    public int Step { get; init; }

    public string Desc { get; init; } = "";
}
