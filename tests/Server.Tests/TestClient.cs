/*
 * Lets tests call the server over HTTP with sealed messages. Send seals the arguments, posts them
 * and has Open unseal the answer; Login, Save and Load are built on it. Login comes first, since
 * it keeps the token that Save and Load send along.
 */
using System.Net;
using System.Security.Cryptography;
using System.Text;
using System.Text.Json.Nodes;
using Common;

namespace Vexa.Server.Tests;

/// <summary>Speaks to the back end as the game does.</summary>
internal sealed class TestClient(string address, string key) : IDisposable
{
    private readonly Envelope envelope = new(key);
    private readonly HttpClient http = new() { BaseAddress = new Uri(address), Timeout = TimeSpan.FromSeconds(30) };

    public string Token { get; private set; } = "";

    public int Player { get; private set; }

    public void Dispose() => http.Dispose();

    /// <summary>
    /// Only the arguments are sealed; the command's name travels in plain JSON. An answer other
    /// than 200 fails the test here.
    /// </summary>
    public async Task<JsonObject> Send(string command, JsonObject arguments)
    {
        var body = new JsonObject { ["cmd"] = command, ["data"] = envelope.Seal(arguments.ToJsonString()) };
        var answer = await Post("PostRequest", Encoding.UTF8.GetBytes(body.ToJsonString()));
        Assert.Equal(HttpStatusCode.OK, answer.StatusCode);
        return await Open(answer);
    }

    public async Task<JsonObject> Open(HttpResponseMessage answer)
    {
        var sealedText = JsonNode.Parse(await answer.Content.ReadAsStringAsync())!["d"]!.GetValue<string>();
        Assert.Equal(EnvelopeState.Whole, envelope.Open(sealedText, out var text));
        return (JsonObject)JsonNode.Parse(text)!;
    }

    /// <summary>
    /// Takes raw bytes and leaves the status unchecked, so a test can also send a malformed body
    /// and judge the answer itself.
    /// </summary>
    public Task<HttpResponseMessage> Post(string route, byte[] body) =>
        http.PostAsync(Envelope.HandlerPath + route, new ByteArrayContent(body) { Headers = { ContentType = new("application/json") } });

    public async Task<JsonObject> Login(string device, bool create = true, string run = "")
    {
        var answer = await Send("Login", new JsonObject { ["deviceId"] = device, ["autoCreate"] = create, ["openId"] = "", ["token"] = "", ["run"] = run });
        // An answer without a token or player resets both to empty and 0, so nothing of an earlier
        // login remains.
        Token = answer["token"]?.GetValue<string>() ?? "";
        Player = answer["playerUid"]?.GetValue<int>() ?? 0;
        return answer;
    }

    public async Task<int> Save(params (string Name, string Value)[] settings)
    {
        var wrapped = new JsonObject();
        foreach (var (name, value) in settings)
            wrapped[name] = Convert.ToBase64String(Encoding.UTF8.GetBytes(value));
        // Base64 is applied twice: to each value, so that "7" becomes "Nw==", and then to the
        // whole JSON object. The checksum is taken over this outer Base64 text, not over the JSON.
        var archive = Convert.ToBase64String(Encoding.UTF8.GetBytes(wrapped.ToJsonString()));
        var answer = await Send("SaveArchive", new JsonObject
        {
            ["archiveMd5"] = Convert.ToHexStringLower(MD5.HashData(Encoding.UTF8.GetBytes(archive))), ["archive"] = archive, ["token"] = Token,
        });
        return answer["code"]!.GetValue<int>();
    }

    public async Task<string> Load()
    {
        var answer = await Send("GetArchive", new JsonObject { ["token"] = Token });
        return Encoding.UTF8.GetString(Convert.FromBase64String(answer["Data"]!.GetValue<string>()));
    }
}
