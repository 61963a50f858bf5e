/*
 * Checks the byte protocol over real loopback sockets: the ByteBuf buffer, ClientSocket, and
 * GameByteNetworkManager. A frame is a four-byte length of the body, a two-byte opcode and the
 * body, numbers with the low byte first. Tests of the client drive it with Pump, since its packets
 * and states are delivered by Execute. Tests of the manager give it a Protocol and the Port, and
 * let the fixture's steps drive it.
 */
using System.Net;
using System.Net.Sockets;
using System.Text;
using CManager;
using CTools;
using Vexa.Game.Online;

namespace Vexa.Game.Tests.Online;

public sealed class TcpTests : SocketFixture
{
    private readonly TcpListener listener = new(IPAddress.Loopback, 0);
    private readonly ClientSocket client = new();
    private readonly List<eClientState> states = [];
    private readonly List<string> packets = [];

    public TcpTests()
    {
        listener.Start();
        client.AddStateEvent(states.Add);
        client.OnReadEvt = Read;
    }

    /// <summary>
    /// Valid while the listener runs: port 0 above lets the system choose a free one, so a test
    /// that stops the listener reads it first.
    /// </summary>
    private int Port => ((IPEndPoint)listener.LocalEndpoint).Port;

    private static GameByteNetworkManager Manager => GameByteNetworkManager.Instance;

    public override void Dispose()
    {
        client.DisConnect();
        base.Dispose();
        listener.Dispose();
    }

    private sealed class Owner : Base;

    private sealed class Greeting(ByteBuf body, int opCode) : AbstractServerPacket(body, opCode)
    {
        public string Text { get; } = body.ReadString();
    }

    private sealed class Protocol : CGGCPacketBase
    {
        public override void InitServer() => throw new InvalidOperationException();
        public override void InitClient() => throw new InvalidOperationException();
        public override void InitByteServer() => Manager.AddServertPacketOpcode(typeof(Greeting), -2);
        /// <summary>
        /// 70,000 does not fit into two bytes; its low 16 bits, 4464 or 0x1170, go out as 70 11.
        /// </summary>
        public override void InitByteClient() => Manager.AddClientPacketOpcode(new AbstractClientBytePacket(), 70_000);
        public override void ResetData() { }
    }

    [Fact]
    public void Buffers_grow_and_read_what_was_written()
    {
        var buffer = new ByteBuf(0);
        // The 5 is an end index, not a count: bytes 2 to 4 are written, which makes 3 + 8 = 11
        // readable.
        buffer.WriteBytes([9, 9, 1, 2, 3], 2, 5);
        buffer.WriteBytes([0, 0xFF, 0xFF, 3, 0, (byte)'a', (byte)'b', (byte)'c']);
        Assert.Equal((16, 11), (buffer.GetCapacity(), buffer.ReadableBytes()));
        // The int takes 1, 2, 3, 0, the short both FF, and the string a two-byte length of 3
        // before its text, which uses up all 11 bytes.
        Assert.Equal((0x030201, -1, "abc"), (buffer.ReadInt(), buffer.ReadShort(), buffer.ReadString()));
        buffer.DiscardReadBytes();
        buffer.WriteBytes([7]);
        Assert.Equal([7], buffer.ToArray());

        var wrapped = new ByteBuf([5, 0, 1]);
        Assert.Equal((0, true, 3), (wrapped.ReadableBytes(), wrapped.HasUnreadData(), wrapped.ToArray().Length));
        // The length says 5 but one byte follows, so reading throws. The two length bytes stay
        // consumed, which is why readBuff then gives just the 1.
        Assert.ThrowsAny<ArgumentException>(() => wrapped.ReadString());
        Assert.Equal([1], wrapped.readBuff());
        Assert.True(wrapped.ReadEnd());
    }

    [Fact]
    public void Frames_arrive_whole_and_in_order_however_they_are_cut()
    {
        using var server = Accept();
        // The cuts fall inside a length, inside a body and right after a length, and the third
        // piece also holds a whole frame with an empty body.
        foreach (var piece in new[] { "030000", "00070061", "6263" + "00000000FFFF" + "01000000", "080064" })
        {
            server.Send(Convert.FromHexString(piece));
            Thread.Sleep(1);
        }
        Pump(() => packets.Count == 3);
        Assert.Equal(["7 abc", "-1 ", "8 d"], packets);

        var body = new ByteBuf([]);
        body.WriteBytes([1, 2, 3]);
        // 300 is 0x012C and goes out as 2C 01; a null body is sent as length 0. Together that is 9
        // + 6 = 15 bytes.
        client.Send(body, 300);
        client.Send(null, -1);
        var received = new byte[15];
        using var stream = new NetworkStream(server);
        stream.ReadExactly(received);
        Assert.Equal("030000002C01010203" + "00000000FFFF", Convert.ToHexString(received));
    }

    [Fact]
    public void Packets_wait_while_one_is_being_handled()
    {
        GamePacket? slow = null;
        client.OnReadEvt = packet =>
        {
            Read(packet);
            if (slow is null)
                (slow = packet).DoProcessing();
            else
                throw new InvalidOperationException("broken");
        };
        using var server = Accept();
        server.Send(Convert.FromHexString("000000000100" + "000000000200" + "000000000300"));
        Pump(() => slow is not null);
        // Packet 1 is still being processed, so this call hands out nothing; DoDone lets the next
        // one through. The handler throws on packet 2, yet 3 arrives as well.
        client.Execute();
        Assert.Equal(["1 "], packets);
        slow!.DoDone();
        Pump(() => packets.Count == 3);
    }

