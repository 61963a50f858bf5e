using Common;

namespace Vexa.Server;

/// <summary>A player's points on a board, with the description that others see beside them.</summary>
internal sealed record Score(int Board, int Player, int Points, string Description, long Time)
{
    /// <summary>The towers are climbed anew each week, and each season begins with nothing.</summary>
    public bool IsFormer(long now) => Board switch
    {
        Leaderboards.Endless => CommonFun.GetWeekNumberFromTimestamp(Time) != CommonFun.GetWeekNumberFromTimestamp(now),
        Leaderboards.Season => CommonFun.GetSeasonNumberFromTimestamp(Time) != CommonFun.GetSeasonNumberFromTimestamp(now),
        _ => false,
    };
}
