namespace Vexa.Game.Player;

/// <summary>The saved cards.</summary>
public sealed class MonthlyCardModuleData : IModuleData
{
    /// <summary>The last day of each card that was ever bought.</summary>
    public Dictionary<MonthlyCardModule.MonthlyCardType, DateTime> EndTime { get; set; } = [];

    /// <summary>Cards whose diamonds were collected today.</summary>
    public List<MonthlyCardModule.MonthlyCardType> TodayClaim { get; set; } = [];
    public bool isClaimedTwoCardReward { get; set; }
    public bool isCliamedDailyReward { get; set; }
}
