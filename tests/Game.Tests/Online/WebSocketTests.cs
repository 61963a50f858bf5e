/*
 * Checks WebSocketManager against a server inside the test: sending, dispatch by command, closing
 * from either end and failed connections. Connect makes the pair of ends; the test holds the
 * server's, the manager the client's. What arrives is handed out during the fixture's steps, as
 * raw text and, for a command that has listeners, also as a message through NotifyManager.
 */
using System.Net;
using System.Net.Sockets;
using System.Net.WebSockets;
using System.Text;
using CManager;
using CTools;
using Vexa.Framework;
using Vexa.Game.Online;
using Vexa.Tests;

namespace Vexa.Game.Tests.Online;

public sealed class WebSocketTests : SocketFixture
{
    private readonly HttpListener listener = FileServer.Listen();

    private sealed class Listener : Base;

    public override void Dispose()
    {
        base.Dispose();
        listener.Close();
    }

    [Fact]
    public async Task Messages_go_out_whole_and_come_in_on_the_main_thread_by_their_command()
    {
        using var server = await Connect();
        var client = WebSocketManager.Instance;
        // Characters outside ASCII show that the text goes out as UTF-8 and that its length is
        // counted in bytes, not characters.
        client.Send("""{"cmd":1002,"name":"小明"}""");
        var bytes = new byte[100];
        var received = await server.ReceiveAsync(bytes, default);
        Assert.Equal((WebSocketMessageType.Binary, true), (received.MessageType, received.EndOfMessage));
        Assert.Equal("""{"cmd":1002,"name":"小明"}""", Encoding.UTF8.GetString(bytes, 0, received.Count));

        var (texts, heard) = (new List<string>(), new List<string>());
        var main = Environment.CurrentManagedThreadId;
        var owner = new Listener { IsActivity = true };
        client.onServerMsgReceiveEvent += texts.Add;
        NotifyManager.Instance.RegistNotify<NetSturct.CommonMsg>(EventEnum.E.GCChat, Hear, owner);
        NotifyManager.Instance.RegistNotify<NetSturct.CommonMsg>(EventEnum.E.PLAYER_KICK_OUT_CALLBACK, Hear, owner);
        // The character takes three bytes, 3000 in all, so a message put together wrongly from
        // parts would differ here.
        var longText = string.Concat(Enumerable.Repeat("火", 1000));
        foreach (var text in new[]
        {
            "no message", """{"cmd":-1,"ret":{"code":0,"msg":null},"data":{}}""",
            $$$"""{"cmd":1020,"ret":{"code":0,"msg":null},"data":{"msg":"{{{longText}}}"}}""",
        })
            await server.SendAsync(Encoding.UTF8.GetBytes(text), WebSocketMessageType.Text, endOfMessage: true, default);
        // Raw texts arrive for all three, but the first is not JSON and the second has the command
        // -1; neither reaches Hear, and two complaints are logged.
        Until(() => texts.Count == 3);
        Assert.Equal([longText], heard);
        Assert.Equal(2, Complaints.Count);

        void Hear(NetSturct.CommonMsg message)
        {
            Assert.Equal(main, Environment.CurrentManagedThreadId);
            heard.Add((string)message.data!["msg"]!);
        }
    }

    [Fact]
    public async Task Either_side_can_take_its_leave()
    {
        var client = WebSocketManager.Instance;
        using (var server = await Connect())
        {
            // Runs beside the test so that the server can answer the close while
            // CloseClientWebSocket is still at work.
            var leave = Task.Run(async () =>
            {
                var news = await server.ReceiveAsync(new byte[10], default);
                await server.CloseOutputAsync(WebSocketCloseStatus.NormalClosure, "", default);
                return (news.CloseStatus, news.CloseStatusDescription);
            });
            client.CloseClientWebSocket();
            Assert.Equal((WebSocketCloseStatus.NormalClosure, ""), await leave);
        }
        using (var server = await Connect())
        {
            // Returns after the client has answered, although no step is made meanwhile: the
            // client replies without the main loop.
            await server.CloseAsync(WebSocketCloseStatus.NormalClosure, "", default);
            Until(() => client.GetNetState() == (int)WebSocketState.Closed);
            // Sending on a closed connection is dropped without a complaint.
            client.Send("late");
        }
        Assert.Empty(Complaints);
    }

    [Fact]
    public void A_server_that_refuses_or_never_answers_does_not_stop_the_game()
    {
        var client = WebSocketManager.Instance;
        client.Patience = TimeSpan.FromMilliseconds(50);
        client.Send("too early");
        // Takes connections but does not answer the handshake, so Patience has to end the attempt;
        // deaf is bound without listening and so refuses.
        using var silent = new TcpListener(IPAddress.Loopback, 0);
        silent.Start();
        // Taken, so that nobody else can begin to listen there.
        using var deaf = new Socket(AddressFamily.InterNetwork, SocketType.Stream, ProtocolType.Tcp);
        deaf.Bind(new IPEndPoint(IPAddress.Loopback, 0));
        foreach (var wrong in new[] { $"ws://{deaf.LocalEndPoint}", $"ws://{silent.LocalEndpoint}", "no address", "ws://example.com" })
        {
            client.Connect(wrong);
            Assert.NotEqual((int)WebSocketState.Open, client.GetNetState());
            client.Send("nobody there");
        }
        Assert.Equal(8, Complaints.Count);
    }

    private async Task<WebSocket> Connect()
    {
        GameRun.Host.Secrets.Set("Token", "proof");
        // Accepting runs in a task of its own, because the handshake needs an answer while Connect
        // is called. A failed header check surfaces when the task is awaited.
        var accepted = Task.Run(async () =>
        {
            var request = await listener.GetContextAsync();
            Assert.Equal("Bearer proof", request.Request.Headers["Authorization"]);
            return (await request.AcceptWebSocketAsync(null)).WebSocket;
        });
        WebSocketManager.Instance.Connect(listener.Prefixes.Single().Replace("http", "ws", StringComparison.Ordinal));
        return await accepted;
    }
}
