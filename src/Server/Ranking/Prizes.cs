using System.Text.Json;

namespace Vexa.Server;

/// <summary>What places and marks there are to win. These are the very tables that the game shows its players.</summary>
internal static class Prizes
{
    private static readonly (int Board, int From, int To, (int Item, int Count)[] Gifts)[] places =
    [
        .. Read("TbRank").Select(static row => (
            row.GetProperty("RankType").GetInt32(), row.GetProperty("RankNum")[0].GetInt32(), row.GetProperty("RankNum")[1].GetInt32(),
            row.GetProperty("Reward").EnumerateArray().Select(static gift => (gift[0].GetInt32(), gift[1].GetInt32())).ToArray())),
    ];

    /// <summary>Points that somebody can be the first to reach.</summary>
    public static ILookup<int, int> Marks { get; } =
        Read("TbRankFirstReward").ToLookup(static row => row.GetProperty("RankType").GetInt32(), static row => row.GetProperty("Source").GetInt32());

    /// <summary>What a week on a place of a board brings.</summary>
    public static (int Item, int Count)[] For(int board, int place) =>
        places.FirstOrDefault(row => row.Board == board && row.From <= place && place <= row.To).Gifts ?? [];

    private static JsonElement[] Read(string table)
    {
        using var text = typeof(Prizes).Assembly.GetManifestResourceStream(table)!;
        using var rows = JsonDocument.Parse(text, new JsonDocumentOptions { CommentHandling = JsonCommentHandling.Skip, AllowTrailingCommas = true });
        return [.. rows.RootElement.Clone().EnumerateArray()];
    }
}
