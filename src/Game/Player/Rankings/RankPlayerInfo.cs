using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Vexa.Game.Player;

/// <summary>Somebody's place on a board: his points, and how he describes himself.</summary>
public sealed record RankPlayerInfo(int playerId, int source, RankPlayerDescInfo playerDesc)
{
    /// <summary>None for an entry that nobody can read.</summary>
    internal static RankPlayerInfo? Read(JToken? entry)
    {
        try
        {
            return entry is JObject && JsonConvert.DeserializeObject<RankPlayerDescInfo>((string?)entry["playerDt"] ?? "") is { } description
                ? new RankPlayerInfo((int?)entry["playerId"] ?? 0, (int?)entry["source"] ?? 0, description)
                : null;
        }
        catch (Exception error) when (error is JsonException or ArgumentException or FormatException or OverflowException)
        {
            return null;
        }
    }
}

/// <summary>What a player tells of himself on a board.</summary>
public sealed class RankPlayerDescInfo
{
    public int playerUid { get; set; }
    public string head { get; set; } = "";
    public int frame { get; set; }
    public string name { get; set; } = "";
    public int lv { get; set; }

    /// <summary>When he did, in Unix time.</summary>
    public long time { get; set; }
}
