/*
 * Covers the older asset interface: naming packs by folder rules, fetching them from the game, a
 * server or the local cache, and sharing loaded resources among users. Loads finish on later
 * steps, so callbacks record what they got in a shared list, and the tests step the game until
 * enough entries are there. Resources are counted by owner, and the tests check that one user's
 * leaving does not take anything from another. The managers are set up in the constructor, after
 * the fixture has begun the game.
 */
using CManager;
using Common;
using Vexa.Engine;
using Vexa.Engine.Drawing;
using Vexa.Tests;
using static Common.CoreCommonEnum;

namespace Vexa.Framework.Tests;

public sealed class LegacyAssetTests : GameFixture
{
    private readonly Owner owner = new() { IsActivity = true };
    private readonly List<string> calls = [];

    public LegacyAssetTests() => KovGameManager.Instance.InitManager();

    private static ABLoadManager Packs => ABLoadManager.Instance;

    private sealed class Owner : Base;

    /// <summary>
    /// The type tells how many path parts below the folder join the name: 0 none, 1 the next one, 2
    /// two. A file reached before that keeps its extension, and a path without a rule becomes a
    /// pack of its own. Art/Maps falls back to the rule for Art.
    /// </summary>
    [Theory]
    [InlineData("Art/UI/Login/LoginView.x", 1, "art_ui_login")]
    [InlineData("Art/UI/Common.x", 1, "art_ui_common.x")]
    [InlineData("Art/UI/Common.x", 0, "art_ui")]
    [InlineData("Art/UI/Login/LoginView.x", 2, "art_ui_login_loginview")]
    [InlineData("Art/Maps/Sea.x", 1, "art")]
    [InlineData("Sound/Bell.ogg", 1, "sound_bell.ogg")]
    public void The_deepest_folder_with_a_rule_names_the_pack(string path, int type, string name)
    {
        Packs.SetChecktList([], [Whole("Art"), Whole("Art/UI") with { type = type }]);
        Assert.Equal(name, Packs.GetABNameByLoadResPath(path));
    }

    [Fact]
    public void Packs_come_from_the_game_or_the_server_and_then_from_this_machine()
    {
        using var server = new FileServer();
        var far = Scrambled("far");
        Write("Own/Word.txt", "own");
        Pack();
        Directory.CreateDirectory(GameRun.Host.PackagedFolder + "/ab");
        File.WriteAllBytes(GameRun.Host.PackagedFolder + "/ab/near_1.bytes", Scrambled("near"));
        Load();
        Load();
        // Both loads were started before either was done, and each callback must still be called.
        Until(() => calls.Count == 2);
        Assert.Equal(["near", "near"], calls);
        // The pack is in memory now, so the direct call succeeds, with a backslash in the path
        // too.
        Assert.Equal("near", Packs.LoadAssets<TextAsset>(@"Near\Word.txt")!.Text);
        Packs.LoadAssetsAsyn<TextAsset>("Own/Word.txt", word => calls.Add(word!.Text));
        Until(() => calls.Count == 3);
        Assert.Equal("own", calls[2]);

        Packs.SetChecktList(new() { ["half"] = [""] }, null);
        // The entry has too few fields. The second attempt must throw like the first, so a failure
        // may not leave the pack marked as loading.
        for (var i = 0; i < 2; i++)
            Assert.Throws<FrameworkException>(static () => Packs.LoadAB("half", static _ => { }));
        Load();

        // An error page and a wrong file are not kept.
        LoadFar("none");
        // This is a valid pack, but its MD5 hash differs from the one in the table, so it is
        // refused.
        server.Files["ab/far_2.bytes"] = Scrambled("wrong");
        LoadFar("none");
        server.Files["ab/far_2.bytes"] = far;
        LoadFar("far");
        // Unloading takes the pack from memory but not from the disk, which is why the next load
        // works with an empty server.
        Packs.RecoverAB("far");
        Assert.Null(Packs.LoadAssets<TextAsset>("Far/Word.txt"));
        server.Files.Clear();
        LoadFar("far");

        // Nor is one that has changed on this machine.
        Packs.RecoverAB("far");
        // The hash is checked on the cached copy as well. With nothing on the server the load
        // fails, and once the file is back there it is fetched anew.
        File.WriteAllBytes(DataFolder + "/Cache/ab/far_2.bytes", Scrambled("changed"));
        LoadFar("none");
        server.Files["ab/far_2.bytes"] = far;
        LoadFar("far");

        void Load()
        {
            RPGGameManager.Instance.InitManager(SOURCE_TYPE.BUNDLE, null, null, null, static () => { });
            // Each entry holds the suffix of the file name, 0 for a pack that comes with the game
            // or 1 for one from the server, and for the latter the MD5 hash of the scrambled
            // bytes.
            Packs.SetChecktList(new() { ["own"] = ["", "0"], ["near"] = ["_1", "0"], ["far"] = ["_2", "1", LoaderUtilities.GetMd5Hash(far)] },
                [Whole("Near"), Whole("Far"), Whole("Own")]);
            Packs.bundleCDNUrl = server.Address.TrimEnd('/');
            Packs.LoadAssetsAsyn<TextAsset>("Near/Word.txt", word => calls.Add(word!.Text));
        }

        void LoadFar(string expected)
        {
            calls.Clear();
            Packs.LoadAssetsAsyn<TextAsset>("Far/Word.txt", word => calls.Add(word?.Text ?? "none"));
            Until(() => calls.Count == 1);
            Assert.Equal(expected, calls[0]);
        }
    }

