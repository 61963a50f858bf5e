using System.Net;
using Vexa.Server;
using Vexa.Tests;

namespace Vexa.Journeys;

/// <summary>How the net is.</summary>
internal enum Weather
{
    Fair,

    /// <summary>Nothing gets through.</summary>
    Away,

    /// <summary>The back end hears everything, and nobody hears its answers.</summary>
    Deaf,

    /// <summary>Somebody else answers, such as the sign-in page of a public network.</summary>
    Strange,
}

/// <summary>A back end with a calendar of the test's own, and a way there that has its bad moments.</summary>
internal sealed class WeatherNet : IDisposable
{
    private readonly HttpClient client = new(new SocketsHttpHandler { UseProxy = false });
    private readonly Calendar calendar;
    private readonly BackEnd backEnd;
    private readonly FileServer way;
    private (Weather Kind, DateTimeOffset End) weather;

    public WeatherNet(string folder, DateTimeOffset start)
    {
        calendar = new Calendar { Now = start };
        backEnd = BackEnd.Start(new BackEndOptions { DataFolder = folder, EnvelopeKey = ServerProcess.Key, Time = calendar }).GetAwaiter().GetResult();
        way = new FileServer { Fault = Carry };
    }

    public string Address => way.Address;

    public DateTimeOffset Now => calendar.Now;

    /// <summary>The game complains of answers that it cannot read.</summary>
    public bool IsStrange => weather.Kind == Weather.Strange && Now < weather.End.AddSeconds(1);

    public void Pass(double seconds) => calendar.Now = calendar.Now.AddSeconds(seconds);

    public void Turn(Weather kind, int seconds) => weather = (kind, Now.AddSeconds(seconds));

    public void Dispose()
    {
        way.Dispose();
        backEnd.DisposeAsync().AsTask().GetAwaiter().GetResult();
        client.Dispose();
    }

    private bool Carry(HttpListenerContext context)
    {
        var kind = Now < weather.End ? weather.Kind : Weather.Fair;
        var answer = kind == Weather.Away ? (HttpStatusCode.BadGateway, []) : Ask(context.Request);
        var (status, text) = kind switch
        {
            Weather.Deaf => (HttpStatusCode.GatewayTimeout, []),
            Weather.Strange => (HttpStatusCode.OK, "<html>Please accept our terms.</html>"u8.ToArray()),
            _ => answer,
        };
        context.Response.StatusCode = (int)status;
        context.Response.Close(text, willBlock: true);
        return true;
    }

    private (HttpStatusCode Status, byte[] Text) Ask(HttpListenerRequest request)
    {
        using var question = new HttpRequestMessage(HttpMethod.Post, backEnd.Address + request.RawUrl) { Content = new StreamContent(request.InputStream) };
        using var answer = client.Send(question);
        using var text = new MemoryStream();
        answer.Content.ReadAsStream().CopyTo(text);
        return (answer.StatusCode, text.ToArray());
    }

    private sealed class Calendar : TimeProvider
    {
        public DateTimeOffset Now { get; set; }

        public override DateTimeOffset GetUtcNow() => Now;
    }
}
