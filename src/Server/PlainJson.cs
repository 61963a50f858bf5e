using System.Text.Encodings.Web;
using System.Text.Json;

namespace Vexa.Server;

/// <summary>JSON that escapes no more than it has to, as the game writes it.</summary>
internal static class PlainJson
{
    public static readonly JsonSerializerOptions Options = new() { Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping };

    public static readonly JsonWriterOptions WriterOptions = new() { Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping };
}
