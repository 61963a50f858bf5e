namespace Vexa.Game.Online;

public sealed partial class ServerTimeMgr
{
    /// <summary>Date and time of the game's clock: UTC, or this machine's own in local mode.</summary>
    public DateTime GetNowTime() => useLocal ? DateTime.Now : DateTime.UnixEpoch.AddSeconds(GetSeconds());

    /// <summary>The clock as seconds since 1970.</summary>
    public long GetNowTimeStamp() => GetSeconds();

    public bool IsOverTime(DateTime time) => GetNowTime() > time;

    /// <summary>From now to midnight.</summary>
    public TimeSpan GetDayLeftTime() => GetDayLeftTime(GetNowTime(), 1);

    /// <summary>From now to the beginning of the day that lies <paramref name="interval"/> days after the start's.</summary>
    public TimeSpan GetDayLeftTime(DateTime start, int interval) => start.Date.AddDays(interval) - GetNowTime();

    /// <summary>Whole days since the year began: 0 on January 1st.</summary>
    public int GetDayOfYear(DateTime time) => time.DayOfYear - 1;

    public int GetDayOfYear() => GetDayOfYear(GetNowTime());

    public int GetWeekOfYear(DateTime time) => (GetDayOfYear(time) + 6) / 7;

    public int GetWeekOfYear() => GetWeekOfYear(GetNowTime());

    public bool IsSameMonth(DateTime a, DateTime b) => (a.Year, a.Month) == (b.Year, b.Month);

    public bool IsSameMonth(DateTime time) => IsSameMonth(time, GetNowTime());

    public TimeSpan GetMonthLeftTime(DateTime time) => new DateTime(time.Year, time.Month, 1).AddMonths(1) - time;

    public TimeSpan GetMonthLeftTime() => GetMonthLeftTime(GetNowTime());

    /// <summary>Weeks run from Monday to Sunday.</summary>
    public bool IsSameWeek(DateTime a, DateTime b) => MondayOf(a) == MondayOf(b);

    public bool IsSameWeek(DateTime time) => IsSameWeek(time, GetNowTime());

    public TimeSpan GetWeekLeftTime(DateTime time) => MondayOf(time).AddDays(7) - time;

    public TimeSpan GetWeekLeftTime() => GetWeekLeftTime(GetNowTime());

    public bool IsSameDay(DateTime a, DateTime b) => a.Date == b.Date;

    public bool IsSameDay(DateTime time) => IsSameDay(time, GetNowTime());

    private static DateTime MondayOf(DateTime time) => time.Date.AddDays(-(((int)time.DayOfWeek + 6) % 7));

    private long GetSeconds() => useLocal
        ? (long)(DateTime.Now - new DateTime(1970, 1, 1)).TotalSeconds
        : ServerTimeStamp + (long)(RunningTime - InitRealTime);
}
