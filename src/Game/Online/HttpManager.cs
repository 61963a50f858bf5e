using Common;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Vexa.Game.Online;

/// <summary>The one channel to the back end: sealed commands to the default host.</summary>
public static class HttpManager
{
    /// <summary>The route that takes commands.</summary>
    public const string Router = "PostRequest";

    private static readonly Dictionary<string, HttpRequest> dicHttp = [];
    private static readonly Dictionary<HostType, string> HostTypeUrlDic = [];
    private static HttpRequest? dafault;

    /// <summary>A host has been chosen; previews and tests have none.</summary>
    public static bool IsReady => dafault is not null;

    /// <summary>Names the back end, such as "https://play.example:443". Only this machine may be reached without encryption.</summary>
    public static void SetServerAddress(string address)
    {
        if (!WebQuery.IsSafe(address))
            throw new FormatException($"The back end's address must begin with https://, but it is '{address}'.");
        foreach (var type in Enum.GetValues<HostType>())
            HostTypeUrlDic[type] = address.TrimEnd('/') + Envelope.HandlerPath;
    }

    public static void SetDafaultHostType(HostType type) => SetDafault(HostTypeUrlDic.TryGetValue(type, out var host)
        ? host
        : throw new InvalidOperationException("Name the back end's address before the game starts."));

    public static void SetDafault(string host) => dafault = SetHttp(host);

    /// <summary>The request object of a host, made at first use.</summary>
    public static HttpRequest SetHttp(string host)
    {
        if (!dicHttp.TryGetValue(host, out var request))
            dicHttp.Add(host, request = new HttpRequest(host));
        return request;
    }

    /// <summary>Seals a command and its arguments and sends them.</summary>
    public static void SendCommand(string command, JObject arguments, Action<JObject>? success, Action? error = null)
    {
        var body = new JObject { ["cmd"] = command, ["data"] = CommonFun.Encrypt(arguments.ToString(Formatting.None)) };
        Send(Router, body.ToString(Formatting.None), success, error);
    }

    public static void Send(string router, string body, Action<JObject>? success, Action? error = null) =>
        (dafault ?? throw new InvalidOperationException("No host has been chosen yet.")).Request(router, body, success, error);

    /// <summary>Sends a plain record, unsealed.</summary>
    public static void Send<T>(string router, T record, Action<JObject>? success, Action? error = null) where T : class =>
        Send(router, JsonHelper.Instance.Serialize(record), success, error);
}
