namespace Vexa.Game.Actors;

/// <summary>Reads the lists that rows write as "1,2|3,4".</summary>
public static class NumberPairs
{
    /// <summary>The pairs in their order; false, and none, when something else stands in the text.</summary>
    public static bool TryRead(string text, out List<(int First, int Second)> pairs)
    {
        pairs = [];
        foreach (var piece in text.Split('|', StringSplitOptions.RemoveEmptyEntries))
        {
            var parts = piece.Split(',');
            if (parts.Length != 2 || !int.TryParse(parts[0], out var first) || !int.TryParse(parts[1], out var second))
            {
                pairs = [];
                return false;
            }
            pairs.Add((first, second));
        }
        return true;
    }
}
