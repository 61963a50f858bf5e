/*
 * Runs the update of the game's resources against a local file server and checks what reaches the
 * disk, the windows and the next run. The constructor packs an old build, makes a later one with
 * changed and new files, and puts the later one on the server together with a version answer. A
 * test then replaces the answer, a served file or the server's fault handler, and waits with Until
 * for a procedure or a question. A fault handler that returns true has dealt with the request
 * itself; false lets the server answer as usual.
 */
using System.Text;
using Vexa.Engine;
using Vexa.Engine.Text;
using Vexa.Engine.UI;
using Vexa.Forge;
using Vexa.Tests;

namespace Vexa.Framework.Tests;

/// <summary>Updates from a server that is friendly, broken or hostile. It serves a later build as it is.</summary>
public sealed class UpdateTests : GameFixture
{
    private const string Later = "files/1.2.0/7/";
    private const string News = Later + "AssetBundles/news";

    private readonly FileServer server = new();

    public UpdateTests()
    {
        CopyBaked("Loading", "SpriteAtlas/Loading", "SpriteAtlas/UI", "ArtRaw/Skeleton/Monster", "ArtRaw/Skeleton/Scene");
        Write("Entry/GameEnter.template", """<Node name="GameEnter"/>""");
        Write("Same/a.txt", "same");
        Write("Text/a.txt", "old");
        Pack();
        // The old build is already packed, so only the later one gets this text and the news.
        // Same/a.txt is equal in both and must not be downloaded.
        Write("Text/a.txt", "new");
        Write("News/a.txt", new string('n', 300_000));
        BundleForge.Write(ContentFolder, DataFolder + "/later");
        var root = DataFolder + "/later/VexaAOT";
        // The keys are request paths, so the backslashes of Windows paths are turned into slashes.
        foreach (var file in Directory.GetFiles(root, "*", SearchOption.AllDirectories))
            server.Files[Later + Path.GetRelativePath(root, file).Replace('\\', '/')] = File.ReadAllBytes(file);
        Answer("1.2.0", 7, UpdateStyle.Froce);
        LaunchScene.Open();
        ResourceComponent.Instance.ResourceMode = ResourceMode.Updatable;
        // The places are filled in when the version is asked for, and the result must match the
        // key that Answer writes, vexa/1.2.0.
        HotUpdateMgr.Instance.CheckVersionUrl = server.Address + "{1}/{2}";
        Steps(1);
    }

    private static string Phase => ProcedureComponent.Instance.CurrentProcedure!.GetType().Name;

    private static string Question =>
        UILoadMgr.GetActiveUI(UIDefine.UILoadTip) is { } box ? string.Join('|', box.Node.GetAll<Label>().Select(static label => label.Text)) : "";

    public override void Dispose()
    {
        server.Dispose();
        base.Dispose();
    }

    /// <summary>
    /// Resource number 1 is the installed one, so the game starts even if the answer names a newer
    /// game. With number 7 and a newer game the style decides: a forced update stops at the
    /// question, an optional one lets the player in. In no row does the installed number change.
    /// </summary>
    [Theory]
    [InlineData("1.2.0", 1, UpdateStyle.Froce, nameof(ProcedureStartGame), "")]
    [InlineData("1.3.0", 1, UpdateStyle.Froce, nameof(ProcedureStartGame), "")]
    [InlineData("1.3.0", 7, UpdateStyle.Froce, nameof(ProcedureCheckVersion), "The current version is too low")]
    [InlineData("1.3.0", 7, UpdateStyle.Optional, nameof(ProcedureStartGame), "")]
    public void The_answer_decides_the_way_on(string game, int resources, UpdateStyle style, string phase, string question)
    {
        Answer(game, resources, style);
        Until(() => Phase == phase && Question.Contains(question, StringComparison.Ordinal));
        Assert.Equal(1, GameConfig.Instance.ResId);
    }

    [Fact]
    public void Changed_files_come_through_broken_connections_and_the_game_begins_with_them()
    {
        var faults = 2;
        server.Fault = context =>
        {
            // The order of the two conditions matters, since only requests for the news may use up
            // a fault. Two of them get the full length announced but only 1000 bytes before the
            // connection breaks, and the third is answered whole.
            if (!IsNews(context) || faults-- <= 0)
                return false;
            context.Response.ContentLength64 = server.Files[News].Length;
            context.Response.OutputStream.Write(server.Files[News], 0, 1000);
            context.Response.Abort();
            return true;
        };
        // A click makes a sound.
        ResMgr.Instance.PreLoad("Text/a.txt");
        // The old text was loaded before the update, so reading the new one below shows that a
        // pack already in use is replaced.
        Until(static () => Phase == nameof(ProcedureStartGame));
        Assert.Equal("new", ResMgr.Instance.GetStringFromAsset("Text/a.txt"));
        Assert.Equal(300_000, ResMgr.Instance.GetStringFromAsset("News/a.txt")!.Length);
        Assert.DoesNotContain(server.Asked, static question => question.Contains("/same", StringComparison.Ordinal));
        Restart();
        Assert.Equal((7, "new"), (GameConfig.Instance.ResId, ResMgr.Instance.GetStringFromAsset("Text/a.txt")));
    }

