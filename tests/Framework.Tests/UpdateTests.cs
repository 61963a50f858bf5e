using System.Text;
using Vexa.Engine.Text;
using Vexa.Engine.UI;
using Vexa.Tests;

namespace Vexa.Framework.Tests;

/// <summary>Updates from a server that is friendly, broken or hostile.</summary>
public sealed class UpdateTests : GameFixture
{
    private const string Version = "AssetBundles/1.2.0/7/";

    private readonly FileServer server = new();
    private readonly byte[] newer = Encoding.UTF8.GetBytes(new string('n', 300_000));

    public UpdateTests()
    {
        CopyBaked("Loading", "SpriteAtlas/Loading", "SpriteAtlas/UI", "ArtRaw/Skeleton/Monster", "ArtRaw/Skeleton/Scene");
        Write("Entry/GameEnter.template", """<Node name="GameEnter"/>""");
        Write("Text/a.txt", "old");
        Pack();
        LaunchScene.Open();
        ResourceComponent.Instance.ResourceMode = ResourceMode.Updatable;
        HotUpdateMgr.Instance.CheckVersionUrl = server.Address + "{1}/{2}";
        Offer();
        Steps(1);
    }

    private string Phase => ProcedureComponent.Instance.CurrentProcedure!.GetType().Name;

    private string Question => UILoadMgr.GetActiveUI(UIDefine.UILoadTip) is { } box ? string.Join('|', box.Node.GetAll<Label>().Select(static label => label.Text)) : "";

    public override void Dispose()
    {
        server.Dispose();
        base.Dispose();
    }

    [Theory]
    [InlineData("1.2.0", 1, 1, false, "ProcedureStartGame", "")]
    [InlineData("1.3.0", 1, 1, false, "ProcedureStartGame", "")]
    [InlineData("1.3.0", 7, 1, false, "ProcedureCheckVersion", "The current version is too low")]
    [InlineData("1.3.0", 7, 2, false, "ProcedureStartGame", "")]
    public void The_answer_decides_the_way_on(string game, int resources, int style, bool isReview, string phase, string question)
    {
        Answer(game, resources, style, isReview);
        Until(() => Phase == phase && Question.Contains(question, StringComparison.Ordinal));
        Assert.Equal(1, GameConfig.Instance.ResId);
    }

    [Fact]
    public void Changed_files_are_fetched_through_broken_connections_and_used_from_then_on()
    {
        var faults = 2;
        server.Fault = context =>
        {
            if (!context.Request.Url!.AbsolutePath.EndsWith("/new", StringComparison.Ordinal) || faults-- <= 0)
                return false;
            context.Response.ContentLength64 = newer.Length;
            context.Response.OutputStream.Write(newer, 0, 1000);
            context.Response.Abort();
            return true;
        };
        Until(() => Phase == nameof(ProcedureStartGame));
        Assert.Equal(newer, File.ReadAllBytes(FileSystem.GetAssetBundlePathInVersion("new")));
        Assert.Equal((7, "sum"), (GameConfig.Instance.ResId, GameConfig.Instance.Md5Full));
        // What is the same as in the installed game is not fetched.
        Assert.DoesNotContain(server.Asked, static question => question.Contains("AssetBundles/text", StringComparison.Ordinal));
        Restart();
        Assert.Equal(7, GameConfig.Instance.ResId);
    }

    [Fact]
    public void A_file_with_another_checksum_replaces_nothing_and_the_player_hears_of_it()
    {
        var target = FileSystem.ResourceRoot + "/AssetBundles/new";
        Directory.CreateDirectory(Path.GetDirectoryName(target)!);
        File.WriteAllText(target, "from the last update");
        server.Files[Version + "AssetBundles/new"] = [.. newer.Reverse().Skip(1), 0];
        Until(() => Question.Contains("Update parameter error 12", StringComparison.Ordinal));
        Assert.Equal("from the last update", File.ReadAllText(target));
        Assert.Single(Directory.GetFiles(Path.GetDirectoryName(target)!));
    }

    [Theory]
    [InlineData("../../../evil")]
    [InlineData("/tmp/evil")]
    public void A_list_that_reaches_out_of_its_folder_is_refused(string name)
    {
        Offer(name);
        Until(() => Complaints.Contains("The list of resources names a file that cannot be."));
        Assert.Equal(nameof(ProcedureCheckVersion), Phase);
        Assert.DoesNotContain(server.Asked, static question => question.Contains("evil", StringComparison.Ordinal));
    }

    [Fact]
    public void A_stalled_download_asks_the_player_and_goes_on_if_he_likes()
    {
        var stalls = 1;
        server.Fault = context => context.Request.Url!.AbsolutePath.EndsWith("/new", StringComparison.Ordinal) && stalls-- > 0;
        Until(() => server.Asked.Any(static question => question.Contains("/new", StringComparison.Ordinal)));
        Frame(21);
        Until(() => Question.Contains("The network is too slow", StringComparison.Ordinal));
        var box = (UILoadTip)UILoadMgr.GetActiveUI(UIDefine.UILoadTip)!;
        box.OnOk!();
        Until(() => Phase == nameof(ProcedureStartGame));
    }

    private void Answer(string game, int resources, int style, bool isReview) => server.Files["vexa/1.2.0"] = Encoding.UTF8.GetBytes(
        Utility.Json.ToJson(new OnlineVersionInfo
        {
            GameVersion = game, ResourceVersion = resources, UpdateStyle = (UpdateStyle)style, IsReview = isReview,
            UpdatePrefixUri = server.Address + "AssetBundles",
        }));

    private void Offer(string name = "AssetBundles/new")
    {
        Answer("1.2.0", 7, (int)UpdateStyle.Froce, isReview: false);
        var list = Utility.Json.ToObject<Serialization<fileMd5>>(File.ReadAllText($"{FileSystem.ResourceRootInStreamAsset}/{FileSystem.Md5List}"))!;
        list._target.Add(new fileMd5 { fileName = name, md5 = LoaderUtilities.GetMd5Hash(newer), fileSize = newer.Length });
        server.Files[Version + GameConfig.CONFIG] = Encoding.UTF8.GetBytes("""{"ResVersion":7,"Md5":"sum"}""");
        server.Files[Version + FileSystem.Md5List] = Encoding.UTF8.GetBytes(Utility.Json.ToJson(list));
        server.Files[Version + "AssetBundles/new"] = newer;
    }
}
