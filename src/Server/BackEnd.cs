using System.Buffers;
using System.Net;
using System.Text.Json;
using Common;
using Microsoft.AspNetCore.Hosting.Server;
using Microsoft.AspNetCore.Hosting.Server.Features;
using Microsoft.Data.Sqlite;

namespace Vexa.Server;

/// <summary>The game's back end: accounts, archives and rankings behind one sealed door on this machine.</summary>
public sealed class BackEnd : IAsyncDisposable
{
    private readonly WebApplication app;
    private readonly Store store;
    private readonly Envelope envelope;
    private readonly Commands commands;

    private BackEnd(BackEndOptions options)
    {
        envelope = new Envelope(options.EnvelopeKey);
        store = new Store(options.DataFolder);
        commands = new Commands(store, new Leaderboards(store.ReadScores(), store.ReadFirsts()), options.Time, options.HasOnePlayer);
        // Any other builder looks for settings where the game was started, and watches all folders below: perhaps the whole disk.
        var builder = WebApplication.CreateEmptyBuilder(new WebApplicationOptions());
        builder.Services.AddRoutingCore();
        builder.WebHost.UseKestrelCore().ConfigureKestrel(kestrel =>
        {
            kestrel.Listen(IPAddress.Loopback, options.Port);
            kestrel.Limits.MaxRequestBodySize = options.MaxRequestBytes;
            kestrel.AddServerHeader = false;
        });
        app = builder.Build();
        app.MapPost(Envelope.HandlerPath + "PostRequest", AnswerSealed);
        app.MapPost(Envelope.HandlerPath + "{**route}", AnswerPlain);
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

    /// <summary>Whether a start failed because the stored data can no longer be read.</summary>
    public static bool IsDamage(Exception error) => Store.IsDamage(error);

    /// <summary>Keeps damaged data beside the place where the next start begins anew, or, if this is true, goes on from a copy.</summary>
    public static bool PutAside(string dataFolder) => Store.PutAside(dataFolder);

    public Task WaitForEnd() => app.WaitForShutdownAsync();

    public async ValueTask DisposeAsync()
    {
        await app.DisposeAsync();
        store.Dispose();
    }

    private async Task AnswerSealed(HttpContext context)
    {
        ReadOnlyMemory<byte> content = default;
        using var request = await ReadJson(context);
        using var opened = request is null ? null : Unseal(new Fields(request.RootElement).Bytes("data"), out content);
        using var arguments = opened is null ? null : Parse(content);
        var command = request is null ? "" : new Fields(request.RootElement).Text("cmd");
        if (arguments is null || command.Length == 0)
            Refuse(context);
        else
            await Send(context, await Answer(command, new Fields(arguments.RootElement)));
    }

    /// <summary>What cannot be written, on a full disk for example, is a clear answer and no failure of the transport.</summary>
    private async Task<Reply> Answer(string command, Fields arguments)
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

    /// <summary>Questions about mail come as plain records; their answers are sealed like all others.</summary>
    private async Task AnswerPlain(HttpContext context)
    {
        var route = (context.Request.RouteValues["route"] as string)?.Trim('/');
        if (route is not ("game/latest/del-mail" or "game/latest/query-mail"))
        {
            context.Response.StatusCode = StatusCodes.Status404NotFound;
            return;
        }
        using var request = await ReadJson(context);
        if (request is null)
            Refuse(context);
        else
            await Send(context, await AnswerMail(route, new Fields(request.RootElement)));
    }

    private async Task<Reply> AnswerMail(string route, Fields arguments)
    {
        try
        {
            return route == "game/latest/query-mail" ? await commands.QueryMail(arguments) : await commands.DeleteMail(arguments);
        }
        catch (SqliteException)
        {
            return new Reply(AnswerCode.NotStored);
        }
    }

    /// <summary>Whatever is wrong with a request or its envelope, the answer is the same and tells nothing.</summary>
    private static void Refuse(HttpContext context) => context.Response.StatusCode = StatusCodes.Status400BadRequest;

    private async Task Send(HttpContext context, Reply answer)
    {
        using var plain = new PooledBuffer(1024);
        answer.Write(plain);
        using var body = new PooledBuffer(Envelope.SealedLength(plain.Written.Length) + 8);
        body.Write("{\"d\":\""u8);
        body.Advance(envelope.Seal(plain.Written.Span, body.GetSpan()));
        body.Write("\"}"u8);
        context.Response.ContentType = "application/json; charset=utf-8";
        context.Response.ContentLength = body.Written.Length;
        await context.Response.Body.WriteAsync(body.Written);
    }

    /// <summary>The record in an envelope, which lies in the buffer that comes with it.</summary>
    private PooledBuffer? Unseal(ReadOnlySpan<byte> data, out ReadOnlyMemory<byte> content)
    {
        content = default;
        PooledBuffer? buffer = null;
        try
        {
            buffer = PooledBuffer.FromBase64(data);
            if (envelope.Open(buffer.Written, out content) == EnvelopeState.Whole)
                return buffer;
        }
        catch (Exception error) when (error is FormatException or System.Security.Cryptography.CryptographicException)
        {
        }
        buffer?.Dispose();
        return null;
    }

    private static JsonDocument? Parse(ReadOnlyMemory<byte> text)
    {
        try
        {
            return RecordOrNone(JsonDocument.Parse(text));
        }
        catch (JsonException)
        {
            return null;
        }
    }

    private static async Task<JsonDocument?> ReadJson(HttpContext context)
    {
        try
        {
            return RecordOrNone(await JsonDocument.ParseAsync(context.Request.Body, default, context.RequestAborted));
        }
        catch (JsonException)
        {
            return null;
        }
    }

    private static JsonDocument? RecordOrNone(JsonDocument document)
    {
        if (document.RootElement.ValueKind == JsonValueKind.Object)
            return document;
        document.Dispose();
        return null;
    }
}
