/*
 * Connects to a server on this machine when the component starts, logs each arriving text as a
 * warning, and sends login, logout or typed texts through the shared WebSocketManager.
 */
using CManager;
using Newtonsoft.Json.Linq;
using Vexa.Engine.UI;

namespace Vexa.Game.Online;

/// <summary>Buttons with which a developer tries a server on his own machine. The game never shows them.</summary>
public sealed class WebSocketSample : Component
{
    private const string Address = "ws://127.0.0.1:";

    [Setting] public string port { get; set; } = "8888";

    /// <summary>Whatever is typed here goes out as it is.</summary>
    [Setting] public InputField? msg { get; set; }

    private static WebSocketManager Server => WebSocketManager.Instance;

    public void Login() => Send(NetSturct.CMD.CGLogin);

    public void LoginOut() => Send(NetSturct.CMD.CGLoginOut);

    public void Disconnect()
    {
        EngineLog.Log("向服务器请求断开连接......");
        Server.CloseClientWebSocket();
    }

    protected override void OnStarted()
    {
        Server.Connect(Address + port);
        // Connect has waited for the outcome by now; if it failed, the socket is not open and
        // later sends do nothing.
        Server.onServerMsgReceiveEvent += Show;
        if (msg.Exists())
            msg.Finished.Add(Server.Send);
    }

    protected override void OnDestroyed()
    {
        // The manager is shared and Show is static, so a handler left behind would log each text
        // twice after another start.
        Server.onServerMsgReceiveEvent -= Show;
        Server.CloseClientWebSocket();
    }

    private static void Send(NetSturct.CMD cmd)
    {
        var text = JsonHelper.Instance.Serialize(new NetSturct.CommonMsg { cmd = cmd, data = new JObject { ["playerUid"] = 1 } });
        Show(text);
        Server.Send(text);
    }

    private static void Show(string text) => EngineLog.Warning(text);
}
