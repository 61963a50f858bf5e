using System.Text.Json;

namespace Vexa.Server;

/// <summary>What a client sent with a command; whatever is missing or of the wrong kind reads as empty.</summary>
internal readonly struct Arguments(JsonElement record)
{
    public string Text(string name) => Find(name, JsonValueKind.String) is { } member ? Decode(member) : "";

    public int Number(string name, int absent = 0) =>
        Find(name, JsonValueKind.Number) is { } member && member.TryGetInt32(out var value) ? value : absent;

    public bool Flag(string name) => Find(name, JsonValueKind.True) is not null;

    private JsonElement? Find(string name, JsonValueKind kind) =>
        record.TryGetProperty(name, out var member) && member.ValueKind == kind ? member : null;

    /// <summary>A text may hold half a character, which JSON allows and .NET does not.</summary>
    private static string Decode(JsonElement member)
    {
        try
        {
            return member.GetString()!;
        }
        catch (InvalidOperationException)
        {
            return "";
        }
    }
}
