/*
 * Gives the shared connection logic its three event codes and the byte form of the protocol's
 * packets; the base class connects, searches and dispatches, and calls RegisterPackets while
 * starting only if it holds a packet set.
 */
using CTools;

namespace Vexa.Game.Online;

/// <summary>The connection whose packets to the server have bodies.</summary>
public sealed class GameByteNetworkManager : SocketManager<GameByteNetworkManager, AbstractClientBytePacket>
{
    protected override CoreEventEnum.E ConnectedNews => CoreEventEnum.E.BYTE_NET_CONNNECT_SUCCESS;
    protected override CoreEventEnum.E FailedNews => CoreEventEnum.E.BYTE_NET_CONNNECT_FAID;
    protected override CoreEventEnum.E KickedOutNews => CoreEventEnum.E.BYTE_NET_PLAYER_KICK_OUT_CALLBACK;

    protected override void RegisterPackets(CGGCPacketBase packets)
    {
        packets.InitByteClient();
        packets.InitByteServer();
    }
}
