/*
 * Checks how assets travel from content files through packs to instances, and when they are let go
 * again. The constructor writes a small set of templates, texts and atlases, packs them and
 * touches ResourceComponent.Instance, so a test starts with packs that can be read. Tests then
 * load through VexaResourcesLoader, ResMgr or a separate AssetConfig, and step the scene where an
 * answer or a release arrives later. Reference counts and Texture.IsDisposed show whether
 * something is still held, and Complaints holds the lines that were logged.
 */
using Vexa.Engine;
using Vexa.Engine.Drawing;
using Vexa.Engine.Hosts;
using VexaAOT;

namespace Vexa.Framework.Tests;

public sealed class AssetTests : GameFixture
{
    private const string Hero = "Prefab/Hero/Knight.template";

    public AssetTests()
    {
        Write("Prefab/Hero/Knight.template", """<Node name="Knight"><_SpriteHolder picture="UI/white"/></Node>""");
        Write("Prefab/Hero/Plain.template", """<Node name="Plain"/>""");
        Write("Loading/Early.template", """<Node name="Early"><_SpriteHolder picture="Boot/white"/></Node>""");
        Write("Text/Greeting.txt", "好");
        // Unfinished markup on purpose, for the test of what cannot be read. It shares the text
        // pack with the greeting, so that pack only disappears when both files are deleted.
        Write("Text/Broken.template", "<Node");
        WriteAtlas("SpriteAtlas/UI");
        WriteAtlas("SpriteAtlas/Boot");
        Pack();
        _ = ResourceComponent.Instance;
    }

    [Fact]
    public void Each_instance_holds_its_asset_and_the_last_one_lets_it_go()
    {
        var first = VexaResourcesLoader.Load(Hero)!;
        var second = VexaResourcesLoader.Load(Hero)!;
        var copy = first.CopyInto(Scene);
        // Asking for the record with GetAsset adds no reference: the count of 3 comes from two
        // loads and one copy.
        var record = ResMgr.Instance.GetAsset(Hero, false)!;
        var sprite = first.Get<SpriteHolder>()!.Picture!;
        Assert.Equal((3, "white"), (record.RefCount, sprite.Name));
        first.Destroy();
        second.Destroy();
        // The count is read after a step, since destroyed nodes give their references back by
        // then.
        Steps(1);
        Assert.Equal(1, record.RefCount);
        VexaResourcesLoader.Unload();
        Assert.False(sprite.Texture.IsDisposed);
        copy.Destroy();
        Steps(1);
        // With the last instance gone the test unloads twice before it expects the texture to be
        // disposed; one call is not claimed to be enough.
        VexaResourcesLoader.Unload();
        VexaResourcesLoader.Unload();
        Assert.True(sprite.Texture.IsDisposed);
        // Loading after the disposal has to read the asset afresh, and no complaint may come of
        // it.
        Assert.Equal("Knight(Clone)", VexaResourcesLoader.Load(Hero)!.Name);
        Assert.Empty(Complaints);
    }

    [Fact]
    public void A_template_that_somebody_keeps_still_has_its_pictures_after_unloading()
    {
        var kept = ResMgr.Instance.LoadWithoutInstantiate(Hero)!;
        // Gives up the loader's record while the test still holds the template itself. The sprite
        // must outlive two unloads, because an instance made afterwards still shows it.
        ResMgr.Instance.Release(ResMgr.Instance.GetSceneObject(Hero));
        Steps(1);
        for (var i = 0; i < 2; i++)
            ResMgr.Instance.UnLoad();
        Assert.False(kept.Make(Scene).Get<SpriteHolder>()!.Picture!.Texture.IsDisposed);
    }

    [Fact]
    public void Answers_come_once_in_a_later_step_in_the_order_of_the_questions_also_with_nothing()
    {
        var answers = new List<string>();
        VexaResourcesLoader.LoadAsync(Hero, node => answers.Add(node!.Name));
        VexaResourcesLoader.LoadAsync("Prefab/Nobody.template", node => answers.Add(node.Exists() ? "somebody" : "nobody"));
        VexaResourcesLoader.LoadAsync<TextAsset>("Text/Nothing.txt", text => answers.Add(text?.Text ?? "nothing"));
        VexaResourcesLoader.LoadAsync<TextAsset>("Text/Greeting.txt", text => answers.Add(text!.Text));
        VexaResourcesLoader.LoadAsync("", node => answers.Add(node.Exists() ? "somebody" : "empty"));
        // Nothing may be answered inside the LoadAsync calls. Callers can rely on their own code
        // finishing first, also for a missing asset or an empty path.
        Assert.Empty(answers);
        Steps(3);
        Assert.Equal(["Knight(Clone)", "nobody", "nothing", "好", "empty"], answers);
    }

