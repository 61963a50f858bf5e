/*
 * Serves byte arrays from memory over HTTP and notes each request. The listener already runs when
 * the constructor reads its address, and Serve then hands each request to Answer on a task of its
 * own until Dispose closes the listener. Requests run side by side, hence the concurrent
 * collections.
 */
using System.Collections.Concurrent;
using System.Net;
using System.Net.Sockets;

namespace Vexa.Tests;

/// <summary>A web server on this machine that a test fills with files and with faults.</summary>
internal sealed class FileServer : IDisposable
{
    private readonly HttpListener listener = Listen();

    public FileServer()
    {
        Address = listener.Prefixes.Single();
        _ = Serve();
    }

    public string Address { get; }

    public ConcurrentDictionary<string, byte[]> Files { get; } = new();

    /// <summary>What was asked: the method, the path and the range.</summary>
    public ConcurrentQueue<string> Asked { get; } = new();

    /// <summary>Answers in place of the server when it wants to.</summary>
    public Func<HttpListenerContext, bool>? Fault { get; set; }

    /// <summary>Listens on a free port of this machine, and on the next one when somebody is quicker.</summary>
    public static HttpListener Listen()
    {
        while (true)
        {
            using var probe = new TcpListener(IPAddress.Loopback, 0);
            probe.Start();
            var listener = new HttpListener { Prefixes = { $"http://{probe.LocalEndpoint}/" } };
            // The probe has to let go of the port before the listener can take it. Whoever grabs
            // it in between makes Start throw, and the loop tries another port.
            probe.Stop();
            try
            {
                listener.Start();
                return listener;
            }
            catch (HttpListenerException)
            {
            }
        }
    }

    public void Dispose() => listener.Close();

    private async Task Serve()
    {
        while (true)
        {
            HttpListenerContext context;
            try
            {
                context = await listener.GetContextAsync();
            }
            catch (Exception end) when (end is HttpListenerException or ObjectDisposedException)
            {
                // Closing the listener makes the pending wait throw, which is how this loop ends.
                return;
            }
            _ = Task.Run(() => Answer(context));
        }
    }

    private void Answer(HttpListenerContext context)
    {
        var (request, response) = (context.Request, context.Response);
        var path = request.Url!.AbsolutePath[1..];
        // Without a range, Trim removes the blank at the end: "GET a.bin", but "GET a.bin
        // bytes=4-".
        Asked.Enqueue($"{request.HttpMethod} {path} {request.Headers["Range"]}".Trim());
        // A fault that returns true has to finish the response itself.
        if (Fault?.Invoke(context) == true)
            return;
        if (!Files.TryGetValue(path, out var bytes))
        {
            response.StatusCode = 404;
            response.Close("There is no such file."u8.ToArray(), willBlock: true);
            return;
        }
        var start = 0;
        if (request.Headers["Range"] is { } range)
        {
            // Only the start counts, an end is ignored: "bytes=4-" on 10 bytes gives start 4, the
            // header "bytes 4-9/10" and a length of 6.
            start = int.Parse(range["bytes=".Length..range.IndexOf('-')]);
            response.StatusCode = 206;
            response.Headers["Content-Range"] = $"bytes {start}-{bytes.Length - 1}/{bytes.Length}";
        }
        response.ContentLength64 = bytes.Length - start;
        if (request.HttpMethod != "HEAD")
            response.OutputStream.Write(bytes, start, bytes.Length - start);
        response.Close();
    }
}
