namespace Vexa.Game.Player;

/// <summary>The saved state of a draw pool: how far its promises are.</summary>
public sealed class NoramlDrawCardInfo
{
    public DrawCardPoolType type { get; set; }
    public DateTime LastADGetTime { get; set; }

    /// <summary>Draws left before each promise is kept; 0 keeps it with the next one.</summary>
    public int[] MustHitLeftTime { get; set; } = [];

    /// <summary>Draws left before the find for new players, and draws that still fill empty places first; -1 when that is over.</summary>
    public int[] GreenerHitTime { get; set; } = [-1, -1];

    /// <summary>Draws and purple finds since the purple limit last began anew.</summary>
    public int HitCircleTime { get; set; }
    public int HitTime { get; set; }
    public DrawCardTimesInfo TimesInfo { get; set; } = new();
    public int AllDrawCardCount { get; set; }
}

/// <summary>Draws on the day of the last one.</summary>
public sealed class DrawCardTimesInfo
{
    public int DailyGetTimes { get; set; }
    public DateTime LastGetTime { get; set; }
}

/// <summary>What a pool can hold, by quality, with its chance.</summary>
public readonly record struct PoolContentShowInfo(int[] Ids, PropType type, PropQuality quality, float probability);