    [Fact]
    public void A_load_inside_the_call_finishes_the_one_that_is_under_way()
    {
        AssetData? later = null;
        ResMgr.Instance.GetAssetAsync(Hero, false, record => later = record);
        // The synchronous call cannot wait for a step, so it completes the pending load itself.
        // The callback must then get this very record and not a second one.
        var now = ResMgr.Instance.GetAsset(Hero, false)!;
        Assert.IsType<Template>(now.AssetObject);
        Steps(1);
        Assert.Same(now, later);
    }

    [Fact]
    public void An_instance_comes_with_its_pictures_where_somebody_sees_them()
    {
        Write("Prefab/Hero/Seen.template", """<Node name="Seen"><_SpriteView sprite="UI/white"/></Node>""");
        Pack();
        // The fixture's run ends first, so that a run with a ScreenHost can begin; Restart follows
        // once that host is gone.
        GameRun.End();
        using (var host = new ScreenHost(Host.Settings))
        {
            GameRun.Begin(host, "abcdefghijklmnopqrstuv");
            _ = ResourceComponent.Instance;
            bool? isReady = null;
            // IsPrepared is read inside the callback, so the texture must be ready by the time the
            // node is handed over, not some steps later.
            VexaResourcesLoader.LoadAsync("Prefab/Hero/Seen.template", node => isReady = node!.Get<SpriteView>()!.Sprite!.Texture.IsPrepared);
            // Bounded by real time instead of a number of steps: the loop gives up after 60
            // seconds, and isReady then stays null and fails the assertion.
            for (var start = Environment.TickCount64; isReady is null && Environment.TickCount64 - start < 60_000; Thread.Sleep(1))
                host.Scene.Step();
            Assert.True(isReady);
            GameRun.End();
        }
        Restart();
    }

    [Fact]
    public void Nobody_is_called_whose_owner_is_gone_or_whose_request_was_dropped()
    {
        // Counted before the owner is added. An equal count at the end shows that the owner is
        // gone and that neither request left an instance in the scene.
        var nodes = Scene.Roots.Count;
        var owner = Scene.Add("Window");
        VexaResourcesLoader.LoadAsync(Hero, _ => Assert.Fail("The owner is gone."), owner);
        owner.Destroy();
        Steps(1);
        VexaResourcesLoader.LoadAsync("Prefab/Hero/Plain.template", _ => Assert.Fail("The request was dropped."));
        // Unload comes before any step, while the request is still pending, and thereby drops it.
        VexaResourcesLoader.Unload();
        Steps(2);
        Assert.Equal(nodes, Scene.Roots.Count);
    }

    [Fact]
    public void Texts_sprites_and_templates_are_found_by_their_kind()
    {
        var loader = ResMgr.Instance;
        Assert.Equal("好", loader.GetStringFromAsset("Text/Greeting.txt"));
        // Reading a text leaves no reference behind, so callers of GetStringFromAsset have nothing
        // to release.
        Assert.Equal(0, loader.GetAsset("Text/Greeting.txt", false)!.RefCount);
        Assert.Equal(new(2, 2), loader.Load<Atlas>("SpriteAtlas/UI.atlas")!["white"]!.Size);
        Assert.Equal("UI", loader.Load<Sprite>("SpriteAtlas/UI.png")!.Name);
        Assert.Null(loader.Load<Atlas>("Text/Greeting.txt"));
        Assert.Null(loader.Load<Node>("Prefab/Nobody.template"));
        // Assert.Single also proves that asking for a text as an Atlas gave null without a
        // complaint; only the missing path is logged.
        Assert.Equal("Can not find 'Prefab/Nobody.template' in any AssetBundle!", Assert.Single(Complaints));
    }

