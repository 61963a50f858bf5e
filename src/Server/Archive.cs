using System.Security.Cryptography;
using System.Text;
using System.Text.Json;
using System.Text.Json.Nodes;
using Common;

namespace Vexa.Server;

/// <summary>A player's saved settings: how they travel, what others may see, and what counts for the rankings.</summary>
internal static class Archive
{
    private const string Prefix = "ModuleData_";
    private const int LongestDescription = 1024;

    private static readonly string[] Public = ["PlayerModule", "EquipmentModule", "TalentNewModule", "HeroModule", "EquipmentGemModule"];

    /// <summary>
    /// Points that nobody can earn count for nothing. The first and the seventh kind of endless battle are one tower with two
    /// doors: the higher climb counts. Its record names the layer that comes next. Around midnight a record may tell of another
    /// week or season than the one that runs here: that changes nothing.
    /// </summary>
    private static readonly (int Board, long Most, string Module, Func<Fields, long, long?> Count)[] ScoreRules =
    [
        (Leaderboards.Power, 1_000_000, "PlayerModule", static (player, _) => player.Number("FightValue") is > 0 and var power ? power : 100L * player.Number("Level")),
        (Leaderboards.Season, 100_000, "SeasonModule", static (season, now) => season.Number("idx") == CommonFun.GetSeasonNumberFromTimestamp(now) ? season.Number("point") : null),
        (Leaderboards.Endless, 1000, "EndlessChallengeModule", static (endless, now) =>
            CommonFun.GetWeekNumberFromTimestamp(endless.Number("lastTime")) == CommonFun.GetWeekNumberFromTimestamp(now)
                ? Math.Max(endless.Part("layer").Number("1"), endless.Part("layer").Number("7")) - 1L : null),
        (Leaderboards.Defence, 1000, "ChallengeModule", static (challenge, _) => challenge.Part("DefenceChallengeInfo").Number("CurentFloor")),
    ];

    /// <summary>
    /// Takes an upload apart: Base64 of {name: Base64 of the value}, with its MD5. The result is {name: value} as UTF-8, or
    /// nothing when the upload was damaged.
    /// </summary>
    public static byte[]? Unwrap(ReadOnlySpan<byte> upload, string md5)
    {
        if (upload.Length == 0 || !Convert.ToHexStringLower(MD5.HashData(upload)).Equals(md5, StringComparison.Ordinal))
            return null;
        try
        {
            using var json = PooledBuffer.FromBase64(upload);
            using var wrapped = JsonDocument.Parse(json.Written);
            using var result = new PooledBuffer(json.Written.Length);
            using (var writer = new Utf8JsonWriter(result, PlainJson.WriterOptions))
            {
                writer.WriteStartObject();
                foreach (var setting in wrapped.RootElement.EnumerateObject())
                {
                    using var value = PooledBuffer.FromBase64(Fields.BytesOf(setting.Value));
                    writer.WriteString(setting.Name, value.Written.Span);
                }
                writer.WriteEndObject();
            }
            return result.Written.ToArray();
        }
        catch (Exception error) when (error is FormatException or JsonException or InvalidOperationException or ArgumentException)
        {
            return null;
        }
    }

    /// <summary>Whether a stored archive can still be read; a disk can lose some of it.</summary>
    public static bool IsReadable(byte[] archive)
    {
        var reader = new Utf8JsonReader(archive);
        try
        {
            return archive.Length == 0 || reader.Read() && reader.TokenType == JsonTokenType.StartObject && reader.TrySkip();
        }
        catch (JsonException)
        {
            return false;
        }
    }

    /// <summary>The records that other players may see: profile, equipment, talents, heroes and gems.</summary>
    public static JsonObject PublicRecords(byte[] archive)
    {
        using var document = JsonDocument.Parse(archive);
        var settings = new Fields(document.RootElement);
        var result = new JsonObject();
        foreach (var name in Public.Select(static module => Prefix + module))
        {
            if (settings.Text(name) is { Length: > 0 } record)
                result[name] = record;
        }
        return result;
    }

    /// <summary>The player's points on each board, as far as the archive tells them.</summary>
    public static IReadOnlyList<Score> ReadScores(int player, byte[] archive, long now)
    {
        using var document = JsonDocument.Parse(archive);
        var settings = new Fields(document.RootElement);
        var profile = ReadRecord("PlayerModule");
        var description = Describe(player, profile.Text("Icon") is { Length: > 0 } head ? head : "0", profile.Number("Frame"), profile.Text("Name"), profile.Number("Level"), now);
        if (description.Length > LongestDescription)
            return [];
        return
        [
            .. from rule in ScoreRules
               let points = rule.Count(ReadRecord(rule.Module), now)
               where points is not null
               select new Score(rule.Board, player, points > 0 && points <= rule.Most ? (int)points : 0, description, now),
        ];

        Fields ReadRecord(string module) => Parse(settings.Bytes(Prefix + module));
    }

    /// <summary>How a client describes its own player, in the form that all others can read; nothing for any other player.</summary>
    public static string? ReadDescription(string text, int player, long time)
    {
        if (text.Length > LongestDescription)
            return null;
        var told = Parse(Encoding.UTF8.GetBytes(text));
        return told.Number("playerUid") == player
            ? Describe(player, told.Text("head"), told.Number("frame"), told.Text("name"), told.Number("lv"), time)
            : null;
    }

    private static string Describe(int player, string head, int frame, string name, int level, long time) => new JsonObject
    {
        ["playerUid"] = player, ["head"] = head, ["frame"] = frame, ["name"] = name, ["lv"] = level, ["time"] = time,
    }.ToJsonString(PlainJson.Options);

    private static Fields Parse(ReadOnlySpan<byte> text)
    {
        try
        {
            return new Fields(JsonElement.Parse(text));
        }
        catch (JsonException)
        {
            return default;
        }
    }
}
