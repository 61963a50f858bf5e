using System.Net;
using System.Net.Http.Headers;
using System.Text;
using Vexa.Engine;

namespace Vexa.Framework;

/// <summary>A question to a web server, under way beside the main thread. A routine can wait for it.</summary>
public sealed class WebQuery : IWait, IDisposable
{
    private const int LargestAnswer = 256 << 20;

    private static readonly HttpClient Client = MakeClient(new SocketsHttpHandler());

    /// <summary>Reaches this machine itself, of which a proxy knows nothing.</summary>
    private static readonly HttpClient NearClient = MakeClient(new SocketsHttpHandler { UseProxy = false });

    private readonly CancellationTokenSource over = new();
    private readonly Task work;
    private readonly FileStream? file;
    private long fileLength;

    private WebQuery(HttpMethod method, string address, HttpContent? body = null, double timeOut = 0, FileStream? file = null, long end = 0)
    {
        Address = address;
        this.file = file;
        fileLength = file?.Length ?? 0;
        if (timeOut > 0)
            over.CancelAfter(TimeSpan.FromSeconds(timeOut));
        Error = IsSafe(address) ? null : "An address must begin with https://.";
        work = Error is null ? Task.Run(() => Run(method, body, end)) : Task.CompletedTask;
    }

    public string Address { get; }

    public bool IsOver => work.IsCompleted;

    /// <summary>What went wrong, once it is over; a refusal by the server too.</summary>
    public string? Error { get; private set; }

    /// <summary>It failed because the file could not be written.</summary>
    public bool CannotWrite { get; private set; }

    /// <summary>The server's status; 0 when it did not answer.</summary>
    public HttpStatusCode Status { get; private set; }

    /// <summary>How long the server's answer is; 0 when it did not say.</summary>
    public long Length { get; private set; }

    /// <summary>When the server's file last changed, if it says so.</summary>
    public DateTime? Modified { get; private set; }

    public byte[] Data { get; private set; } = [];

    public string Text => Encoding.UTF8.GetString(Data);

    /// <summary>How much the file has of what is fetched.</summary>
    public long FileLength => Interlocked.Read(ref fileLength);

    /// <summary>Only this machine may be reached without encryption.</summary>
    public static bool IsSafe(string address) =>
        Uri.TryCreate(address, UriKind.Absolute, out var uri) && (uri.Scheme == Uri.UriSchemeHttps || uri.Scheme == Uri.UriSchemeHttp && uri.IsLoopback);

    /// <summary>The client for an address, for those who send by themselves.</summary>
    public static HttpClient ClientFor(string address) => new Uri(address).IsLoopback ? NearClient : Client;

    /// <summary>Asks for a whole answer, for at most so many real seconds, or without end.</summary>
    public static WebQuery Get(string address, double timeOut = 0) => new(HttpMethod.Get, address, timeOut: timeOut);

    /// <summary>Asks only how long the answer would be.</summary>
    public static WebQuery Head(string address) => new(HttpMethod.Head, address);

    public static WebQuery Post(string address, string text, string? contentType, double timeOut = 0)
    {
        var body = new ByteArrayContent(Encoding.UTF8.GetBytes(text));
        if (!string.IsNullOrEmpty(contentType))
            body.Headers.TryAddWithoutValidation("Content-Type", contentType);
        return new WebQuery(HttpMethod.Post, address, body, timeOut);
    }

    /// <summary>
    /// Writes the answer into a file as it comes. What the file has is not fetched again, unless the server only sends everything.
    /// </summary>
    public static WebQuery Download(string address, FileStream file, long end) => new(HttpMethod.Get, address, file: file, end: end);

    /// <summary>Holds up the caller until it is over.</summary>
    public void WaitForAnswer() => work.Wait();

    /// <summary>Breaks it off if need be. Afterwards nothing writes to the file any more.</summary>
    public void Dispose()
    {
        over.Cancel();
        work.Wait();
    }

    private static HttpClient MakeClient(SocketsHttpHandler handler)
    {
        handler.PooledConnectionLifetime = TimeSpan.FromMinutes(5);
        return new HttpClient(handler) { Timeout = Timeout.InfiniteTimeSpan };
    }

    private async Task Run(HttpMethod method, HttpContent? body, long end)
    {
        try
        {
            using var question = new HttpRequestMessage(method, Address) { Content = body };
            if (file is not null)
                question.Headers.Range = new RangeHeaderValue(FileLength, end);
            using var answer = await ClientFor(Address).SendAsync(question, HttpCompletionOption.ResponseHeadersRead, over.Token);
            Status = answer.StatusCode;
            answer.EnsureSuccessStatusCode();
            Length = answer.Content.Headers.ContentLength ?? 0;
            Modified = answer.Content.Headers.LastModified?.UtcDateTime;
            if (file is not null)
            {
                await Fill(file, answer, end);
                return;
            }
            await answer.Content.LoadIntoBufferAsync(LargestAnswer, over.Token);
            Data = await answer.Content.ReadAsByteArrayAsync();
        }
        catch (Exception failure)
        {
            Error = failure.Message;
        }
    }

    private async Task Fill(FileStream target, HttpResponseMessage answer, long end)
    {
        if (answer.StatusCode != HttpStatusCode.PartialContent)
            target.SetLength(0);
        else if (answer.Content.Headers.ContentRange?.From != target.Length)
            throw new InvalidDataException("The server sends another part than it was asked for.");
        target.Seek(0, SeekOrigin.End);
        var bytes = new byte[1 << 16];
        await using var source = await answer.Content.ReadAsStreamAsync(over.Token);
        while (await source.ReadAsync(bytes, over.Token) is > 0 and var count)
        {
            if (target.Length + count > end)
                throw new InvalidDataException("The server sends more than there should be.");
            CannotWrite = true;
            target.Write(bytes.AsSpan(0, count));
            target.Flush();
            CannotWrite = false;
            Interlocked.Exchange(ref fileLength, target.Length);
        }
    }
}
