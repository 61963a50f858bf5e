using System.Text.Json.Nodes;

namespace Vexa.Server;

/// <summary>The four boards: players and rivals in the order of their points.</summary>
internal sealed class Leaderboards
{
    public const int Power = 1;
    public const int Season = 2;
    public const int Endless = 3;
    public const int Defence = 4;

    private const int PageLength = 10;

    private readonly Lock gate = new();
    private readonly Dictionary<int, List<Score>> boards = [];

    public Leaderboards(IEnumerable<Score> players)
    {
        foreach (var board in (int[])[Power, Season, Endless, Defence])
            boards[board] = [.. Rival.All.Select(rival => rival.On(board))];
        foreach (var score in players.Where(score => Has(score.Board)))
            boards[score.Board].Add(score);
        foreach (var scores in boards.Values)
            scores.Sort(Compare);
    }

    public bool Has(int board) => boards.ContainsKey(board);

    public void Set(Score score)
    {
        lock (gate)
        {
            var scores = boards[score.Board];
            scores.RemoveAll(known => known.Player == score.Player);
            var place = scores.BinarySearch(score, Comparer<Score>.Create(Compare));
            scores.Insert(place < 0 ? ~place : place, score);
        }
    }

    /// <summary>Ten places and the asking player's own, which is 0 while there is none.</summary>
    public JsonObject Page(int board, int page, int player)
    {
        lock (gate)
        {
            var scores = boards[board];
            var own = scores.FindIndex(score => score.Player == player);
            var first = (int)Math.Min((long)Math.Max(0, page) * PageLength, scores.Count);
            return new JsonObject
            {
                ["rankList"] = new JsonArray([.. scores.Skip(first).Take(PageLength).Select(score => Entry(score))]),
                ["meIndex"] = own + 1,
                ["meDt"] = own < 0 ? null : Entry(scores[own]),
                ["page"] = page,
                ["rankType"] = board,
            };
        }
    }

    /// <summary>Who reached each mark of a board first: a mark's number is the board plus ten times its place in the list.</summary>
    public JsonArray FirstAchievers()
    {
        lock (gate)
        {
            var result = new JsonArray();
            foreach (var (board, scores) in boards)
            {
                for (var mark = 0; mark < Math.Min(5, scores.Count); mark++)
                    result.Add(Entry(scores[mark], board + 10 * (mark + 1)));
            }
            return result;
        }
    }

    private static JsonObject Entry(Score score, int? source = null) => new()
    {
        ["playerId"] = score.Player,
        ["source"] = source ?? score.Points,
        ["playerDt"] = score.Description,
        ["time"] = score.Time,
    };

    private static int Compare(Score a, Score b)
    {
        var points = b.Points.CompareTo(a.Points);
        var time = points != 0 ? points : a.Time.CompareTo(b.Time);
        return time != 0 ? time : a.Player.CompareTo(b.Player);
    }
}
