using System.Net.Sockets;
using System.Threading.Channels;
using CManager;

namespace Vexa.Game.Online;

/// <summary>One connection that moves bytes beside the main thread. Whoever needs another one makes a new client.</summary>
public sealed class TcpClient : IDisposable
{
    public const int MAX_TCP_CLIENT_BUFF_SIZE = 65_536;

    /// <summary>A server that leaves so much unread gets no more.</summary>
    private const int MostWaiting = 1024;

    private readonly Lock m_Mutex = new();
    private readonly OutLogManager log = OutLogManager.Instance;
    private readonly CancellationTokenSource ending = new();
    private readonly Channel<byte[]> toSend = Channel.CreateBounded<byte[]>(new BoundedChannelOptions(MostWaiting) { SingleReader = true });
    private readonly byte[] m_ReadBuffer = new byte[MAX_TCP_CLIENT_BUFF_SIZE];
    private volatile eClientState m_State;
    private volatile int m_HasReadSize;
    private Task running = Task.CompletedTask;

    /// <summary>Called beside the main thread whenever bytes have come; takes them with <see cref="GetReadDataNoLock"/>.</summary>
    public Action<TcpClient>? OnThreadBufferProcess { get; set; }

    /// <summary>Begins to connect, for at most that many milliseconds, or without end when they are negative.</summary>
    public bool Connect(string ip, int port, int timeOut)
    {
        lock (m_Mutex)
        {
            if (ending.IsCancellationRequested || m_State != eClientState.eCLIENT_STATE_NONE)
                return false;
            m_State = eClientState.eClient_STATE_CONNECTING;
            running = Task.Run(() => Run(ip, port, timeOut));
            return true;
        }
    }

    public eClientState GetState() => m_State;

    /// <summary>Queues a copy of the bytes; false when they cannot be sent.</summary>
    public bool Send(byte[]? data)
    {
        if (data is not { Length: > 0 } || m_State != eClientState.eClient_STATE_CONNECTED)
            return false;
        if (data.Length < MAX_TCP_CLIENT_BUFF_SIZE && toSend.Writer.TryWrite([.. data]))
            return true;
        log.LogError($"{data.Length} bytes were not sent: they are too many, or the server takes no more.");
        return false;
    }

    public bool HasReadData() => m_HasReadSize > 0;

    /// <summary>Moves received bytes to the target, as many as have room there.</summary>
    public int GetReadDataNoLock(byte[]? target, int offset)
    {
        if (target is null || offset >= target.Length)
            return 0;
        var count = Math.Min(m_HasReadSize, target.Length - offset);
        m_ReadBuffer.AsSpan(0, count).CopyTo(target.AsSpan(offset));
        m_ReadBuffer.AsSpan(count, m_HasReadSize - count).CopyTo(m_ReadBuffer);
        m_HasReadSize -= count;
        return count;
    }

    public void Release() => Dispose();

    /// <summary>Closes the connection and waits until nothing runs any more.</summary>
    public void Dispose()
    {
        lock (m_Mutex)
            ending.Cancel();
        running.Wait();
    }

    private async Task Run(string ip, int port, int timeOut)
    {
        if (await Open(ip, port, timeOut) is not { } socket)
        {
            m_State = eClientState.eClient_STATE_CONNECT_FAIL;
            return;
        }
        await using var stream = new NetworkStream(socket, ownsSocket: true);
        using var over = CancellationTokenSource.CreateLinkedTokenSource(ending.Token);
        m_State = eClientState.eClient_STATE_CONNECTED;
        var sending = Guard("发送包异常，e:", SendAll(stream, over.Token)); // not shown
        var receiving = Guard("接收包异常，e:", ReceiveAll(stream, over.Token)); // not shown
        await Task.WhenAny(sending, receiving);
        await over.CancelAsync();
        await Task.WhenAll(sending, receiving);
        // Last, so that whoever sees it has all that came before.
        m_State = eClientState.eClient_STATE_ABORT;
    }

    private async Task<Socket?> Open(string ip, int port, int timeOut)
    {
        NetWorkHelper.GetIPType(ip, out var host, out var family);
        Socket? socket = null;
        using var limit = CancellationTokenSource.CreateLinkedTokenSource(ending.Token);
        try
        {
            limit.CancelAfter(Math.Max(timeOut, Timeout.Infinite));
            socket = new Socket(family, SocketType.Stream, ProtocolType.Tcp) { NoDelay = true };
            await socket.ConnectAsync(host, port, limit.Token);
            return socket;
        }
        catch (Exception failure)
        {
            socket?.Dispose();
            if (!ending.IsCancellationRequested)
                log.LogWarning("Connected is false:eClient_STATE_CONNECT_FAIL，CloseSocket " + failure.Message);
            return null;
        }
    }

    private async Task SendAll(NetworkStream stream, CancellationToken over)
    {
        await foreach (var data in toSend.Reader.ReadAllAsync(over))
            await stream.WriteAsync(data, over);
    }

    /// <summary>Ends when the server closes the connection.</summary>
    private async Task ReceiveAll(NetworkStream stream, CancellationToken over)
    {
        while (m_HasReadSize < m_ReadBuffer.Length)
        {
            var count = await stream.ReadAsync(m_ReadBuffer.AsMemory(m_HasReadSize), over);
            if (count == 0)
                return;
            m_HasReadSize += count;
            if (OnThreadBufferProcess is { } process)
                process(this);
            else
                m_HasReadSize = 0;
        }
        throw new InvalidDataException("Nobody takes what the server sends.");
    }

    private async Task Guard(string complaint, Task work)
    {
        try
        {
            await work;
        }
        catch (OperationCanceledException)
        {
            // The other direction has ended.
        }
        catch (Exception failure)
        {
            log.LogError(complaint + failure.Message);
        }
    }
}
