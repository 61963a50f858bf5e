/*
 * Checks the web code against a FileServer: queued requests, posts through LoaderUtilities, and
 * downloads that carry on after a break. Callbacks write to calls, and the tests compare that list
 * with the expected texts in order. Results arrive as frames are stepped, so Tick, Until or Steps
 * must run before a callback can be expected. server.Fault takes over an answer by returning true;
 * on false the server answers from Files.
 */
using CManager;
using Vexa.Tests;

namespace Vexa.Framework.Tests;

public sealed class WebTests : GameFixture
{
    private readonly FileServer server = new();
    private readonly byte[] content = [.. Enumerable.Range(0, 1000).Select(static number => (byte)number)];
    private readonly List<string> calls = [];

    public WebTests() => KovGameManager.Instance.InitManager();

    public override void Dispose()
    {
        server.Dispose();
        base.Dispose();
    }

    [Fact]
    public void Requests_run_side_by_side_and_end_one_a_frame_the_newest_first()
    {
        server.Files["a"] = server.Files["b"] = server.Files["c"] = "yes"u8.ToArray();
        var web = HttpRequestManager.Instance;
        Assert.Null(web.GetRequest("", Note));
        var first = web.GetRequest(server.Address + "a", Note, param: ["a"])!;
        // Stopped before the first Tick, so b has no entry in the expected list although its file
        // exists.
        web.GetRequest(server.Address + "b", Note, param: ["b"])!.needStop = true;
        var second = web.GetRequest(server.Address + "missing", Note, param: ["missing"])!;
        var third = web.PostRequest(server.Address + "c", Note, "text", "application/json", param: ["c"])!;
        web.GetRequest("http://example.com/unsafe", Note, param: ["unsafe"]);
        Tick();
        Until(() => first.webRequest!.IsOver && second.webRequest!.IsOver && third.webRequest!.IsOver);
        // Callbacks come in reverse order of asking, one for each Tick: after two ticks the list
        // holds unsafe and c. A failed request still reports, with an empty text.
        string[] expected = ["unsafe ", "c yes", "missing ", "a yes"];
        for (var done = 1; done <= expected.Length; done++)
        {
            Tick();
            Assert.Equal(expected[..done], calls);
        }
    }

    [Fact]
    public void A_text_can_be_sent_with_a_call_for_either_end()
    {
        server.Files["a"] = "yes"u8.ToArray();
        // Three posts leave two entries: this one is followed at once by another and has none,
        // while the later two are each waited for.
        LoaderUtilities.PostWebRequest(server.Address + "gone", "{}", Hear, Hear);
        LoaderUtilities.PostWebRequest(server.Address + "a", "{}", Hear, Hear);
        Until(() => calls.Count == 1);
        LoaderUtilities.PostWebRequest(server.Address + "missing", "{}", Hear, Hear);
        Until(() => calls.Count == 2);
        Assert.Equal(["True yes", "False "], calls);
        Assert.Equal("yes", LoaderUtilities.HttpGet(server.Address + "a", "b=1"));
        Assert.Throws<FrameworkException>(() => LoaderUtilities.HttpPost(server.Address + "missing", ""));

        void Hear(bool isSuccess, string text) => calls.Add($"{isSuccess} {text}");
    }

    [Fact]
    public void A_request_that_takes_too_long_is_handed_over_as_it_is()
    {
        // Returning true without closing the response keeps the request open, so the limit of 2
        // seconds must end it; IsOver is still false in the callback.
        server.Fault = _ => true;
        HttpRequestManager.Instance.GetRequest(server.Address, (request, _) => calls.Add($"{request.IsOver}"), timeOut: 2);
        Tick();
        Frame(2.1);
        Tick();
        Assert.Equal(["False"], calls);
        Assert.StartsWith("url is time out.", Assert.Single(Complaints));
    }

    [Theory]
    [InlineData(0, true, "bytes=0-1000")]
    [InlineData(400, true, "bytes=400-1000")]
    [InlineData(400, false, "bytes=400-1000")]
    [InlineData(1500, true, "bytes=0-1000")]
    [InlineData(1000, true, null)]
    public void A_download_goes_on_where_it_ended_if_the_server_can(int here, bool hasRanges, string? range)
    {
        server.Files["file"] = content;
        var refusals = 1;
        // refusals counts down only on a GET, because other methods return before it is read. The
        // first GET gets 503 and a page. The second finds refusals at 0: with ranges the server
        // answers it, without them the whole content comes with status 200 although a range was
        // asked for.
        server.Fault = context =>
        {
            // First a page that says sorry, which is no part of the file.
            if (context.Request.HttpMethod != "GET" || refusals-- <= 0 && hasRanges)
                return false;
            context.Response.StatusCode = refusals == 0 ? 503 : 200;
            context.Response.Close(refusals == 0 ? "sorry"u8.ToArray() : content, willBlock: true);
            return true;
        };
        var path = DataFolder + "/downloads/file";
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        // At 400 the file is a true beginning; at 1500 it is longer than the content, so its zeros
        // must go and the range starts at 0.
        File.WriteAllBytes(path, here > content.Length ? new byte[here] : content[..here]);
        var download = new HttpContinuedDownLoad();
        FrameUtility.StartCoroutine(download.Start(server.Address + "file", path, calls.Add));
        Until(() => download.totalLength == content.Length);
        Steps(5);
        Assert.False(download.isDone);
        // The length is known by now, but the download waits for this static switch, even when all
        // 1000 bytes are there.
        HttpContinuedDownLoad.canDownLoad = true;
        Until(() => download.isDone);
        Assert.Equal([path], calls);
        Assert.Equal(content, File.ReadAllBytes(path));
        Assert.Equal(range, server.Asked.FirstOrDefault(static question => question.StartsWith("GET", StringComparison.Ordinal))?["GET file ".Length..]);
    }

    [Fact]
    public void A_download_begins_anew_when_the_server_has_another_file_by_now()
    {
        var day = 1;
        server.Files["file"] = new byte[content.Length];
        server.Fault = context =>
        {
            context.Response.Headers["Last-Modified"] = new DateTime(2001, 1, day).ToString("R");
            if (context.Request.HttpMethod != "GET" || day > 1)
                return false;
            context.Response.ContentLength64 = content.Length;
            context.Response.OutputStream.Write(new byte[400]);
            return true;
        };
        HttpContinuedDownLoad.canDownLoad = true;
        var (download, path) = (new HttpContinuedDownLoad(), DataFolder + "/file");
        FrameUtility.StartCoroutine(download.Start(server.Address + "file", path));
        Until(() => download.fileLength == 400);
        download.Stop();
        Steps(2);
        (day, server.Files["file"]) = (2, content);
        // Both files have 1000 bytes, so Last-Modified is what tells them apart. Going on from
        // byte 400 would leave zeros at the front.
        FrameUtility.StartCoroutine(download.Start(server.Address + "file", path));
        Until(() => download.isDone);
        Assert.Equal(content, File.ReadAllBytes(path));
    }

    private void Note(WebQuery request, List<object>? param) => calls.Add($"{param![0]} {request.Text}");

    private void Tick()
    {
        Steps(1);
        KovGameManager.Instance.LateUpdate();
    }
}
