using System.Buffers.Binary;

namespace Vexa.Game.Online;

/// <summary>Handles a received packet.</summary>
public delegate void OnPacketRead(GamePacket packet);

/// <summary>
/// A connection that carries frames: the length of the body (4 bytes), its code (2 bytes) and the body. Its owner calls
/// <see cref="Execute"/> once a frame; only there anybody hears of packets and of changes.
/// </summary>
public sealed class ClientSocket
{
    public const int cSocketConnWaitTime = 5000;

    private const int HeaderSize = 6;
    private const int LongestBody = TcpClient.MAX_TCP_CLIENT_BUFF_SIZE - HeaderSize;

    private readonly Lock pumping = new();
    private readonly Timer? m_Timer;
    private readonly LinkedList<GamePacket> m_PacketList = [];
    private readonly byte[] m_RecvBuffer = new byte[TcpClient.MAX_TCP_CLIENT_BUFF_SIZE];
    private int m_RecvSize;
    private TcpClient? m_TcpClient;
    private bool m_Connecting;
    private bool m_Abort;
    private OnSocketStateEvent? m_StateEvents;

    /// <summary>With a timer of its own nobody else has to call <see cref="Execute"/>, and all callbacks come from another thread.</summary>
    public ClientSocket(bool hasTimer = false)
    {
        if (hasTimer)
            m_Timer = new Timer(_ => Tick());
    }

    /// <summary>Hears that the connection stands, could not be made or was lost.</summary>
    public delegate void OnSocketStateEvent(eClientState state);

    public OnPacketRead? OnReadEvt { get; set; }

    public void AddStateEvent(OnSocketStateEvent? listener) => m_StateEvents += listener;
    public void RemoveStateEvent(OnSocketStateEvent? listener) => m_StateEvents -= listener;

    /// <summary>Ends the connection and begins another one.</summary>
    public bool Connect(string ip, int port)
    {
        lock (pumping)
        {
            DisConnect();
            m_TcpClient = new TcpClient { OnThreadBufferProcess = CutFrames };
            m_Connecting = m_TcpClient.Connect(ip, port, cSocketConnWaitTime);
            m_Timer?.Change(1, Timeout.Infinite);
            return m_Connecting;
        }
    }

    public void DisConnect()
    {
        lock (pumping)
        {
            m_Timer?.Change(Timeout.Infinite, Timeout.Infinite);
            m_TcpClient?.Dispose();
            m_TcpClient = null;
            m_Connecting = m_Abort = false;
            OnClearData();
        }
    }

    /// <summary>Forgets what was received.</summary>
    public void OnClearData()
    {
        lock (m_PacketList)
            m_PacketList.Clear();
        m_RecvSize = 0;
    }

    public eClientState GetState() =>
        m_Connecting ? eClientState.eClient_STATE_CONNECTING : m_TcpClient?.GetState() ?? eClientState.eCLIENT_STATE_NONE;

    /// <summary>Sends what is unread in the body. Without a connection nothing happens.</summary>
    public void Send(ByteBuf? body, short opCode)
    {
        if (GetState() != eClientState.eClient_STATE_CONNECTED)
            return;
        var length = Math.Max(body?.ReadableBytes() ?? 0, 0);
        var frame = new byte[HeaderSize + length];
        BinaryPrimitives.WriteInt32LittleEndian(frame, length);
        BinaryPrimitives.WriteInt16LittleEndian(frame.AsSpan(sizeof(int)), opCode);
        body?.ReadBytes(frame, HeaderSize, length);
        m_TcpClient?.Send(frame);
    }

    /// <summary>Tells what has happened since the last call; false once there is no connection any more.</summary>
    public bool Execute()
    {
        lock (pumping)
        {
            if (m_TcpClient is not { } client)
                return false;
            // Asked first: what came before the end is still handled.
            var state = client.GetState();
            if (m_Connecting)
                return FinishConnecting(state);
            HandlePackets();
            if (m_Abort || state != eClientState.eClient_STATE_ABORT || !ReferenceEquals(client, m_TcpClient))
                return m_TcpClient is not null;
            m_Abort = true;
            OnClearData();
            m_StateEvents?.Invoke(state);
            return false;
        }
    }

    private bool FinishConnecting(eClientState state)
    {
        if (state == eClientState.eClient_STATE_CONNECTING)
            return true;
        m_Connecting = false;
        var isConnected = state == eClientState.eClient_STATE_CONNECTED;
        if (!isConnected)
            DisConnect();
        m_StateEvents?.Invoke(state);
        return isConnected;
    }

    private void Tick()
    {
        if (Execute())
            m_Timer!.Change(1, Timeout.Infinite);
    }

    private void HandlePackets()
    {
        while (First() is { } packet)
        {
            if (packet.status == GamePacketStatus.GPNone)
                Handle(packet);
            if (packet.status == GamePacketStatus.GPProcessing)
                return;
            lock (m_PacketList)
                m_PacketList.Remove(packet);
        }
    }

    private GamePacket? First()
    {
        lock (m_PacketList)
            return m_PacketList.First?.Value;
    }

    private void Handle(GamePacket packet)
    {
        packet.DoDone();
        try
        {
            OnReadEvt?.Invoke(packet);
        }
        catch (Exception failure)
        {
            EngineLog.Exception(failure);
        }
    }

    /// <summary>Runs beside the main thread. A length that no frame can have ends the connection.</summary>
    private void CutFrames(TcpClient client)
    {
        while (client.GetReadDataNoLock(m_RecvBuffer, m_RecvSize) is > 0 and var count)
        {
            var rest = m_RecvBuffer.AsSpan(0, m_RecvSize + count);
            while (rest.Length >= HeaderSize)
            {
                var length = BinaryPrimitives.ReadInt32LittleEndian(rest);
                if (length is < 0 or > LongestBody)
                    throw new InvalidDataException($"A frame says that its body has {length} bytes.");
                if (rest.Length < HeaderSize + length)
                    break;
                var opCode = BinaryPrimitives.ReadInt16LittleEndian(rest[sizeof(int)..]);
                var body = new ByteBuf(rest.Slice(HeaderSize, length).ToArray());
                body.SetWriteIndexWithBufLength();
                lock (m_PacketList)
                    m_PacketList.AddLast(new GamePacket { opCode = opCode, buf = body });
                rest = rest[(HeaderSize + length)..];
            }
            rest.CopyTo(m_RecvBuffer);
            m_RecvSize = rest.Length;
        }
    }
}