    /// <summary>
    /// A whole frame before the end is still delivered. The second case adds a length of -1; the
    /// third starts with a length of 65531 and yields no packet at all.
    /// </summary>
    [Theory]
    [InlineData("01000000010061", 1)]
    [InlineData("01000000010061" + "FFFFFFFF0000", 1)]
    [InlineData("FBFF00000000", 0)]
    public void A_server_that_leaves_or_sends_a_wrong_length_ends_the_connection_after_its_last_words(string bytes, int words)
    {
        using (var server = Accept())
            server.Send(Convert.FromHexString(bytes));
        Pump(() => states.Contains(eClientState.eClient_STATE_ABORT));
        Assert.Equal(words, packets.Count);
        client.Send(null, 1);
    }

    [Fact]
    public void Nobody_there_is_told_once()
    {
        var port = Port;
        listener.Stop();
        client.Connect("127.0.0.1", port);
        Pump(() => states.Count == 1);
        Assert.False(client.Execute());
        Assert.Equal([eClientState.eClient_STATE_CONNECT_FAIL], states);
    }

    [Fact]
    public void A_manager_turns_frames_into_packets_and_packets_into_frames()
    {
        Manager.InitGameNetworkManager(new Protocol());
        Manager.LOGIN_PORT = Port;
        Manager.ConnectLoginServer();
        using var server = listener.AcceptSocket();
        Until(() => Manager.flag == 1);

        var packet = Manager.GetClientPacket<AbstractClientBytePacket>(70_000)!;
        packet.message = [1];
        Manager.Send(packet);
        var frame = new byte[7];
        using var stream = new NetworkStream(server);
        stream.ReadExactly(frame);
        Assert.Equal("01000000701101", Convert.ToHexString(frame));
        Assert.Null(Manager.GetClientPacket<AbstractClientBytePacket>(70_000)!.message);

        var heard = new List<string>();
        Manager.AddOpPacketAction(-2, news => heard.Add(((Greeting)news).Text));
        // Unknown, unreadable, then a greeting.
        server.Send(Convert.FromHexString("000000000900" + "01000000FEFF05" + "04000000FEFF02006869"));
        // Opcode 9 has no packet type, and the single byte 05 is too short for a string's length;
        // both frames are passed over and the stream goes on.
        Until(() => heard.Count == 1);
        Assert.Equal("hi", heard[0]);
        Manager.RecoverManager();
        Assert.Equal(0, stream.Read(frame));
    }

    [Fact]
    public void A_lost_connection_is_looked_for_three_times()
    {
        var (failures, found) = (0, 0);
        var owner = new Owner { IsActivity = true };
        NotifyManager.Instance.RegistNotify<GameByteNetworkManager>(CoreEventEnum.E.BYTE_NET_CONNNECT_FAID, _ => failures++, owner);
        NotifyManager.Instance.RegistNotify(CoreEventEnum.E.BYTE_NET_CONNNECT_SUCCESS, () => found++, owner);
        Manager.InitGameNetworkManager(new Protocol());
        Manager.LOGIN_PORT = Port;
        Manager.ConnectLoginServer();
        var server = listener.AcceptSocket();
        Until(() => found == 1);
        server.Dispose();
        // The system completes the connection before AcceptSocket is called, so the manager can
        // report success first. No game time has passed up to here.
        Until(() => found == 2);
        server = listener.AcceptSocket();
        NotifyManager.Instance.Notify(CoreEventEnum.E.BYTE_NET_PLAYER_KICK_OUT_CALLBACK);
        Assert.False(Manager.isReConnect);
        listener.Stop();
        server.Dispose();
        Until(() => Manager.isReConnect && !Manager.IsConnectedOrConnecting);
        // Starts at 2 because one try has already failed without any game time passing. Three more
        // follow, one for each 3.01 seconds, and the failure is reported once, after the last.
        for (var attempt = 2; attempt <= 4; attempt++)
        {
            Assert.Equal(0, failures);
            Pass(3.01);
            Until(() => !Manager.IsConnecting);
        }
        Assert.Equal((1, false), (failures, Manager.isReConnect));
        Pass(3.01);
        Assert.Equal(1, failures);
    }

    [Fact]
    public void Whoever_was_thrown_out_hears_nothing_of_the_last_search()
    {
        var failures = 0;
        var owner = new Owner { IsActivity = true };
        NotifyManager.Instance.RegistNotify<GameByteNetworkManager>(CoreEventEnum.E.BYTE_NET_CONNNECT_FAID, _ => failures++, owner);
        Manager.InitGameNetworkManager(new Protocol());
        Manager.LOGIN_PORT = Port;
        Manager.ConnectLoginServer();
        using (listener.AcceptSocket())
            Until(() => Manager.IsConnected);
        listener.Stop();
        Until(() => Manager.isReConnect);
        // Comes while the search is under way, so its result goes unreported; a later
        // ConnectLoginServer reports its failure again.
        NotifyManager.Instance.Notify(CoreEventEnum.E.BYTE_NET_PLAYER_KICK_OUT_CALLBACK);
        Until(() => !Manager.IsConnecting);
        Assert.Equal(0, failures);
        Manager.ConnectLoginServer();
        Until(() => failures == 1);
    }

    private void Read(GamePacket packet) => packets.Add($"{packet.opCode} {Encoding.UTF8.GetString(packet.buf!.readBuff())}");

    private void Pump(Func<bool> isSo) => Until(() =>
    {
        client.Execute();
        return isSo();
    });

    /// <summary>
    /// Connect returns before the state event has been delivered, so Pump waits for it. NoDelay
    /// sends small pieces at once instead of gathering them.
    /// </summary>
    private Socket Accept()
    {
        Assert.True(client.Connect("127.0.0.1", Port));
        var server = listener.AcceptSocket();
        server.NoDelay = true;
        Pump(() => states.Contains(eClientState.eClient_STATE_CONNECTED));
        return server;
    }
}
