/*
 * Checks the calendar arithmetic of ServerTimeMgr on fixed times, with no game or server running.
 */
using Vexa.Game.Online;

namespace Vexa.Game.Tests.Online;

public sealed class ServerTimeTests
{
    private static readonly ServerTimeMgr Time = new();

    /// <summary>
    /// Days start at 0, and weeks are days divided by seven, rounded up: day 7 is in week 1 and day
    /// 8 in week 2.
    /// </summary>
    [Theory]
    [InlineData("2024-01-01 00:00", 0, 0)]
    [InlineData("2024-01-02 00:00", 1, 1)]
    [InlineData("2024-01-08 12:00", 7, 1)]
    [InlineData("2024-01-09 00:00", 8, 2)]
    public void Days_and_weeks_count_from_the_first_of_january(string time, int day, int week) =>
        Assert.Equal((day, week), (Time.GetDayOfYear(DateTime.Parse(time)), Time.GetWeekOfYear(DateTime.Parse(time))));

    [Theory]
    [InlineData("2024-03-03 23:59", "2024-03-04 00:00", false)]
    [InlineData("2024-03-04 00:00", "2024-03-10 23:59", true)]
    [InlineData("2024-12-30 10:00", "2025-01-05 10:00", true)]
    public void A_week_runs_from_monday_to_sunday(string a, string b, bool isSame) =>
        Assert.Equal(isSame, Time.IsSameWeek(DateTime.Parse(a), DateTime.Parse(b)));

    /// <summary>
    /// Time left runs to midnight at the start of the next Monday or the next month. The first case
    /// is a Tuesday evening, so Monday is 5 days and 01:46:40 away; at midnight on a Monday a full
    /// 7 days are left, not zero.
    /// </summary>
    [Theory]
    [InlineData("2023-11-14 22:13:20", "5.01:46:40", "16.01:46:40")]
    [InlineData("2024-03-04 00:00:00", "7.00:00:00", "28.00:00:00")]
    [InlineData("2024-12-31 23:00:00", "5.01:00:00", "01:00:00")]
    public void The_rest_of_a_week_and_month(string time, string week, string month) => Assert.Equal(
        (TimeSpan.Parse(week), TimeSpan.Parse(month)),
        (Time.GetWeekLeftTime(DateTime.Parse(time)), Time.GetMonthLeftTime(DateTime.Parse(time))));
}