    [Fact]
    public void A_resource_is_loaded_once_and_leaves_those_who_show_it_when_its_last_user_goes()
    {
        WriteAtlas("SpriteAtlas/white");
        Pack();
        ResSpriteExpand? cache = null;
        var (left, right) = (Scene.Add("left").Add<SpriteView>(), Scene.Add("right").Add<SpriteView>());
        Ask("a");
        // A request withdrawn before the load ends is not called back, so a remains the only
        // entry.
        Ask("cancelled")!.Recover();
        Until(() => calls.Count == 1);
        // The resource is there already: the callback runs inside the call, and null is returned
        // because there is nothing left to wait for.
        Assert.Null(Ask("b"));
        Assert.Equal(["a", "b"], calls);
        Assert.True(cache!.SetRes(owner, left) && cache.SetRes(owner, right));
        cache.RecoverRes(owner, left);
        Assert.Equal((null, "white"), (left.Sprite, right.Sprite!.Name));
        // Without a view this lets go of all that the owner holds. It was the last user, so the
        // sprite itself is released and the next request has to load again.
        cache.RecoverRes(owner);
        Assert.Null(right.Sprite);
        Assert.Null(cache.sprite);
        Assert.NotNull(Ask("anew"));
        Until(() => calls.Count == 3);
        Assert.Empty(Complaints);

        LoadInfoBase? Ask(string name) => SourceManager.Instance.LoadSource<ResSpriteExpand>(owner, "SpriteAtlas/white.atlas", LoadType.SPRITE, (loaded, _) =>
        {
            cache = loaded;
            calls.Add(name);
        });
    }

    [Fact]
    public void Who_lets_go_at_once_takes_nothing_from_those_who_still_wait()
    {
        WriteAtlas("SpriteAtlas/white");
        Pack();
        // This callback gives the resource back as soon as it has it, while the second request is
        // still waiting for the same load. The sprite must survive until that one is served.
        Ask(static cache => cache.RecoverResExpandBase());
        Ask(cache => calls.Add(cache.sprite?.Name ?? "none"));
        Until(() => calls.Count == 1);
        Assert.Equal(["white"], calls);

        void Ask(Action<ResSpriteExpand> use) =>
            SourceManager.Instance.LoadSource<ResSpriteExpand>(owner, "SpriteAtlas/white.atlas", LoadType.SPRITE, (cache, _) => use(cache!));
    }

    [Fact]
    public void Instances_wait_for_him_who_gave_them_back_until_nobody_uses_any()
    {
        Write("Prefab/Crate.template", """<Node name="Crate"/>""");
        Pack();
        ResSceneObjectExpand? cache = null;
        var other = new Owner { IsActivity = true };
        SourceManager.Instance.LoadSource<ResSceneObjectExpand>(owner, "Prefab/Crate.template", LoadType.TEMPLATE, (loaded, _) => cache = loaded);
        Until(() => cache is not null);
        var place = Scene.Add("place");
        var (first, second) = (cache!.GetInstanceResSceneObject(owner, place)!, cache.GetInstanceResSceneObject(owner, place)!);
        cache.RecoverRes(owner, first);
        Assert.False(first.Active);
        // An instance given back is switched off and kept for its owner. Another owner gets a new
        // one, while the first owner gets the old one back, which makes three children in all.
        Assert.NotSame(first, cache.GetInstanceResSceneObject(other, place));
        Assert.Same(first, cache.GetInstanceResSceneObject(owner, place));
        Assert.Equal(("Crate", true, 3), (first.Name, first.Active, place.Children.Count));
        cache.RecoverRes(owner);
        // The other owner still uses an instance, so nothing is destroyed yet.
        Assert.True(second.Exists());
        cache.RecoverRes(other);
        // Destruction takes effect during a step, so the check has to come after one.
        Steps(1);
        Assert.False(first.Exists() || second.Exists());
        Assert.Null(cache.gameObj);
    }

    private static AbMatchInfo Whole(string folder) => new(folder, 0, isDynamicLoading: false);

    /// <summary>
    /// Builds a pack with one text and scrambles it as the loader expects. The entry lies under
    /// Any, yet the tests ask for Near or Far, so the folder plays no part in finding it. The files
    /// are overwritten by each call, but the result is already in memory.
    /// </summary>
    private byte[] Scrambled(string word)
    {
        Write("word", word);
        var pack = Path.Combine(DataFolder, "pack");
        BundleFile.Write(pack, [("Any/Word.txt", Path.Combine(ContentFolder, "word"))]);
        return CommonFun.AssetsBundleEncryptDecryption(File.ReadAllBytes(pack), GameConst.ScramblerKey);
    }
}
