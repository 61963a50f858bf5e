using CManager;

namespace Vexa.Game.Online;

/// <summary>Which packets there are: those to the server by their codes, those from it by codes and classes.</summary>
public abstract partial class SocketManager<TManager, TPacket>
{
    /// <summary>Ends the wait for all answers when somebody waits for it.</summary>
    private const int EndOfAnswers = -1;

    private readonly Dictionary<int, TPacket> m_clientClsDict = [];
    private readonly Dictionary<int, Type> m_serverOpDict = [];
    private readonly Dictionary<int, Action<AbstractServerPacket>> m_receiveActionDict = [];
    private CGGCPacketBase? packet;

    /// <summary>The frame that is being handled.</summary>
    public GamePacket? GamePackInfo { get; private set; }

    /// <summary>Registers the one packet of a code; a second one is ignored.</summary>
    public void AddClientPacketOpcode(TPacket client, int opCode)
    {
        if (IsActivity && m_clientClsDict.TryAdd(opCode, client))
            client.setOpCode(opCode);
    }

    public void AddServertPacketOpcode(Type kind, Enum opCode) => AddServertPacketOpcode(kind, Convert.ToInt32(opCode));

    /// <summary>Registers the class of the packets that come with a code; a second one is ignored.</summary>
    public void AddServertPacketOpcode(Type kind, int opCode)
    {
        if (IsActivity && !m_serverOpDict.TryAdd(opCode, kind))
            OutLogManager.Instance.Log(" op code in server:" + opCode);
    }

    public int GetServerOPByClass(Type kind) => IsActivity ? m_serverOpDict.FirstOrDefault(pair => pair.Value == kind).Key : 0;
    public Type? GetServerClassByOp(int opCode) => IsActivity ? m_serverOpDict.GetValueOrDefault(opCode) : null;

    /// <summary>The code's packet, emptied, for the caller to fill and to send.</summary>
    public T? GetClientPacket<T>(int opCode) where T : TPacket
    {
        if (!m_clientClsDict.TryGetValue(opCode, out var client))
            return null;
        client.ClearMessage();
        return (T)client;
    }

    /// <summary>Lets somebody hear the next packet with that code.</summary>
    public void AddOpPacketAction(int opCode, Action<AbstractServerPacket> action)
    {
        if (IsActivity)
            m_receiveActionDict[opCode] = action;
    }

    public void RemoveOpPacketAction(int opCode)
    {
        if (IsActivity)
            m_receiveActionDict.Remove(opCode);
    }

    public void Send(TPacket? client)
    {
        if (!IsActivity)
            return;
        if (client is null)
            OutLogManager.Instance.Log("packet 为空");
        else if (IsConnected && PacketToByteBuf(client, out var body, out var opCode))
            m_Client!.Send(body, opCode);
    }

    /// <summary>What goes out for a packet: its body, if any, and the low half of its code.</summary>
    public bool PacketToByteBuf(TPacket? client, out ByteBuf? body, out short opCode)
    {
        (body, opCode) = (null, 0);
        if (!IsActivity || client is null)
            return false;
        client.Write(ref body);
        opCode = unchecked((short)client.GetOpCode());
        return true;
    }

    private void OnPacketRead(GamePacket frame)
    {
        if (!m_serverOpDict.TryGetValue(frame.opCode, out var kind))
            return;
        // A body that its class cannot read ends here, and the socket goes on with the next frame.
        var news = (AbstractServerPacket)Activator.CreateInstance(kind, frame.buf, frame.opCode)!;
        GamePackInfo = frame;
        if (m_receiveActionDict.Remove(frame.opCode, out var action))
            action.Raise(news);
        if (m_receiveActionDict.ContainsKey(EndOfAnswers))
            m_receiveActionDict.Clear();
        if (frame.status != GamePacketStatus.GPProcessing)
            GamePackInfo = null;
    }
}
