using System.Text.Json.Nodes;

namespace Vexa.Server;

/// <summary>Letters that players find until they have read them. Their texts are keys of the game's own texts.</summary>
internal static class Letters
{
    private const int Diamonds = 1001001;
    private const int SummonTicket = 1001011;

    /// <summary>The letter about a week has this number and the week's.</summary>
    private const int WeekLetters = 1000;

    private static readonly Letter[] All =
    [
        new(1, "欢迎来到王国！", "村长托我们捎来一点心意。路上小心那些绿色的，它们看着软，其实更软。", [(Diamonds, 100), (SummonTicket, 2)]),
    ];

    public static JsonArray For(long joined, IReadOnlySet<long> read, IEnumerable<(int Week, int Board, int Place)> places) =>
    [
        .. All.Where(letter => !read.Contains(letter.Id)).Select(letter => letter.Write(joined)),
        .. places.GroupBy(static place => place.Week).Where(week => !read.Contains(WeekLetters + week.Key)).Select(static week => Prize(week).Write(Monday(week.Key + 1))),
    ];

    private static long Monday(int week) => DateTimeOffset.UnixEpoch.AddDays(4 + 7 * week).ToUnixTimeSeconds();

    /// <summary>All that a week's places on the boards have earned.</summary>
    private static Letter Prize(IGrouping<int, (int Week, int Board, int Place)> week) => new(
        WeekLetters + week.Key, "本周排行奖励", "你的名次换来了这些。新的一周，继续往上爬！",
        [.. week.SelectMany(static place => Prizes.For(place.Board, place.Place)).GroupBy(static gift => gift.Item, static gift => gift.Count).Select(static gift => (gift.Key, gift.Sum()))]);

    private sealed record Letter(int Id, string Title, string Content, (int Item, int Count)[] Gifts)
    {
        public JsonObject Write(long sent) => new()
        {
            ["Id"] = Id, ["Type"] = 0, ["Title"] = Title, ["Content"] = Content, ["SendTime"] = sent, ["LimitTime"] = 0, ["IsCheck"] = false,
            ["RewardProp"] = new JsonArray([.. Gifts.Select(static gift => new JsonObject { ["PropID"] = gift.Item, ["Count"] = gift.Count })]),
        };
    }
}
