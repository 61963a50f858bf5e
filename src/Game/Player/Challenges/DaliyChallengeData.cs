namespace Vexa.Game.Player;

/// <summary>The saved state of the daily challenge and its shop.</summary>
public sealed class DaliyChallengeData : IModuleData
{
    /// <summary>When the last one ended.</summary>
    public DateTime LastTime { get; set; }

    /// <summary>The highest difficulty opened by a victory.</summary>
    public int BestRank { get; set; }

    /// <summary>When the shop was last filled.</summary>
    public DateTime InitTime { get; set; }

    /// <summary>What was bought since then.</summary>
    public List<int> BuyItems { get; set; } = [];
}
