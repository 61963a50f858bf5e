/*
 * Turns embedded JSON files into the settings of a player, with shorthand for times and number
 * series worked out on the way. Read loads a file, renames its modules and sends each value
 * through Unfold, which goes down into objects and lists. Enter writes the result to the shared
 * settings, so it has to run before the game loads its modules.
 */
using System.Globalization;
using System.Text.RegularExpressions;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;
using Vexa.Framework;

namespace Vexa.Samples;

/// <summary>The authored players of <c>content/Players</c>, as their saves would be.</summary>
internal static partial class SavedPlayers
{
    /// <summary>Has just begun.</summary>
    public const string New = "new";

    /// <summary>Has played a little for a week.</summary>
    public const string Middle = "middle";

    /// <summary>Has everything, after a year.</summary>
    public const string Rich = "rich";

    /// <summary>The settings that a player has at a moment.</summary>
    public static Dictionary<string, string> Read(string player, DateTime now)
    {
        using var file = typeof(SavedPlayers).Assembly.GetManifestResourceStream($"Players/{player}.json")
            ?? throw new ArgumentException($"There is no content/Players/{player}.json.");
        // Date parsing is off, so text that looks like a date stays as it was written.
        using var reader = new JsonTextReader(new StreamReader(file)) { DateParseHandling = DateParseHandling.None };
        // A duplicate property throws instead of replacing the first. HeroModule becomes
        // ModuleData_HeroModule, while names without that ending are kept.
        return JObject.Load(reader, new JsonLoadSettings { DuplicatePropertyNameHandling = DuplicatePropertyNameHandling.Error }).Properties().ToDictionary(
            static record => record.Name.EndsWith("Module", StringComparison.Ordinal) ? "ModuleData_" + record.Name : record.Name,
            record => Unfold(record.Value, now).ToString(Formatting.None));
    }

    /// <summary>Makes a player the one whom the game will find when it loads his modules.</summary>
    public static void Enter(string player, DateTime now)
    {
        foreach (var (name, record) in Read(player, now))
            SettingComponent.Instance.SetString(name, record);
    }

    /// <summary>
    /// A time is replaced wherever it is a value, but a series counts only as an entry of a list,
    /// because Repeat is called just there.
    /// </summary>
    private static JToken Unfold(JToken value, DateTime now) => value switch
    {
        JObject record => new JObject(record.Properties().Select(field => new JProperty(field.Name, Unfold(field.Value, now)))),
        JArray list => new JArray(list.SelectMany(Repeat).Select(entry => Unfold(entry, now))),
        { Type: JTokenType.String } when TimeAgo().Match((string)value!) is { Success: true } ago => TimeOf(ago, now),
        _ => value,
    };

    /// <summary>
    /// "3..6" gives 3, 4, 5, 6 and "3 x 5" gives 5, 5, 5, so the first number is a start in one and
    /// a count in the other. "6..3" throws, as its count is negative.
    /// </summary>
    private static IEnumerable<JToken> Repeat(JToken entry)
    {
        if (entry.Type != JTokenType.String || Series().Match((string)entry!) is not { Success: true } series)
            return [entry];
        var (first, last) = (Number(series.Groups[1]), Number(series.Groups[3]));
        return series.Groups[2].Value == ".."
            ? Enumerable.Range(first, last - first + 1).Select(static number => new JValue(number))
            : Enumerable.Repeat(new JValue(last), first);
    }

    /// <summary>
    /// "-3d" gives the date three days before now, and "-3d s" the same moment in whole Unix
    /// seconds. Subtraction ignores the kind of a DateTime, so now must be in UTC for these seconds
    /// to be right.
    /// </summary>
    private static JValue TimeOf(Match ago, DateTime now)
    {
        var time = ago.Groups[1].Value == "-" ? now - Span(ago) : now + Span(ago);
        return ago.Groups[4].Success ? new JValue((long)(time - DateTime.UnixEpoch).TotalSeconds) : new JValue(time);
    }

    /// <summary>
    /// The switch binds before the multiplication, so "90m" is 90 times one minute. The last arm is
    /// for "m", the one other unit that the pattern allows.
    /// </summary>
    private static TimeSpan Span(Match ago) => Number(ago.Groups[2]) * ago.Groups[3].Value switch
    {
        "d" => TimeSpan.FromDays(1),
        "h" => TimeSpan.FromHours(1),
        _ => TimeSpan.FromMinutes(1),
    };

    private static int Number(Group digits) => int.Parse(digits.ValueSpan, CultureInfo.InvariantCulture);

    [GeneratedRegex(@"^([-+])(\d+)([dhm])( s)?$")]
    private static partial Regex TimeAgo();

    /// <summary>
    /// The x needs a space on both sides, and the dots allow none.
    /// </summary>
    [GeneratedRegex(@"^(\d+)( x |\.\.)(\d+)$")]
    private static partial Regex Series();
}
