using Newtonsoft.Json.Linq;
using Vexa.Engine;
using Vexa.Framework;

namespace Vexa.Game.Online;

/// <summary>The game's notion of "now": asked of the back end once, then counted on by this machine's running time.</summary>
public sealed partial class ServerTimeMgr : VexaSingleton<ServerTimeMgr>
{
    private readonly AnswerWatch watch = new();
    private long ServerTimeStamp;
    private double InitRealTime;
    private bool useLocal;
    private bool timeReady;
    private bool isAsking;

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

    public void Request()
    {
        watch.Start();
        if (isAsking)
            return;
        isAsking = true;
        HttpManager.SendCommand("ServerTime", new JObject { ["token"] = "" }, OnAnswer, () => isAsking = false);
        EngineLog.Log("开始请求服务器时间");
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
        watch.Stop();
    }
}
