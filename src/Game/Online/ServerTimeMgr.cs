using Newtonsoft.Json.Linq;
using Vexa.Engine;
using Vexa.Framework;

namespace Vexa.Game.Online;

/// <summary>The game's notion of "now": asked of the back end once, then counted on by this machine's running time.</summary>
public sealed partial class ServerTimeMgr : VexaSingleton<ServerTimeMgr>
{
    private const int serverTimeOut = 10;

    private long ServerTimeStamp;
    private double InitRealTime;
    private bool useLocal;
    private bool timeReady;
    private bool isAsking;
    private bool isBoxOpen;

    /// <summary>Whether the time is known.</summary>
    public bool IsWorking() => timeReady;

    /// <summary>Asks the back end for the time, or takes this machine's clock.</summary>
    public void Start(bool useLocalTime)
    {
        useLocal = useLocalTime;
        if (useLocalTime)
            timeReady = true;
        else
            Request();
    }

    /// <summary>Asks for the time; while nobody answers, the player is told every ten seconds and may quit.</summary>
    public void Request()
    {
        FrameUtility.StartCoroutine(WatchTime());
        if (isAsking)
            return;
        isAsking = true;
        HttpManager.SendCommand("ServerTime", new JObject { ["token"] = "" }, OnAnswer, () => isAsking = false);
        EngineLog.Log("开始请求服务器时间");
    }

    private System.Collections.IEnumerator WatchTime()
    {
        yield return Wait.Seconds(serverTimeOut);
        OnTimeOut();
    }

    private void OnTimeOut()
    {
        if (timeReady)
            return;
        isBoxOpen = true;
        LoaderUtilities.ShowMessageBox(LoadText.Instance.Label_Net_Error, MessageShowType.TwoButton, LoadStyle.StyleEnum.Style_Retry, Request, GameRun.Host.Quit);
    }

    private void OnAnswer(JObject answer)
    {
        isAsking = false;
        if (answer["Data"] is not { } data)
        {
            EngineLog.Error("无法连接的游戏服务器解析错误!");
            return;
        }
        var seconds = (long)data;
        EngineLog.Log($"同步的服务器时间{seconds}");
        if (timeReady)
            return;
        InitRealTime = GameRun.Scene.Clocks.Real.Now;
        timeReady = true;
        ServerTimeStamp = seconds;
        if (isBoxOpen)
            UILoadMgr.Hide(UIDefine.UILoadTip);
    }
}
