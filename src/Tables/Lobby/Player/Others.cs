namespace GameConfig.Player;

public sealed class Others : BeanBase
{
    [Key]
    public int ID { get; init; }

    public int EnegryReplyMax { get; init; }

    public int EnegryStorageMax { get; init; }

    public int EnegryReplyTime { get; init; }

    public int EnegryDailyBuyTimes { get; init; }

    public int[] EnegryBuyPrice { get; init; } = [];

    public int EnegryDailyADTimes { get; init; }

    public int EnegryBuyReplyCount { get; init; }

    public int EnegryADReplyCount { get; init; }

    public int PatrolMaxTime { get; init; }

    public int PatrolFastTime { get; init; }

    public int PatrolDailyFastADTimes { get; init; }

    public int PatrolDailyFastEnegryTimes { get; init; }

    public int PatrolFastEnegryCount { get; init; }

    public int[] PatrolFastPropCount { get; init; } = [];

    public int PatrolRefreshTime { get; init; }

    public int PatrolCollectLimtTime { get; init; }

    public int MonthCardBuyGem { get; init; }

    public int MonthCardDaliyGem { get; init; }

    public int MonthCardProBuyGem { get; init; }

    public int MonthCardProDaliyGem { get; init; }

    public PropInfo[] TwoMonthlyCardRewards { get; init; } = [];

    public PropInfo[] DailyRewards { get; init; } = [];
}
