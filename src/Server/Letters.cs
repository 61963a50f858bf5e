using System.Text.Json.Nodes;

namespace Vexa.Server;

/// <summary>Letters that every player finds until he has read them. Their texts are keys of the game's own texts.</summary>
internal static class Letters
{
    private const int Diamonds = 1001001;
    private const int SummonTicket = 1001011;

    private static readonly Letter[] All =
    [
        new(1, "欢迎来到王国！", "村长托我们捎来一点心意。路上小心那些绿色的，它们看着软，其实更软。", [(Diamonds, 100), (SummonTicket, 2)]),
    ];

    public static JsonArray For(long joined, IReadOnlySet<long> read) =>
        [.. All.Where(letter => !read.Contains(letter.Id)).Select(letter => letter.Write(joined))];

    private sealed record Letter(int Id, string Title, string Content, (int Item, int Count)[] Gifts)
    {
        public JsonObject Write(long sent) => new()
        {
            ["Id"] = Id, ["Type"] = 0, ["Title"] = Title, ["Content"] = Content, ["SendTime"] = sent, ["LimitTime"] = 0, ["IsCheck"] = false,
            ["RewardProp"] = new JsonArray([.. Gifts.Select(static gift => new JsonObject { ["PropID"] = gift.Item, ["Count"] = gift.Count })]),
        };
    }
}
