namespace GameConfig.Shop;

public sealed class GoldCoin : BeanBase
{
    [Key]
    public int ID { get; init; }

    public int[] ADGetCDTimeArr { get; init; } = [];

    public int BuyTimes { get; init; }

    public int CostID { get; init; }

    public int CostCount { get; init; }

    public int PatrolCoinHour { get; init; }

    public int IconSource { get; init; }

    public string Desc { get; init; } = "";
}