    [Fact]
    public void What_cannot_be_read_is_nothing_with_a_clear_line()
    {
        Assert.Null(VexaResourcesLoader.LoadWithoutInstantiate("Text/Broken.template"));
        Assert.Contains("Text/Broken.template", Complaints[0]);
        // The atlas has not been asked for yet in this test, so its pack is first read after the
        // three bytes have replaced it.
        File.WriteAllBytes(FileSystem.GetAssetBundlePathInVersion("spriteatlas_ui"), [1, 2, 3]);
        // Cleared so that index 0 below is the line about the pack and not the one about the
        // template.
        Complaints.Clear();
        Assert.Null(ResMgr.Instance.Load<Atlas>("SpriteAtlas/UI.atlas"));
        Assert.Contains("it is no pack", Complaints[0]);
    }

    [Fact]
    public void A_pack_that_nobody_holds_may_also_go_after_a_while()
    {
        var packs = new AssetConfig { AssetUnloadDelay = 5 };
        packs.Load();
        var atlas = packs.GetAssetAtPath("SpriteAtlas/UI.atlas")!;
        var texture = ((Atlas)atlas.AssetObject!)["white"]!.Texture;
        atlas.AddRef();
        // Sixty seconds pass while a reference is held and do not count. The delay of 5 runs from
        // the release: 4 is too early, 4 + 1 is enough.
        packs.Update(60);
        Assert.False(texture.IsDisposed);
        atlas.DecRef();
        packs.Update(4);
        Assert.False(texture.IsDisposed);
        packs.Update(1);
        Assert.True(texture.IsDisposed);
    }

    [Fact]
    public void Reading_the_index_anew_leaves_what_is_shown_and_finds_newer_files()
    {
        var packs = new AssetConfig();
        packs.Load();
        var texture = ((Atlas)packs.GetAssetAtPath("SpriteAtlas/UI.atlas")!.AssetObject!)["white"]!.Texture;
        Write("Text/Later.txt", "later");
        Pack();
        packs.TryReload();
        // TryReload swaps the index only. Textures already on show must survive it, while the text
        // packed a moment ago can be found.
        Assert.False(texture.IsDisposed);
        Assert.Equal("later", ((TextAsset)packs.GetAssetAtPath("Text/Later.txt")!.AssetObject!).Text);
        packs.Unload();
    }

    [Fact]
    public void Whoever_wishes_hears_what_became_of_his_request()
    {
        var news = new List<string>();
        var callbacks = new LoadAssetCallbacks(
            (name, asset, _, data) => news.Add($"{data} {(asset as TextAsset)?.Text ?? ((Node)asset).Name}"), (name, status, _, data) => news.Add($"{data} {status}"));
        VexaResourcesLoader.LoadAsset(Hero, 0, callbacks, 1);
        VexaResourcesLoader.LoadAsset<TextAsset>("Text/Greeting.txt", 0, callbacks, 2);
        VexaResourcesLoader.LoadAsset("Prefab/Nobody.template", 0, callbacks, 3);
        VexaResourcesLoader.LoadAsset("", 0, callbacks, 4);
        Steps(3);
        // The empty name is refused ahead of the others although it was asked last; the rest keep
        // their order. LoadAsync differs here, as it answers an empty path in its turn.
        Assert.Equal(["4 NotExist", "1 Knight(Clone)", "2 好", "3 NotExist"], news);
    }

    [Fact]
    public void The_built_in_pack_can_serve_all_who_ask()
    {
        // From here on the loader asks this helper, whose paths carry no file extension.
        VexaResourcesLoader.SetResourceHelper(Scene.Add("Helper").Add<EngineResourceHelper>());
        var above = Scene.Add("Above");
        Node? later = null;
        VexaResourcesLoader.LoadAsync("Loading/Early", node => later = node);
        // The second argument becomes the parent of the new instance, so the node returned is the
        // only child of Above.
        Assert.Same(VexaResourcesLoader.Load("Loading/Early", above), Assert.Single(above.Children));
        Assert.Null(VexaResourcesLoader.Load<TextAsset>("Loading/Nothing"));
        Steps(2);
        Assert.Equal("Early(Clone)", later!.Name);
    }

    [Fact]
    public void The_start_up_has_its_pack_before_the_index_is_read_and_the_game_shares_it()
    {
        var early = BuiltInResources.Load<Template>("Loading/Early")!;
        // Both ways lead to one template object, with or without the extension, and unloading must
        // not replace it.
        Assert.Same(early, ResMgr.Instance.LoadWithoutInstantiate("Loading/Early.template"));
        VexaResourcesLoader.Unload();
        Assert.Same(early, BuiltInResources.Load<Template>("Loading/Early"));
        Assert.Empty(Complaints);
    }

