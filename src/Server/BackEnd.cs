using System.Net;
using System.Text;
using System.Text.Json;
using Common;
using Microsoft.AspNetCore.Hosting.Server;
using Microsoft.AspNetCore.Hosting.Server.Features;
using Microsoft.AspNetCore.Server.Kestrel.Core;
using Microsoft.Data.Sqlite;

namespace Vexa.Server;

/// <summary>The game's back end: accounts, archives and rankings behind one sealed door on this machine.</summary>
public sealed class BackEnd : IAsyncDisposable
{
    /// <summary>What stands between the server's address and the name of a route.</summary>
    public const string HandlerPath = "/Script/Asyn/CS_NewHandle.aspx/";

    private readonly WebApplication app;
    private readonly Store store;
    private readonly Envelope envelope;
    private readonly Commands commands;

    private BackEnd(BackEndOptions options)
    {
        envelope = new Envelope(options.EnvelopeKey);
        store = new Store(options.DataFolder);
        commands = new Commands(store, new Leaderboards(store.ReadScores()));
        var builder = WebApplication.CreateSlimBuilder();
        builder.Logging.ClearProviders();
        builder.WebHost.ConfigureKestrel(kestrel =>
        {
            kestrel.Listen(IPAddress.Loopback, options.Port);
            kestrel.Limits.MaxRequestBodySize = options.MaxRequestBytes;
            kestrel.AddServerHeader = false;
        });
        app = builder.Build();
        app.MapPost(HandlerPath + "PostRequest", (Delegate)AnswerSealed);
        app.MapPost(HandlerPath + "{**route}", (Delegate)AnswerPlain);
    }

    /// <summary>The address by which clients reach it, without the handler path.</summary>
    public string Address => app.Services.GetRequiredService<IServer>().Features.Get<IServerAddressesFeature>()!.Addresses.First();

    public static async Task<BackEnd> Start(BackEndOptions options)
    {
        var server = new BackEnd(options);
        try
        {
            await server.app.StartAsync();
            return server;
        }
        catch
        {
            await server.DisposeAsync();
            throw;
        }
    }

    /// <summary>Whether a start failed because the data cannot be written: a full disk, a folder without rights.</summary>
    public static bool IsStorageFailure(Exception error) => error is SqliteException or UnauthorizedAccessException or IOException;

    public Task WaitForEnd() => app.WaitForShutdownAsync();

    public async ValueTask DisposeAsync()
    {
        await app.DisposeAsync();
        store.Dispose();
    }

    /// <summary>Whatever is wrong with a request or its envelope, the answer is the same and tells nothing.</summary>
    private static IResult Refuse() => Results.StatusCode(StatusCodes.Status400BadRequest);

    private async Task<IResult> AnswerSealed(HttpContext context)
    {
        if (await ReadJson(context) is not { } request)
            return Refuse();
        using (request)
        {
            if (!TryGetText(request.RootElement, "cmd", out var command) || !TryGetText(request.RootElement, "data", out var data))
                return Refuse();
            if (Unseal(data) is not { } arguments)
                return Refuse();
            using (arguments)
                return Seal(await Answer(command, new Arguments(arguments.RootElement)));
        }
    }

    /// <summary>What cannot be written, on a full disk for example, is a clear answer and no failure of the transport.</summary>
    private async Task<Reply> Answer(string command, Arguments arguments)
    {
        try
        {
            return await commands.Answer(command, arguments);
        }
        catch (SqliteException)
        {
            return new Reply(AnswerCode.NotStored);
        }
    }

    /// <summary>Mail deletion comes as a plain record; its answer is sealed like all others.</summary>
    private async Task<IResult> AnswerPlain(HttpContext context, string route)
    {
        if (route.Trim('/') != "game/latest/del-mail")
            return Results.NotFound();
        if (await ReadJson(context) is not { } request)
            return Refuse();
        using (request)
            return Seal(commands.DeleteMail(new Arguments(request.RootElement)));
    }

    private IResult Seal(Reply answer) =>
        Results.Text($$"""{"d":"{{envelope.Seal(answer.ToJson())}}"}""", "application/json", Encoding.UTF8);

    private JsonDocument? Unseal(string data)
    {
        try
        {
            return envelope.Open(data, out var text) == EnvelopeState.Whole && JsonDocument.Parse(text) is var document
                && document.RootElement.ValueKind == JsonValueKind.Object ? document : null;
        }
        catch (Exception error) when (error is FormatException or JsonException or System.Security.Cryptography.CryptographicException)
        {
            return null;
        }
    }

    private static async Task<JsonDocument?> ReadJson(HttpContext context)
    {
        try
        {
            var document = await JsonDocument.ParseAsync(context.Request.Body, default, context.RequestAborted);
            if (document.RootElement.ValueKind == JsonValueKind.Object)
                return document;
            document.Dispose();
            return null;
        }
        catch (JsonException)
        {
            return null;
        }
    }

    private static bool TryGetText(JsonElement record, string name, out string text)
    {
        text = record.TryGetProperty(name, out var member) && member.ValueKind == JsonValueKind.String ? member.GetString()! : "";
        return text.Length > 0;
    }
}
