using System.Buffers;
using System.Text.Json;
using System.Text.Json.Nodes;

namespace Vexa.Server;

/// <summary>Why a command was not carried out; 0 is success.</summary>
public enum AnswerCode { Done, NotUnderstood, NotLoggedIn, UnknownPlayer, DamagedArchive, NotStored }

/// <summary>What the client gets back: a code and, with some commands, more.</summary>
internal sealed class Reply
{
    private readonly JsonObject record;
    private readonly byte[]? bytes;

    public Reply(AnswerCode code = AnswerCode.Done) => record = new JsonObject { ["code"] = (int)code };

    public Reply(JsonNode? data) : this() => record["Data"] = data;

    /// <summary>Bytes travel as Base64 text.</summary>
    public Reply(byte[] data) : this() => bytes = data;

    public Reply With(string name, JsonNode value)
    {
        record[name] = value;
        return this;
    }

    public void Write(IBufferWriter<byte> destination)
    {
        using var writer = new Utf8JsonWriter(destination, PlainJson.WriterOptions);
        writer.WriteStartObject();
        foreach (var (name, value) in record)
        {
            writer.WritePropertyName(name);
            if (value is null)
                writer.WriteNullValue();
            else
                value.WriteTo(writer);
        }
        if (bytes is not null)
            writer.WriteBase64String("Data", bytes);
        writer.WriteEndObject();
    }
}
