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
    private readonly Dictionary<(int Board, int Mark), int> firsts;

    /// <summary>Begins with what is stored: the players' points, and who was first at a mark.</summary>
    public Leaderboards(IEnumerable<Score> players, Dictionary<(int Board, int Mark), int> firsts)
    {
        this.firsts = firsts;
        foreach (var board in (int[])[Power, Season, Endless, Defence])
            boards[board] = [.. Rival.All.Select(rival => rival.On(board))];
        foreach (var score in players.Where(score => Has(score.Board)))
            boards[score.Board].Add(score);
        foreach (var scores in boards.Values)
            scores.Sort(Compare);
        foreach (var score in Rival.All.SelectMany(rival => boards.Keys.Select(rival.On)))
            TakeMarks(score);
    }

    public bool Has(int board) => boards.ContainsKey(board);

    /// <summary>Without points nobody has a place. Answers with the marks at which the player is the first.</summary>
    public int[] Set(Score score)
    {
        lock (gate)
        {
            var scores = boards[score.Board];
            scores.RemoveAll(known => known.Player == score.Player);
            if (score.Points == 0)
                return [];
            var place = scores.BinarySearch(score, Comparer<Score>.Create(Compare));
            scores.Insert(place < 0 ? ~place : place, score);
            return TakeMarks(score);
        }
    }

    /// <summary>What players have reached in other weeks and seasons, also those who have not come back yet.</summary>
    public Score[] Former(long now)
    {
        lock (gate)
            return [.. boards.Values.SelectMany(static scores => scores).Where(score => score.IsFormer(now) && Rival.Find(score.Player) is null)];
    }

    /// <summary>Whoever has new points by now keeps them.</summary>
    public void Remove(IEnumerable<Score> former)
    {
        lock (gate)
        {
            foreach (var score in former)
                boards[score.Board].Remove(score);
        }
    }

    /// <summary>Where the players stand, without their rivals.</summary>
    public (int Board, int Player, int Place)[] Places()
    {
        lock (gate)
            return [.. boards.SelectMany(static board => board.Value.Index().Where(static score => Rival.Find(score.Item.Player) is null).Select(score => (board.Key, score.Item.Player, score.Index + 1)))];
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

    /// <summary>Who reached each mark first. Its number is the board plus ten times the mark.</summary>
    public JsonArray FirstAchievers()
    {
        lock (gate)
            return [.. firsts.Keys.Select(key => FirstAt(key) is { } score ? Entry(score, key.Board + 10 * key.Mark) : null).OfType<JsonObject>()];
    }

    /// <summary>A mark is free again once its holder has fallen below it, as everybody does with a new season.</summary>
    private Score? FirstAt((int Board, int Mark) key) =>
        firsts.TryGetValue(key, out var player) && boards[key.Board].Find(score => score.Player == player) is { } score && score.Points >= key.Mark ? score : null;

    private int[] TakeMarks(Score score)
    {
        var marks = Prizes.Marks[score.Board].Where(mark => mark <= score.Points && FirstAt((score.Board, mark)) is null).ToArray();
        foreach (var mark in marks)
            firsts[(score.Board, mark)] = score.Player;
        return marks;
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
