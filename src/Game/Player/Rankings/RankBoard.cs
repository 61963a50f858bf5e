namespace Vexa.Game.Player;

/// <summary>A ranking, as far as it has been read.</summary>
public sealed class RankBoard
{
    /// <summary>From the first place on.</summary>
    public List<RankPlayerInfo> Places { get; } = [];

    /// <summary>The player's own place; 0 without one.</summary>
    public int MeIndex { get; internal set; }

    public RankPlayerInfo? Me { get; internal set; }

    /// <summary>There is nobody behind the last place.</summary>
    public bool IsWhole { get; internal set; }
}
