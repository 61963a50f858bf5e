using CManager;
using CTools;

namespace Vexa.Game.Online;

/// <summary>The connection whose packets to the server are codes alone. It keeps telling that it has failed.</summary>
public sealed class GameNetworkManager : SocketManager<GameNetworkManager, AbstractClientPacket>
{
    private const float WatchSeconds = 3;

    private TimerManager.TimerStateInfo? m_HeartTimer;

    /// <summary>Set with every connection; whoever pings the server may clear it.</summary>
    public bool SendPingFlag { get; set; }

    protected override CoreEventEnum.E ConnectedNews => CoreEventEnum.E.CONNNECT_SUCCESS;
    protected override CoreEventEnum.E FailedNews => CoreEventEnum.E.CONNNECT_FAID;
    protected override CoreEventEnum.E KickedOutNews => CoreEventEnum.E.PLAYER_KICK_OUT_CALLBACK;

    public override void InitManager()
    {
        if (IsActivity)
            return;
        base.InitManager();
        TimerManager.Instance.AddAction(this, Watch, WatchSeconds, ref m_HeartTimer, isLoop: true, "心跳"); // not shown
    }

    public override void RecoverManager()
    {
        m_HeartTimer?.Stop(ref m_HeartTimer);
        SendPingFlag = false;
        base.RecoverManager();
    }

    protected override void RegisterPackets(CGGCPacketBase packets)
    {
        packets.InitClient();
        packets.InitServer();
    }

    protected override void OnConnected()
    {
        base.OnConnected();
        SendPingFlag = true;
    }

    private void Watch()
    {
        if (State is eClientState.eClient_STATE_CONNECT_FAIL or eClientState.eClient_STATE_ABORT)
            TellFailure();
    }
}
