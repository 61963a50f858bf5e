using System.Globalization;

namespace Vexa.Game.UI;

/// <summary>Small tools of screens and services.</summary>
public static class GameUtil
{
    /// <summary>Seconds since the beginning of 1970 and dates, both by the clock on the player's wall.</summary>
    public static class UnixTimeUtil
    {
        private static readonly DateTime StartTime = new(1970, 1, 1);

        /// <summary>The date of a timestamp; one that means none is logged and becomes a date 30 days ago.</summary>
        public static DateTime GetDateTime(long timeStamp)
        {
            try
            {
                return StartTime.AddSeconds(timeStamp);
            }
            catch (ArgumentOutOfRangeException)
            {
                Log.Warning("Timestamp Convert To DateTime Failed!!!");
                return DateTime.Now.AddDays(-30);
            }
        }

        public static DateTime GetDateTime(string timeStamp) => StartTime.AddSeconds(long.Parse(timeStamp, CultureInfo.InvariantCulture));

        public static DateTime GetStartTime() => StartTime;

        public static long ToLong(DateTime dateTime) => (dateTime - StartTime).Ticks / TimeSpan.TicksPerSecond;

        public static long GetTimeStamp() => ToLong(DateTime.Now);
    }
}
