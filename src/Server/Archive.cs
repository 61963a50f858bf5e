using System.Security.Cryptography;
using System.Text;
using System.Text.Json;
using System.Text.Json.Nodes;

namespace Vexa.Server;

/// <summary>A player's saved settings: how they travel, what others may see, and what counts for the rankings.</summary>
internal static class Archive
{
    private const string Prefix = "ModuleData_";

    private static readonly string[] Public = ["PlayerModule", "EquipmentModule", "TalentNewModule", "HeroModule", "EquipmentGemModule"];

    private static readonly JsonSerializerOptions Plain = new() { Encoder = System.Text.Encodings.Web.JavaScriptEncoder.UnsafeRelaxedJsonEscaping };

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
            using (var writer = new Utf8JsonWriter(result, new JsonWriterOptions { Encoder = Plain.Encoder }))
            {
                writer.WriteStartObject();
                foreach (var setting in wrapped.RootElement.EnumerateObject())
                {
                    using var value = PooledBuffer.FromBase64(Arguments.BytesOf(setting.Value));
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

    /// <summary>The records that other players may see: profile, equipment, talents, heroes and gems.</summary>
    public static JsonObject PublicRecords(byte[] archive)
    {
        using var settings = JsonDocument.Parse(archive);
        var result = new JsonObject();
        foreach (var module in Public)
        {
            if (settings.RootElement.TryGetProperty(Prefix + module, out var record))
                result[Prefix + module] = record.GetString();
        }
        return result;
    }

    /// <summary>The player's points on each board, as far as the archive tells them.</summary>
    public static IReadOnlyList<Score> ReadScores(int player, byte[] archive)
    {
        using var settings = JsonDocument.Parse(archive);
        if (ReadRecord(settings.RootElement, "PlayerModule") is not { } profile)
            return [];
        var now = DateTimeOffset.UtcNow.ToUnixTimeSeconds();
        var description = new JsonObject
        {
            ["playerUid"] = player,
            ["head"] = profile["Icon"]?.ToString() ?? "0",
            ["frame"] = NumberOf(profile["Frame"]),
            ["name"] = profile["PlayerName"]?.ToString() ?? "",
            ["lv"] = NumberOf(profile["Level"]),
            ["time"] = now,
        }.ToJsonString(Plain);
        var scores = new List<Score>();
        foreach (var rule in ScoreRules)
        {
            var points = ReadRecord(settings.RootElement, rule.Module) is { } record ? rule.Count(record) : 0;
            if (points > 0)
                scores.Add(new Score(rule.Board, player, points, description, now));
        }
        return scores;
    }

    /// <summary>A client may only describe its own player.</summary>
    public static bool IsDescription(string text, int player)
    {
        try
        {
            return text.Length <= 1024 && JsonNode.Parse(text) is JsonObject record && NumberOf(record["playerUid"]) == player;
        }
        catch (JsonException)
        {
            return false;
        }
    }

    private static IReadOnlyList<(int Board, string Module, Func<JsonObject, int> Count)> ScoreRules { get; } =
    [
        (Leaderboards.Power, "PlayerModule", static player => 100 * NumberOf(player["Level"])),
        (Leaderboards.Season, "SeasonModule", static season => NumberOf(season["point"])),
        (Leaderboards.Endless, "EndlessChallengeModule", static endless => NumberOf(endless["layer"]?["7"])),
        (Leaderboards.Defence, "ChallengeModule", static challenge => NumberOf(challenge["DefenceChallengeInfo"]?["CurentFloor"])),
    ];

    private static JsonObject? ReadRecord(JsonElement settings, string module)
    {
        try
        {
            return settings.TryGetProperty(Prefix + module, out var text) ? JsonNode.Parse(text.GetString()!) as JsonObject : null;
        }
        catch (JsonException)
        {
            return null;
        }
    }

    private static int NumberOf(JsonNode? node) =>
        node is JsonValue value && value.GetValueKind() == JsonValueKind.Number && value.TryGetValue(out double number)
            ? (int)Math.Clamp(number, int.MinValue, int.MaxValue) : 0;
}
