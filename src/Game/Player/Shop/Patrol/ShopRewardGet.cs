namespace Vexa.Game.Player;

/// <summary>The saved patrol, and what was taken today of energy and fast patrols.</summary>
public sealed class ShopRewardGet
{
    public RewardGetInfo EngryGetInfo { get; set; } = new();
    public RewardGetInfo PatrolGetInfo { get; set; } = new();
    public DateTime PatrolStartTime { get; set; }

    /// <summary>The patrol has been opened, with an hour of income as a welcome.</summary>
    public bool IsUnlock { get; set; }
}

/// <summary>How often something was taken on the day of the last time.</summary>
public sealed record RewardGetInfo
{
    public DateTime LastGetTime { get; set; }
    public int GetByCurrencyTimes { get; set; }
    public int GetByADTimes { get; set; }
}
