using System.Collections;
using System.Net;
using System.Text;
using Common;
using Newtonsoft.Json.Linq;

namespace Vexa.Game.Online;

/// <summary>Sends requests to one host and opens the answers. What does not get through is sent again every second.</summary>
public sealed class HttpRequest(string host)
{
    private const double RetrySeconds = 1;
    private static readonly TimeSpan LongestAnswer = TimeSpan.FromSeconds(100);

    private readonly string _host = host;

    /// <summary>Starts an exchange; the callbacks come in a later step. The error callback tells of an answer that cannot be read.</summary>
    public void Request(string router, string body, Action<JObject>? success, Action? error = null) =>
        FrameUtility.StartCoroutine(InternalRequest(router, body, success, error));

    private IEnumerator InternalRequest(string router, string body, Action<JObject>? success, Action? error)
    {
        while (true)
        {
            EngineLog.Log($"http--->host: {_host}--->router: {router}");
            var answer = GameRun.Scene.Answers.Await(Post(_host + router, body));
            yield return answer;
            if (answer.Value is { Code: HttpStatusCode.OK } open)
            {
                Hand(open.Text, success, error);
                yield break;
            }
            // The back end refuses nothing but envelopes that it cannot open.
            if (answer.Value is { Code: HttpStatusCode.BadRequest } && !UILoadMgr.GetActiveUI(UIDefine.UILoadTip).Exists())
                LoaderUtilities.ShowMessageBox(LoadText.Instance.Label_Key_Refused, MessageShowType.OneButton, LoadStyle.StyleEnum.Style_QuitApp, GameRun.Host.Quit);
            EngineLog.Log("http error! retry it");
            yield return Wait.Seconds(RetrySeconds);
        }
    }

    /// <summary>What came back, or nothing when the request did not get through.</summary>
    private static async Task<Answer?> Post(string address, string body)
    {
        try
        {
            using var content = new StringContent(body, Encoding.UTF8, "application/json");
            using var limit = new CancellationTokenSource(LongestAnswer);
            using var response = await WebQuery.ClientFor(address).PostAsync(address, content, limit.Token).ConfigureAwait(false);
            return new Answer(response.StatusCode, await response.Content.ReadAsStringAsync().ConfigureAwait(false));
        }
        catch (Exception failure) when (failure is HttpRequestException or TaskCanceledException or IOException)
        {
            return null;
        }
    }

    private static void Hand(string text, Action<JObject>? success, Action? error)
    {
        try
        {
            var sealedText = (string?)Utility.Json.ToTree(text)["d"] ?? throw new FormatException("The answer has no member d.");
            var plain = CommonFun.Decrypt(sealedText) ?? throw new FormatException("The answer's envelope is damaged.");
            success?.Invoke(Utility.Json.ToTree(plain));
        }
        catch
        {
            error?.Invoke();
            throw;
        }
    }

    private sealed record Answer(HttpStatusCode Code, string Text);
}
