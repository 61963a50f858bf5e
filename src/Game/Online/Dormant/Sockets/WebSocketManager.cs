using System.Net.WebSockets;
using System.Text;
using CManager;
using CTools;
using Newtonsoft.Json;

namespace Vexa.Game.Online;

/// <summary>One connection for messages in JSON. What arrives is told on the main thread, by its command number.</summary>
public sealed class WebSocketManager : VexaSingleton<WebSocketManager>
{
    private const int PieceSize = 1024;
    private const int LongestMessage = 1 << 20;

    private ClientWebSocket? m_clientWebSocket;

    /// <summary>Reads what arrives, the server's farewell too.</summary>
    private Task receiving = Task.CompletedTask;

    /// <summary>Hears every text, also one that is no message.</summary>
    public event Action<string>? onServerMsgReceiveEvent;

    /// <summary>How long the game waits for a server that does not answer.</summary>
    public TimeSpan Patience { get; set; } = TimeSpan.FromSeconds(5);

    /// <summary>
    /// Waits until the connection stands or has failed. The one before it ends. The server learns who the player is from his login,
    /// not from what the messages say, so only this machine may be reached without encryption.
    /// </summary>
    public void Connect(string address)
    {
        CloseClientWebSocket();
        m_clientWebSocket?.Dispose();
        var socket = m_clientWebSocket = new ClientWebSocket();
        if (LoginManager.Token is { Length: > 0 } token)
            socket.Options.SetRequestHeader("Authorization", "Bearer " + token);
        if (!Finish("连接出错：", limit => socket.ConnectAsync(SafeAddress(address), limit))) // not shown
        {
            EngineLog.Error("WebSokcet状态：" + socket.State);
            return;
        }
        EngineLog.Log("连接服务器完毕。");
        var answers = GameRun.Scene.Answers;
        receiving = Task.Run(() => Receive(socket, answers));
    }

    /// <summary>Sends a text and waits until it is on its way. Without a connection nothing happens.</summary>
    public void Send(string text)
    {
        if (m_clientWebSocket is not { State: WebSocketState.Open or WebSocketState.CloseReceived } socket)
            return;
        var bytes = Encoding.UTF8.GetBytes(text);
        if (Finish("向服务器发送信息错误：", limit => socket.SendAsync(bytes, WebSocketMessageType.Binary, endOfMessage: true, limit))) // not shown
            EngineLog.Log("发送了一个消息到服务器。");
        else
            CloseClientWebSocket();
    }

    /// <summary>Takes leave of the server and waits for its answer.</summary>
    public void CloseClientWebSocket()
    {
        if (m_clientWebSocket is not { State: WebSocketState.Open } socket)
            return;
        Finish("断开连接出错：", async limit => // not shown
        {
            await socket.CloseOutputAsync(WebSocketCloseStatus.NormalClosure, "", limit).ConfigureAwait(false);
            await receiving.WaitAsync(limit).ConfigureAwait(false);
        });
        EngineLog.Log("socekt当前状态：" + socket.State);
        EngineLog.Log("连接已断开。");
    }

    /// <summary>The number of the connection's <see cref="WebSocketState"/>.</summary>
    public int GetNetState() => (int)(m_clientWebSocket?.State ?? WebSocketState.None);

    public override void Release()
    {
        CloseClientWebSocket();
        m_clientWebSocket?.Dispose();
        base.Release();
    }

    private static Uri SafeAddress(string address) => new Uri(address) is var place && (place.Scheme == Uri.UriSchemeWss || place.IsLoopback)
        ? place : throw new InvalidOperationException($"{address} is not encrypted; begin it with wss.");

    private static NetSturct.CommonMsg? Read(string text)
    {
        try
        {
            var message = JsonHelper.Instance.Deserialize<NetSturct.CommonMsg>(text);
            // The bus carries the game's own news too, which no server may send.
            if (Enum.IsDefined(message.cmd))
                return message;
            EngineLog.Error($"The server sent the unknown command {(int)message.cmd}.");
        }
        catch (JsonException failure)
        {
            EngineLog.Error("The server sent something that is no message: " + failure.Message);
        }
        return null;
    }

    /// <summary>Waits for one exchange with the server; false when it failed or took too long.</summary>
    private bool Finish(string complaint, Func<CancellationToken, Task> exchange)
    {
        using var limit = new CancellationTokenSource(Patience);
        try
        {
            exchange(limit.Token).GetAwaiter().GetResult();
            return true;
        }
        catch (Exception failure)
        {
            EngineLog.Error(complaint + failure.Message);
            return false;
        }
    }

    private async Task Receive(ClientWebSocket socket, Answers answers)
    {
        try
        {
            while (await ReceiveText(socket) is { } text)
                answers.Post(() => Tell(text));
            if (socket.State == WebSocketState.CloseReceived)
            {
                using var limit = new CancellationTokenSource(Patience);
                await socket.CloseOutputAsync(WebSocketCloseStatus.NormalClosure, "", limit.Token);
            }
        }
        catch (Exception failure)
        {
            EngineLog.Error("接收服务器信息错误：" + failure.Message);
            socket.Abort();
        }
        EngineLog.Log("接收信息线程结束。");
    }

    /// <summary>The next whole text, or nothing once the server has taken its leave.</summary>
    private static async Task<string?> ReceiveText(ClientWebSocket socket)
    {
        var bytes = new byte[PieceSize];
        for (var size = 0; ;)
        {
            var piece = await socket.ReceiveAsync(bytes.AsMemory(size), CancellationToken.None);
            if (piece.MessageType == WebSocketMessageType.Close)
                return null;
            size += piece.Count;
            if (piece.EndOfMessage)
                return Encoding.UTF8.GetString(bytes, 0, size);
            if (size == LongestMessage)
                throw new InvalidDataException($"The message is longer than {LongestMessage} bytes.");
            if (size == bytes.Length)
                Array.Resize(ref bytes, size * 2);
        }
    }

    private void Tell(string text)
    {
        onServerMsgReceiveEvent.Raise(text);
        if (Read(text) is not { } message)
            return;
        NotifyManager.Instance.Notify((EventEnum.E)message.cmd, message);
        // What players write to each other stays out of the log.
        EngineLog.Log("接收的服务器消息：" + message.cmd);
    }
}
