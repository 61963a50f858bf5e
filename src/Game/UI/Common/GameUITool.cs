using System.Globalization;
using Vexa.Engine.UI;

namespace Vexa.Game.UI;

/// <summary>Writes times, counts and shares alike on every screen.</summary>
public static class GameUITool
{
    public const string DayStr = "天";
    public const string DaysStr = "天 ";
    public const string colorStartTag = "<color=#{0}>";
    public const string colorEndTag = "</color>";

    private const int Day = 86400;
    private const int Hour = 3600;

    /// <summary>How long something goes on that is there for a while only.</summary>
    public static string GetEventTime(TimeSpan left) =>
        LocalizationMgr.Instance.GetText("活动剩余时间:", TextSheet.UI) + FormatTime((int)left.TotalSeconds, isFull: true, isDay: true);

    /// <summary>"03:20", from an hour on "01:03:20"; if wished, only days from a day on.</summary>
    public static string FormatTime(int time, bool isFull = false, bool isDay = false)
    {
        time = Math.Max(0, time);
        if (isDay && time >= Day)
            return Days(time);
        return time >= Hour || isFull
            ? $"{time / Hour:D2}:{time % Hour / 60:D2}:{time % 60:D2}"
            : $"{time / 60:D2}:{time % 60:D2}";
    }

    /// <summary>Those parts of a time that are asked for; hours stay below 24. Without a wish, minutes and seconds.</summary>
    public static string FormatTime2(int time, bool day = false, bool hour = false, bool minute = false, bool second = false)
    {
        time = Math.Max(0, time);
        var parts = new List<string>();
        if (day && time >= Day)
            parts.Add(Days(time));
        if (hour)
        {
            var hours = $"{time / Hour % 24:D2}";
            if (parts.Count == 0)
                parts.Add(hours);
            else
                parts[^1] += " " + hours;
        }
        if (minute)
            parts.Add($"{time / 60 % 60:D2}");
        if (second)
            parts.Add($"{time % 60:D2}");
        return parts.Count > 0 ? string.Join(':', parts) : $"{time / 60 % 60:D2}:{time % 60:D2}";
    }

    /// <summary>Minutes, as many as there are, and seconds.</summary>
    public static string FormatTimeSimple(int time) => $"{time / 60:D2}:{time % 60:D2}";

    public static string FormatTimeEasy(float time) => $"{time:F1}s";

    /// <summary>"Lv. 5", or "Lv. 5/20" with the highest there is.</summary>
    public static string FormatLevel(int level, int? most = null) =>
        LocalizationMgr.Instance.GetTextFormat("{0}级", TextSheet.UI, most is null ? $"{level}" : $"{level}/{most}");

    /// <summary>"12.3K", "1.2M", "1.5B": cut to tenths, so that nobody reads more than there is.</summary>
    public static string GetSimpleNumber(float value) => value switch
    {
        0 => "0",
        < 1 => $"{value:F1}",
        < 10_000 => $"{value:###.#}",
        < 1_000_000 => $"{Tenths(value, 100):###.#}K",
        < 1_000_000_000 => $"{Tenths(value, 100_000):###.#}M",
        _ => $"{Tenths(value, 100_000_000):###.#}B",
    };

    /// <summary>How many there are of something, as all places write it.</summary>
    public static string GetCountText(float count) => $"x {GetSimpleNumber(count)}";

    /// <summary>The same in whole numbers, shortened from 1000 on.</summary>
    public static string GetSimpleNumberFloor(float value) => value switch
    {
        < 1 => MathF.Floor(value).ToString(CultureInfo.InvariantCulture),
        < 1000 => $"{value:###}",
        < 1_000_000 => $"{Tenths(value, 100):###}K",
        < 1_000_000_000 => $"{Tenths(value, 100_000):###}M",
        _ => $"{Tenths(value, 100_000_000):###}B",
    };

    /// <summary>A number over the battlefield: whole, and short before it hides who was hit.</summary>
    public static string GetHitNumber(float value) => value < 10_000 ? $"{MathF.Round(value)}" : GetSimpleNumberFloor(value);

    /// <summary>The number of a percentage; what is less than one keeps a decimal.</summary>
    public static string FormatPrecentNum(float value) => value switch
    {
        >= 1 => $"{MathF.Floor(value):F0}",
        0 => "0",
        _ => $"{value:F1}",
    };

    /// <summary>Takes a colour such as "FF0000".</summary>
    public static string GetColorStartTagStr(string color) => string.Format(CultureInfo.InvariantCulture, colorStartTag, color);

    public static string GetColorEndTagStr() => colorEndTag;

    public static string GetColorTagStr(string color, string text) => GetColorStartTagStr(color) + text + colorEndTag;

    /// <summary>How wide a text is in letters; everything beyond the Latin ones counts double.</summary>
    public static int StrLength(string str) => str.EnumerateRunes().Sum(static letter => letter.IsAscii ? 1 : 2);

    /// <summary>Back to the origin above and the usual scale; the turn stays.</summary>
    public static void ResetLocal(Node go)
    {
        go.Scale = Vector2.One;
        go.LocalPosition = default;
    }

    public static void FillRectLayout(Node go) => ((Panel)go).FillParent();

    private static string Days(int time) =>
        $"{time / Day} {LocalizationMgr.Instance.GetText(time < 2 * Day ? DayStr : DaysStr, TextSheet.UI)}";

    private static double Tenths(float value, float unit) => Math.Truncate((double)(value / unit)) / 10;
}