    [Fact]
    public void A_downloaded_pack_wins_over_the_installed_one()
    {
        var downloaded = $"{FileSystem.ResourceRoot}/AssetBundles/text";
        var newer = Path.Combine(DataFolder, "newer.txt");
        File.WriteAllText(newer, "newer");
        // The pack has the same name and the same inner path as the installed one, so only its
        // folder decides which is read.
        BundleFile.Write(downloaded, [("Text/Greeting.txt", newer)]);
        Assert.Equal("newer", ResMgr.Instance.GetStringFromAsset("Text/Greeting.txt"));
    }

    [Fact]
    public void Packing_again_writes_only_what_has_changed()
    {
        var root = FileSystem.ResourceRootInStreamAsset;
        // Write times are compared below, so the pause keeps a rewritten file from carrying the
        // same time as before.
        Thread.Sleep(20);
        Pack();
        var before = Times();
        Thread.Sleep(20);
        Write("Text/Greeting.txt", "hello");
        Pack();
        // Changing one text touches its own pack and the two lists that describe the packs. The
        // names come in ordinal order, capitals first. A file that is new since the first look
        // would throw at before[file.Key].
        Assert.Equal(["AssetBundles/text", "Md5List.json", "version.json"], Times().Where(file => before[file.Key] != file.Value).Select(file => file.Key));
        var list = Utility.Json.ToObject<Serialization<Checksum>>(File.ReadAllText(root + "/Md5List.json"))!.ToList();
        Assert.All(list, file => Assert.Equal(file.fileSize, new FileInfo($"{root}/{file.fileName}").Length));
        File.Delete(Path.Combine(ContentFolder, "Text", "Greeting.txt"));
        File.Delete(Path.Combine(ContentFolder, "Text", "Broken.template"));
        Pack();
        // A pack whose last content file is gone has to be deleted too, not left behind.
        Assert.DoesNotContain("AssetBundles/text", Times().Keys);

        SortedDictionary<string, DateTime> Times() => new(Directory.GetFiles(root, "*", SearchOption.AllDirectories)
            .ToDictionary(file => Path.GetRelativePath(root, file), File.GetLastWriteTimeUtc), StringComparer.Ordinal);
    }

    [Fact]
    public void Pooled_instances_come_back_in_their_authored_state_and_never_to_two_owners()
    {
        var pool = ObjectSourcePool.Instance;
        var (first, second) = (pool.Get(Hero)!, pool.Get(Hero)!);
        first.Scale = new(3);
        first.Add<SpriteHolder>();
        pool.Push(first);
        // Pushed twice on purpose: the pool must keep it once, or two later callers would get the
        // same node.
        pool.Push(first);
        pool.Push(second);
        Assert.False(first.Active);
        // The last one pushed comes out first. When first returns, the SpriteHolder added above is
        // gone and only the authored component is left.
        Assert.Same(second, pool.Get(Hero));
        Assert.Same(first, pool.Get(Hero));
        Assert.Single(first.Components);
        Assert.NotSame(first, pool.Get(Hero));
        var stranger = Scene.Add("Stranger");
        stranger.Position = new(1, 2, 3);
        pool.Push(stranger);
        // A node that the pool did not hand out stays active, though its position is set back to
        // zero.
        Assert.Equal((true, default), (stranger.Active, stranger.Position));
        pool.Clear();
        // After Clear the pool no longer knows this instance, so pushing it does not switch it
        // off.
        pool.Push(first);
        Assert.True(first.Active);
        Assert.Null(pool.Get("Prefab/Nobody.template"));
    }

    /// <summary>
    /// One entry of Md5List.json; fileSize is in bytes and is compared with the length on disk.
    /// </summary>
    private sealed record Checksum(string fileName, string md5, long fileSize);
}

/// <summary>Stands for a window on a screen.</summary>
internal sealed class ScreenHost(HostSettings settings) : Host(settings)
{
    public override byte[] TakePicture() => [];

    protected override void Open(Uri address) { }
}

/// <summary>Shows that a template found its sprite.</summary>
public sealed class SpriteHolder : Component
{
    /// <summary>
    /// Filled from the picture attribute in the templates: "UI/white" becomes the sprite named
    /// white.
    /// </summary>
    [Setting] public Sprite? Picture;
}