    [Fact]
    public void A_file_with_another_checksum_replaces_nothing_and_the_player_hears_of_it()
    {
        var target = FileSystem.ResourceRoot + "/AssetBundles/news";
        Directory.CreateDirectory(Path.GetDirectoryName(target)!);
        File.WriteAllText(target, "from the last update");
        // One byte is dropped and one added, so the length stays right and only the checksum can
        // tell the difference.
        server.Files[News] = [.. server.Files[News].Skip(1), 0];
        Until(static () => Question.Contains("Update parameter error 12", StringComparison.Ordinal));
        Assert.Equal("from the last update", File.ReadAllText(target));
        Assert.False(File.Exists(target + SafeFile.Unfinished));
    }

    /// <summary>
    /// The first name climbs out of the folder step by step. The second is an absolute path, with
    /// which Path.Combine would drop the folder altogether.
    /// </summary>
    [Theory]
    [InlineData("../../../evil")]
    [InlineData("/tmp/evil")]
    public void A_list_that_reaches_out_of_its_folder_is_refused(string name)
    {
        var list = new Serialization<fileMd5>([new fileMd5 { fileName = name, md5 = "", fileSize = 1 }]);
        server.Files[Later + FileSystem.Md5List] = Encoding.UTF8.GetBytes(Utility.Json.ToJson(list));
        Until(() => Complaints.Contains("The list of resources names a file that cannot be."));
        Assert.Equal(nameof(ProcedureCheckVersion), Phase);
        Assert.DoesNotContain(server.Asked, static question => question.Contains("evil", StringComparison.Ordinal));
    }

    [Fact]
    public void A_stalled_download_asks_the_player_and_goes_on_if_he_likes()
    {
        var stalls = 1;
        // The first request for the news is claimed but gets no answer, so the download hangs; the
        // next one, after the player agrees, is served.
        server.Fault = context => IsNews(context) && stalls-- > 0;
        Until(() => server.Asked.Any(static question => question.Contains(News, StringComparison.Ordinal)));
        // Other files may have come in the first of these times.
        Frame(21);
        Frame(21);
        Until(static () => Question.Contains("The network is too slow", StringComparison.Ordinal));
        ((UILoadTip)UILoadMgr.GetActiveUI(UIDefine.UILoadTip)!).OnOk!();
        Until(static () => Phase == nameof(ProcedureStartGame));
    }

    [Fact]
    public void The_windows_tell_of_a_download_and_can_delete_it()
    {
        UILoadMgr.Show(UIDefine.UILoadUpdate);
        server.Fault = context =>
        {
            if (!IsNews(context))
                return false;
            context.Response.ContentLength64 = server.Files[News].Length;
            context.Response.OutputStream.Write(server.Files[News], 0, 200_000);
            return true;
        };
        // The news stop at 200,000 bytes with the connection open, so the download hangs halfway
        // while the windows are read. The other files bring the total above that number.
        Until(static () => LoadMgr.Instance.Downloader is { } download && download.CurrentLoadSize > 200_000);
        Steps(2);
        Assert.Matches(@"^Downloading the updates: \d+\w/s \d+k/\d+k$", Text(UIDefine.UILoading, "Description"));
        Assert.StartsWith("Downloading resource file", Text(UIDefine.UILoadUpdate, "Description"));
        Assert.Equal("Resource version number:1", Text(UIDefine.UILoadUpdate, "Resources"));
        UILoadMgr.GetActiveUI(UIDefine.UILoading)!.Node.FindDeep("Clear")!.Get<Button>()!.Click();
        Assert.False(LoadMgr.Instance.Downloader!.IsLoading);
        Assert.Contains("clean up local resources", Question);
        ((UILoadTip)UILoadMgr.GetActiveUI(UIDefine.UILoadTip)!).OnOk!();
        // The files go at once when the player agrees, while the game ends only in the next step.
        Assert.Empty(Directory.GetFileSystemEntries(FileSystem.ResourceRoot));
        Host.Step();
        Assert.True(Host.IsOver);
    }

    [Fact]
    public void The_files_of_a_folder_can_be_compared_with_their_list()
    {
        var folder = DataFolder + "/later/VexaAOT";
        Assert.True(FileunzipManager.VerifyMd5(folder));
        File.AppendAllText(folder + "/AssetBundles/news", "more");
        File.Delete(folder + "/AssetBundles/same");
        Assert.False(FileunzipManager.VerifyMd5(folder));
        var report = File.ReadAllText(folder + "/Md5VerifyText.txt");
        Assert.Contains("AssetBundles/same not exit", report);
        // Splitting gives one piece more than there are matches, so this counts a single failure
        // beside the missing file, which has a line of its own.
        Assert.Equal(1, report.Split("Unpack Failed").Length - 1);
    }

    private static string Text(string window, string label) => UILoadMgr.GetActiveUI(window)!.Node.FindDeep(label)!.Get<Label>()!.Text;

    /// <summary>
    /// Compares the whole path, which begins with a slash that the keys of the server lack.
    /// </summary>
    private static bool IsNews(System.Net.HttpListenerContext context) => context.Request.Url!.AbsolutePath == "/" + News;

    private void Answer(string game, int resources, UpdateStyle style) => server.Files["vexa/1.2.0"] = Encoding.UTF8.GetBytes(
        Utility.Json.ToJson(new OnlineVersionInfo { GameVersion = game, ResourceVersion = resources, UpdateStyle = style, UpdatePrefixUri = server.Address + "files" }));
}
