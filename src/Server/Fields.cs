using System.Runtime.InteropServices;
using System.Text;
using System.Text.Json;

namespace Vexa.Server;

/// <summary>A JSON record that came from a client; whatever is missing or of the wrong kind reads as empty.</summary>
internal readonly struct Fields(JsonElement record)
{
    private const int MostNumbers = 100;

    public string Text(string name) => Find(name, JsonValueKind.String) is { } member ? Decode(member) : "";

    /// <summary>A text as UTF-8; nothing is copied unless some of it is escaped.</summary>
    public ReadOnlySpan<byte> Bytes(string name) => Find(name, JsonValueKind.String) is { } member ? BytesOf(member) : default;

    /// <summary>The same for a text that somebody else has found; anything but a text is an error.</summary>
    public static ReadOnlySpan<byte> BytesOf(JsonElement text)
    {
        if (text.ValueKind != JsonValueKind.String)
            throw new FormatException("This is no text.");
        var raw = JsonMarshal.GetRawUtf8Value(text)[1..^1];
        return raw.Contains((byte)'\\') ? Encoding.UTF8.GetBytes(Decode(text)) : raw;
    }

    /// <summary>A whole number; what is too large is as large as can be.</summary>
    public int Number(string name) =>
        Find(name, JsonValueKind.Number) is { } member && member.TryGetDouble(out var value) ? (int)Math.Clamp(value, int.MinValue, int.MaxValue) : 0;

    /// <summary>A short list of whole numbers; whatever else it holds is left out.</summary>
    public IEnumerable<long> Numbers(string name) => Find(name, JsonValueKind.Array) is { } list
        ? list.EnumerateArray().Take(MostNumbers).Where(static member => member.ValueKind == JsonValueKind.Number && member.TryGetInt64(out _)).Select(static member => member.GetInt64())
        : [];

    public bool Flag(string name) => Find(name, JsonValueKind.True) is not null;

    public Fields Part(string name) => new(Find(name, JsonValueKind.Object) ?? default);

    /// <summary>Names and texts may hold half a character, which JSON allows and .NET does not.</summary>
    private JsonElement? Find(string name, JsonValueKind kind)
    {
        try
        {
            return record.ValueKind == JsonValueKind.Object && record.TryGetProperty(name, out var member) && member.ValueKind == kind ? member : null;
        }
        catch (InvalidOperationException)
        {
            return null;
        }
    }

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
