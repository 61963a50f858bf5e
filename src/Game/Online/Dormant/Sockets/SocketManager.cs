using CManager;
using CTools;

namespace Vexa.Game.Online;

/// <summary>Keeps one connection to the login server or the game server, and looks for the login server when it is lost.</summary>
public abstract partial class SocketManager<TManager, TPacket> : Singleton<TManager>
    where TManager : SocketManager<TManager, TPacket>, new()
    where TPacket : AbstractClientPacket
{
    private const int mTotalReConnectCount = 3;
    private const int mReConnectTime = 3;

    private ClientSocket? m_Client;
    private TimerManager.TimerStateInfo? m_Timer;
    private TimerManager.TimerStateInfo? m_ReConnectTimerInfo;
    private int mReConnectCount;

    /// <summary>The connection that is being made belongs to a search: when it fails, only the end of the search is news.</summary>
    private bool isAttempt;

    public string GAME_HOST { get; set; } = "127.0.0.1";
    public int GAME_PORT { get; set; } = 8001;
    public string LOGIN_HOST { get; set; } = "127.0.0.1";
    public int LOGIN_PORT { get; set; } = 5001;

    public string Ip { get; private set; } = "";
    public int Port { get; private set; }

    /// <summary>A lost connection was, or is, being looked for.</summary>
    public bool isReConnect { get; private set; }

    /// <summary>For callers to note that they are at it.</summary>
    public bool isReconneting { get; set; }

    public bool IsConnectingLoginServer { get; private set; }

    public bool IsConnected => State == eClientState.eClient_STATE_CONNECTED;
    public bool IsConnecting => State == eClientState.eClient_STATE_CONNECTING;
    public bool IsConnectedOrConnecting => IsConnected || IsConnecting;

    /// <summary>1 while connected to the login server, 2 to the game server, else 0.</summary>
    public int flag =>
        !IsConnected ? 0 : (Ip, Port) == (LOGIN_HOST, LOGIN_PORT) ? 1 : (Ip, Port) == (GAME_HOST, GAME_PORT) ? 2 : 0;

    protected abstract CoreEventEnum.E ConnectedNews { get; }
    protected abstract CoreEventEnum.E FailedNews { get; }
    protected abstract CoreEventEnum.E KickedOutNews { get; }

    protected eClientState State => IsActivity && m_Client is { } client ? client.GetState() : eClientState.eCLIENT_STATE_NONE;

    /// <summary>Starts the manager with the packets it is to know.</summary>
    public void InitGameNetworkManager(CGGCPacketBase packets)
    {
        if (IsActivity)
            return;
        packet = packets;
        InitManager();
    }

    public override void InitManager()
    {
        if (IsActivity)
            return;
        base.InitManager();
        m_Client = new ClientSocket { OnReadEvt = OnPacketRead };
        m_Client.AddStateEvent(OnSocketState);
        AutoResetHandler.AddAction(CloseConnect);
        TimerManager.Instance.AddAction(this, () => m_Client.Execute(), 0, ref m_Timer, isLoop: true, "GameNetworkManager网络协议包处理"); // not shown
        if (packet is not null)
            RegisterPackets(packet);
        RegistEvent();
    }

    public override void RecoverManager()
    {
        packet?.ResetData();
        packet = null;
        m_Timer?.Stop(ref m_Timer);
        ReConnectReset();
        CloseConnect();
        base.RecoverManager();
        RemoveEvent();
    }

    public override void RegistEvent() => NotifyManager.Instance.RegistNotify(KickedOutNews, ReConnectReset, this);
    public override void RemoveEvent() => NotifyManager.Instance.RemoveNotify(KickedOutNews, ReConnectReset);

    public void ConnectLoginServer()
    {
        if (!IsActivity)
            return;
        IsConnectingLoginServer = true;
        ConnectAnew(LOGIN_HOST, LOGIN_PORT);
    }

    /// <summary>The game server stands where the login server stands.</summary>
    public void ConnectGameServer()
    {
        if (!IsActivity)
            return;
        GAME_HOST = LOGIN_HOST;
        IsConnectingLoginServer = false;
        ConnectAnew(GAME_HOST, GAME_PORT);
    }

    public bool ConnectLastServer() => ConnectServer(Ip, Port);

    /// <summary>Connects unless that very connection stands or is being made; false when the address is none.</summary>
    public bool ConnectServer(string ip, int port)
    {
        if (!IsActivity || m_Client is not { } client || ip.Length == 0 || port < 1)
            return false;
        isAttempt = mReConnectCount > 0;
        if ((ip, port) == (Ip, Port) && IsConnectedOrConnecting)
            return true;
        if (!client.Connect(ip, port))
            return false;
        (Ip, Port) = (ip, port);
        return true;
    }

    public void Disconnect() => CloseConnect();

    public void CloseConnect()
    {
        if (IsActivity)
            m_Client?.DisConnect();
    }

    /// <summary>Registers the protocol's packets of this manager's form.</summary>
    protected abstract void RegisterPackets(CGGCPacketBase packets);

    protected virtual void OnConnected() => NotifyManager.Instance.Notify(ConnectedNews);

    protected void TellFailure() => NotifyManager.Instance.Notify(FailedNews, (TManager)this);

    private void ConnectAnew(string ip, int port)
    {
        if ((ip, port) == (Ip, Port) && IsConnected)
            Disconnect();
        ConnectServer(ip, port);
    }

    private void OnSocketState(eClientState state)
    {
        EngineLog.Log(state.ToString());
        switch (state)
        {
            case eClientState.eClient_STATE_CONNECTED:
                OutLogManager.Instance.Log($"连接服务器成功,ip{Ip} port:{Port}");
                StopReConnectTimer();
                OnConnected();
                break;
            case eClientState.eClient_STATE_CONNECT_FAIL when !isAttempt:
                OutLogManager.Instance.Log("连接服务器失败");
                TellFailure();
                break;
            case eClientState.eClient_STATE_ABORT:
                StopReConnectTimer();
                isReConnect = true;
                ReConnect();
                TimerManager.Instance.AddAction(this, ReConnect, mReConnectTime, ref m_ReConnectTimerInfo, isLoop: true);
                break;
        }
    }

    private void ReConnect()
    {
        if (IsConnecting)
        {
            OutLogManager.Instance.Log("重连正在连接中");
        }
        else if (IsConnected)
        {
            OutLogManager.Instance.Log("已经完成重新连接");
            ReConnectReset();
        }
        else if (++mReConnectCount <= mTotalReConnectCount)
        {
            OutLogManager.Instance.Log($"尝试第{mReConnectCount}次重连");
            ConnectServer(LOGIN_HOST, LOGIN_PORT);
        }
        else
        {
            OutLogManager.Instance.Log("重连失败");
            ReConnectReset();
            TellFailure();
        }
    }

    /// <summary>Somebody who was thrown out does not come back by himself.</summary>
    private void ReConnectReset()
    {
        isReConnect = false;
        StopReConnectTimer();
    }

    private void StopReConnectTimer()
    {
        m_ReConnectTimerInfo?.Stop(ref m_ReConnectTimerInfo);
        mReConnectCount = 0;
    }
}
