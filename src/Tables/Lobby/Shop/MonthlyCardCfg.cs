namespace GameConfig.External;

public sealed class MonthlyCardCfg : BeanBase
{
    [Key]
    public int ID { get; init; }

    public string Name { get; init; } = "";

    public int Day { get; init; }

    public int MonthCardBuyGem { get; init; }

    public int MonthCardDaliyGem { get; init; }

    public float PatrolAddtionReward { get; init; }

    public int PatrolExtraHours { get; init; }

    public int FastPatrolTimes { get; init; }

    public int AddtionStength { get; init; }

    public int ExtraMysteriousTimes { get; init; }

    public float PickRange { get; init; }

    public Privilege Privilege { get; init; }

    public int ShopID { get; init; }
}
