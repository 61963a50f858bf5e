using System.Collections;
using Newtonsoft.Json.Linq;

namespace Vexa.Game.Online;

/// <summary>The game's notion of "now": asked of the back end once, then counted on by this machine's running time.</summary>
public sealed partial class ServerTimeMgr : VexaSingleton<ServerTimeMgr>
{
    private const double LongestStep = 2;

    /// <summary>An advert that never tells of its end stops the clock no longer than this.</summary>
    private const double LongestStop = 90;

    private readonly AnswerWatch watch = new();
    private long ServerTimeStamp;
    private double InitRealTime;
    private double stopped = double.NegativeInfinity;
    private bool useLocal;
    private bool timeReady;
    private bool isAsking;

    private double RunningTime => Running.Now - stopped < LongestStop ? stopped : Running.Now;

    private static Clock Running => GameRun.Scene.Clocks.Real;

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

    /// <summary>While an advert is on the screen nothing runs out, and no day ends: whoever watches it gets what he has tapped.</summary>
    public void Stop() => stopped = Running.Now;

    public void GoOn() => stopped = double.NegativeInfinity;

    public void Request()
    {
        watch.Start();
        if (!isAsking)
            Ask();
    }

    private void Ask()
    {
        isAsking = true;
        HttpManager.SendCommand("ServerTime", new JObject { ["token"] = "" }, OnAnswer, OnUnreadable);
        EngineLog.Log("开始请求服务器时间");
    }

    /// <summary>Somebody else may have answered, such as the sign-in page of a public network.</summary>
    private void OnUnreadable() => LoaderUtilities.DelayFun(Ask, 1);

    private void OnAnswer(JObject answer)
    {
        if (answer["Data"] is not { } data)
        {
            EngineLog.Error("无法连接的游戏服务器解析错误!");
            OnUnreadable();
            return;
        }
        isAsking = false;
        watch.Stop();
        var seconds = (long)data;
        EngineLog.Log($"同步的服务器时间{seconds}");
        InitRealTime = Running.Now;
        ServerTimeStamp = seconds;
        if (timeReady)
            return;
        timeReady = true;
        FrameUtility.StartCoroutine(NoticeSleep());
    }

    /// <summary>A machine that sleeps does not count the time, and a clock may be put back: afterwards the back end has to tell it again.</summary>
    private IEnumerator NoticeSleep()
    {
        while (true)
        {
            var before = DateTime.UtcNow;
            yield return null;
            var passed = (DateTime.UtcNow - before).TotalSeconds;
            if ((passed > Running.Delta + LongestStep || passed < -LongestStep) && !isAsking)
                Ask();
        }
    }
}
