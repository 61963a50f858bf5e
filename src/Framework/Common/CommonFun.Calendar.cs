using System.Globalization;
using Vexa.Framework;

namespace Common;

public static partial class CommonFun
{
    private const int SecondsOfDay = 24 * 60 * 60;

    private static readonly DateTime FirstMonday = new(1970, 1, 5, 0, 0, 0, DateTimeKind.Utc);

    private static readonly DateTime FirstSeason = new(2026, 12, 7, 0, 0, 0, DateTimeKind.Utc);

    /// <summary>How far something of that speed moves in this frame.</summary>
    public static float GetSpeed(float speed) => speed * GameRun.Scene.Clocks.Engine.Step;

    public static float GetFixedSpeed(float speed) => speed * (float)Vexa.Engine.Clocks.StepSeconds;

    /// <summary>Milliseconds since local midnight.</summary>
    public static int GetTimeTicks() => (int)DateTime.Now.TimeOfDay.TotalMilliseconds;

    public static long ConvertDateTimeToLongMS(DateTime time) =>
        (time.ToUniversalTime() - DateTime.UnixEpoch).Ticks / TimeSpan.TicksPerMillisecond;

    public static long ConvertDateTimeToLongS(DateTime time) => (time.ToUniversalTime() - DateTime.UnixEpoch).Ticks / TimeSpan.TicksPerSecond;

    public static DateTime ConvertIntToDateTime(long time) => DateTime.UnixEpoch.ToLocalTime().AddSeconds(time);

    /// <summary>A time in milliseconds moved by the local offset.</summary>
    public static string ConvertUTCDateTime(double d, string v) =>
        (d + TimeZoneInfo.Local.GetUtcOffset(DateTime.UtcNow).TotalMilliseconds).ToString(CultureInfo.InvariantCulture);

    /// <summary>Seconds to the next Monday, UTC; a whole week at its very beginning.</summary>
    public static long SecondsUntilNextMonday(long timestamp) => (long)(NextMonday(Utc(timestamp)) - Utc(timestamp)).TotalSeconds;

    /// <summary>Seconds to the next day, week or month, UTC; the first flag that is set counts.</summary>
    public static int GetRemainingSeconds(long timestamp, bool isNextDay, bool isNextWeek, bool isNextMonth)
    {
        var now = Utc(timestamp);
        DateTime target;
        if (isNextDay)
            target = now.Date.AddDays(1);
        else if (isNextWeek)
            target = NextMonday(now);
        else if (isNextMonth)
            target = now.Date.AddDays(1 - now.Day).AddMonths(1);
        else
            return 0;
        return (int)(target - now).TotalSeconds;
    }

    /// <summary>The number of the day, from 1970-01-01, UTC.</summary>
    public static int ConvertTimestampToDays(long timestamp) => (int)Math.Floor(timestamp / (double)SecondsOfDay);

    /// <summary>The number of the week, which begins on Monday, UTC.</summary>
    public static int GetWeekNumberFromTimestamp(long timestamp) => (int)((Utc(timestamp) - FirstMonday).TotalDays / 7);

    /// <summary>The number of the season, which lasts four weeks, as TbSeason counts them.</summary>
    public static int GetSeasonNumberFromTimestamp(long timestamp) => (int)Math.Floor((Utc(timestamp) - FirstSeason).TotalDays / 28) + 1;

    /// <summary>The number of the month, from January 1970, UTC.</summary>
    public static int GetMonthNumberFromTimestamp(long timestamp)
    {
        var time = Utc(timestamp);
        return (time.Year - 1970) * 12 + time.Month - 1;
    }

    private static DateTime Utc(long timestamp) => DateTime.UnixEpoch.AddSeconds(timestamp);

    private static DateTime NextMonday(DateTime now)
    {
        var days = (8 - (int)now.DayOfWeek) % 7;
        return now.Date.AddDays(days == 0 ? 7 : days);
    }
}
