/*
 * Starts a back end in this process, lets 500 players send it requests over HTTP at the same time,
 * and prints how long the requests took. Each Play logs in for a token, then saves, loads and asks
 * for a ranking in two rounds, one request after another. Its local function Seal packs a command,
 * and Send posts it, times it and checks the answer. All players add to one concurrent bag, and a
 * failed request makes the run throw before anything is printed.
 */
using System.Collections.Concurrent;
using System.Diagnostics;
using System.Security.Cryptography;
using System.Text;
using System.Text.Encodings.Web;
using System.Text.Json;
using System.Text.Json.Nodes;
using Common;
using Vexa.Server;

namespace Vexa.Studio;

/// <summary>500 players log in, save 200 KB, read it back and look at the rankings, and take their time in between.</summary>
internal sealed class ServerBenchmark : IBenchmark
{
    private const int Players = 500;
    private const int LongestPause = 10_000;
    private const string Key = "0123456789abcdefghijkl";

    /// <summary>The game escapes no more than it has to.</summary>
    private static readonly JsonSerializerOptions Plain = new() { Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping };

    public string Name => "server";

    public void Run(BenchmarkReport report) => RunAsync(report).GetAwaiter().GetResult();

    private static async Task RunAsync(BenchmarkReport report)
    {
        var folder = Directory.CreateTempSubdirectory("vexa-bench").FullName;
        var times = new ConcurrentBag<double>();
        var watch = new Stopwatch();
        await using (var server = await BackEnd.Start(new BackEndOptions { DataFolder = folder, EnvelopeKey = Key }))
        {
            using var http = new HttpClient { BaseAddress = new Uri(server.Address), Timeout = TimeSpan.FromMinutes(1) };
            watch.Start();
            await Task.WhenAll(Enumerable.Range(0, Players).Select(number => Play(http, number, times)));
            watch.Stop();
        }
        // Waits for the end of the block above, which disposes of the server that keeps its data
        // here.
        Directory.Delete(folder, recursive: true);
        report.Print(times, 0, "request");
        // Each player sends 7 requests, the login and two rounds of three, which makes 3,500. The
        // elapsed time includes the players' pauses, so the rate describes this load and not the
        // server's limit.
        report.Say($"{times.Count / watch.Elapsed.TotalSeconds:0} requests a second, {Players} players, no error");
    }

    private static async Task Play(HttpClient http, int number, ConcurrentBag<double> times)
    {
        var envelope = new Envelope(Key);
        // Seeded with the player's number: pauses differ between players but come out the same in
        // each run.
        var chance = new Random(number);
        var login = await Send(Seal("Login", new JsonObject { ["deviceId"] = $"bench-{number}", ["autoCreate"] = true }));
        var token = login.GetProperty("token").GetString();
        // 150,000 bytes become 200,000 characters of Base64; the archive encodes the JSON around
        // them once more and comes to about 267,000.
        var settings = new JsonObject { ["Filler"] = Convert.ToBase64String(new byte[150_000]) };
        var archive = Convert.ToBase64String(Encoding.UTF8.GetBytes(settings.ToJsonString()));
        // What a player sends lies ready, so that the machine's time goes to the server.
        var save = Seal("SaveArchive", new JsonObject
        {
            ["archiveMd5"] = Convert.ToHexStringLower(MD5.HashData(Encoding.UTF8.GetBytes(archive))), ["archive"] = archive, ["token"] = token,
        });
        var load = Seal("GetArchive", new JsonObject { ["token"] = token });
        for (var round = 0; round < 2; round++)
        {
            // Each request is awaited before the next, so the load follows the player's own save.
            // Both bodies are sent again unchanged in the second round.
            await Send(save);
            await Send(load);
            await Send(Seal("GetRankDt", new JsonObject { ["rankType"] = 1, ["page"] = round, ["token"] = token }));
        }

        byte[] Seal(string command, JsonObject arguments) => Encoding.UTF8.GetBytes(
            new JsonObject { ["cmd"] = command, ["data"] = envelope.Seal(arguments.ToJsonString(Plain)) }.ToJsonString(Plain));

        async Task<JsonElement> Send(byte[] body)
        {
            // The pause of 0 to 9,999 ms lies before the clock starts and is not part of the
            // request's time.
            await Task.Delay(chance.Next(LongestPause));
            var start = Stopwatch.GetTimestamp();
            using var content = new ByteArrayContent(body) { Headers = { ContentType = new("application/json") } };
            using var answer = await http.PostAsync(Envelope.HandlerPath + "PostRequest", content);
            answer.EnsureSuccessStatusCode();
            using var outside = await JsonDocument.ParseAsync(await answer.Content.ReadAsStreamAsync());
            // Noted once the answer is read and parsed, but before its envelope is opened, so that
            // work is not charged to the server.
            times.Add(Stopwatch.GetElapsedTime(start).TotalMilliseconds);
            if (envelope.Open(outside.RootElement.GetProperty("d").GetBytesFromBase64(), out var plain) != EnvelopeState.Whole)
                throw new InvalidOperationException("An answer was damaged.");
            using var record = JsonDocument.Parse(plain);
            // The clone outlives the document, which is disposed of on return; without it the
            // caller could not read the token.
            return record.RootElement.GetProperty("code").GetInt32() == 0
                ? record.RootElement.Clone()
                : throw new InvalidOperationException($"A command was refused: {record.RootElement}");
        }
    }
}
