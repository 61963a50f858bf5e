using Vexa.Engine;
using Vexa.Framework;

namespace CManager;

/// <summary>Lets web requests run side by side and hands over one that is done each frame, the newest first.</summary>
public sealed class HttpRequestManager : Singleton<HttpRequestManager>
{
    private readonly List<HttpRequestInfo> allRequestList = [];
    private TimerManager.TimerStateInfo? timerState;

    /// <summary>Hears of a request that is done, has failed or took too long.</summary>
    public delegate void WebRequestDel(WebQuery webRequest, List<object>? param);

    /// <summary>Without a time limit in seconds of the game it waits for ever.</summary>
    public HttpRequestInfo? GetRequest(string path, WebRequestDel? callBack, float timeOut = -1, List<object>? param = null) =>
        Add(path, callBack, timeOut, param, () => WebQuery.Get(path));

    public HttpRequestInfo? PostRequest(string path, WebRequestDel? callBack, string postDt, string? postContentType = null,
        float timeOut = -1, List<object>? param = null) =>
        Add(path, callBack, timeOut, param, () => WebQuery.Post(path, postDt, postContentType));

    /// <summary>Starts to look after requests.</summary>
    public void InitWebRequest()
    {
        if (timerState is null)
            TimerManager.Instance.AddAction(this, WebRequestProcess, 0.01f, ref timerState, isLoop: true, nameof(HttpRequestManager));
    }

    /// <summary>Forgets all requests.</summary>
    public void ReSetWebRequest()
    {
        foreach (var request in allRequestList)
            request.webRequest?.Dispose();
        allRequestList.Clear();
    }

    private HttpRequestInfo? Add(string path, WebRequestDel? callBack, float timeOut, List<object>? param, Func<WebQuery> begin)
    {
        if (callBack is null || path.Length == 0)
            return null;
        InitWebRequest();
        var info = new HttpRequestInfo(path, callBack, timeOut, param, begin);
        allRequestList.Add(info);
        return info;
    }

    private void WebRequestProcess()
    {
        for (var i = allRequestList.Count - 1; i >= 0; i--)
        {
            var info = allRequestList[i];
            if (info.needStop)
            {
                allRequestList.RemoveAt(i);
                info.webRequest?.Dispose();
            }
            else if (info.webRequest is not { } request)
            {
                info.Begin();
            }
            else if (request.IsOver || info.IsLate)
            {
                allRequestList.RemoveAt(i);
                info.Finish(request);
                return;
            }
        }
    }

    /// <summary>A request and who waits for it.</summary>
    public sealed class HttpRequestInfo(string path, WebRequestDel callBack, float timeOut, List<object>? param, Func<WebQuery> begin)
    {
        private double startTime;

        /// <summary>Set by whoever does not want to know any more.</summary>
        public bool needStop { get; set; }

        public WebQuery? webRequest { get; private set; }

        internal bool IsLate => timeOut > 0 && GameRun.Scene.Clocks.Engine.Now - startTime > timeOut;

        internal void Begin()
        {
            startTime = GameRun.Scene.Clocks.Engine.Now;
            webRequest = begin();
        }

        internal void Finish(WebQuery request)
        {
            if (!request.IsOver)
                EngineLog.Error("url is time out. url is:" + path);
            Action tell = () => callBack(request, param);
            tell.Raise();
            request.Dispose();
        }
    }
}
