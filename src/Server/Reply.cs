using System.Text.Json;
using System.Text.Json.Nodes;

namespace Vexa.Server;

/// <summary>Why a command was not carried out; 0 is success.</summary>
public enum AnswerCode { Done, NotUnderstood, NotLoggedIn, UnknownPlayer, DamagedArchive, NotStored }

/// <summary>What the client gets back: a code and, with some commands, more.</summary>
internal sealed class Reply
{
    private readonly JsonObject record;

    public Reply(AnswerCode code = AnswerCode.Done) => record = new JsonObject { ["code"] = (int)code };

    public Reply(JsonNode? data) : this() => record["Data"] = data;

    public Reply With(string name, JsonNode value)
    {
        record[name] = value;
        return this;
    }

    public string ToJson() => record.ToJsonString(Options);

    private static JsonSerializerOptions Options { get; } = new() { Encoder = System.Text.Encodings.Web.JavaScriptEncoder.UnsafeRelaxedJsonEscaping };
}
