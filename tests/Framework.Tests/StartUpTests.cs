/*
 * Plays the start of the game from the loading scene to the entry, and checks the texts, message
 * boxes, progress bar and version data that belong to it. The constructor copies the baked loading
 * content, writes a tiny entry and packs both, so a test that changes the content has to pack
 * again. Tests then open the scene or a single window, let a number of steps pass, and press
 * buttons or read labels by the names of their nodes. Restart begins a new run on the same data
 * folder, which shows what outlasts a run.
 */
using Vexa.Engine;
using Vexa.Engine.Text;
using Vexa.Engine.UI;

namespace Vexa.Framework.Tests;

/// <summary>Starts the game from its own content, with a small entry in place of the game's.</summary>
public sealed class StartUpTests : GameFixture
{
    /// <summary>
    /// English is left out because its texts are the defaults of TextMode, with which these
    /// languages are compared.
    /// </summary>
    private static readonly string[] otherLanguages = ["zh-Hans", "zh-Hant", "fr", "es", "de", "pt", "ru", "id", "ar"];

    private readonly List<string> events = [];

    public StartUpTests()
    {
        CopyBaked("Loading", "SpriteAtlas/Loading", "SpriteAtlas/UI", "ArtRaw/Skeleton/Monster", "ArtRaw/Skeleton/Scene");
        Write("Entry/GameEnter.template", """<Node name="GameEnter"/>""");
        Pack();
        GameEventMgr.Instance.AddEventListener(VexaAOTEvent.OnLoadingClose, () => events.Add("closed"));
    }

    private Node Screen => Scene.Find("LandscapeUILoading(Clone)")!;

    [Fact]
    public void The_player_signs_in_the_bar_follows_the_tasks_and_the_screens_close_once()
    {
        LaunchScene.Open();
        Steps(10);
        Assert.True(Screen.Find("SignIn")!.Active);
        Click("Guest");
        Assert.Equal((false, true), (Screen.Find("SignIn")!.Active, Screen.Find("Progress")!.Active));
        Steps(200);
        Assert.True(Scene.Find("GameEnter(Clone)").Exists());
        // The Complete task holds the remaining 21.4 points of the bar. Half of it adds 10.7,
        // which gives the 89.3 below.
        Assert.Equal("78.6%", Text("Percentage"));
        Assert.StartsWith("Loading, please wait ", Text("Description"));
        LoadingProgressMgr.SetTaskValue(LoadTaskType.Complete, 0.5f);
        Steps(48);
        Assert.Equal("89.3%", Text("Percentage"));
        LoadingProgressMgr.LoadTaskFinish(LoadTaskType.Complete);
        Steps(30);
        // The last task is finished, but the closing event needs more steps. The 200 that follow
        // would also reveal a second one.
        Assert.Empty(events);
        Steps(200);
        Assert.Equal(["closed"], events);
        Assert.False(Scene.Find("Loading").Exists());
        Assert.Empty(Complaints);
    }

    /// <summary>
    /// The two Chinese rows lead to different scripts, ru-RU is found by its language alone, and
    /// ja-JP, which has no texts, falls back to English.
    /// </summary>
    [Theory]
    [InlineData("zh-Hans-CN", "版本号:1.2.0", "游客登录")]
    [InlineData("zh-TW", "版本號:1.2.0", "訪客登入")]
    [InlineData("ru-RU", "Версия 1.2.0", "Играть как гость")]
    [InlineData("ja-JP", "Version 1.2.0", "Play as guest")]
    public void The_first_screen_speaks_the_language_of_the_machine_until_the_player_chooses(string language, string version, string guest)
    {
        Restart(language);
        LaunchScene.Open();
        Steps(10);
        Assert.Equal((version, guest), (Text("Version"), Screen.FindDeep("Guest")!.GetBelow<Label>()!.Text));
        // A chosen language outlives the restart and wins over that of the machine, so each row
        // ends in German.
        LoadText.Language = "de";
        Restart(language);
        LoaderUtilities.ShowMessageBox(LoadText.Instance.Label_Net_Error, MessageShowType.TwoButton, LoadStyle.StyleEnum.Style_Retry);
        var box = UILoadMgr.GetActiveUI(UIDefine.UILoadTip)!.Node;
        Assert.Equal(["Beenden", "Noch einmal", "Keine Verbindung. Bitte versuche es noch einmal."],
            new[] { "Ignore", "Package", "Description" }.Select(name => box.FindDeep(name)!.GetBelow<Label>()!.Text));
    }

    [Fact]
    public void Every_language_has_every_text_with_its_places()
    {
        var english = new TextMode();
        foreach (var language in otherLanguages)
        {
            LoadText.Language = language;
            foreach (var field in typeof(TextMode).GetFields().Where(static field => field.Name != nameof(TextMode.Label_RemoteUrlisNull)))
            {
                var (own, text) = ((string)field.GetValue(english)!, (string)field.GetValue(LoadText.Instance)!);
                // A text equal to the English one counts as missing, except for the version label
                // and texts that read Start, which may be the same in another language.
                Assert.True(own != text || field.Name == nameof(TextMode.Label_Version) || own == "Start", $"{field.Name} is missing in {language}.");
                Assert.Equal(Places(own), Places(text));
            }
        }

        // Counts how many of {0}, {1} and {2} occur, each at most once: a text with {0} twice and
        // {1} once gives 2. The tripled braces put one literal pair around the number.
        static int Places(string text) => Enumerable.Range(0, 3).Count(place => text.Contains($"{{{place}}}", StringComparison.Ordinal));
    }

    [Fact]
    public void Every_text_has_room_in_every_language()
    {
        // Misfits are gathered over all languages and reported together. The set drops the repeats
        // from labels that stay the same while the questions change.
        var misfits = new HashSet<string>();
        foreach (var language in (string[])["en", .. otherLanguages])
        {
            LoadText.Language = language;
            Restart();
            foreach (var window in (string[])[UIDefine.UILoading, UIDefine.UIReview, UIDefine.UILoadUpdate])
                UILoadMgr.Show(window, LoadText.Instance.Label_Load_FirstUnpack);
            // Hidden nodes are shown so that their labels are measured too. The array is filled
            // first because the loop changes the very property that the filter reads.
            foreach (var hidden in Scene.Find("Loading")!.AllBelow().Where(static node => !node.Active).ToArray())
                hidden.Active = true;
            foreach (var question in typeof(TextMode).GetFields().Select(static field => (string)field.GetValue(LoadText.Instance)!))
            {
                LoaderUtilities.ShowMessageBox(question, MessageShowType.ThreeButton, LoadStyle.StyleEnum.Style_DownZip);
                Steps(1);
                misfits.UnionWith(Scene.Find("Loading")!.GetAll<Label>().Where(static label => !label.Fits).Select(label => $"{language} {label.Node.PathInTree}: {label.Text}"));
            }
        }
        Assert.True(misfits.Count == 0, string.Join('\n', misfits));
    }

    [Fact]
    public void The_figures_of_the_picture_are_there_before_any_other_pack()
    {
        LaunchScene.Open();
        Steps(10);
        var figures = Screen.GetAll<Figure>().ToList();
        Assert.NotEmpty(figures);
        Assert.All(figures, static figure => Assert.NotNull(figure.Data?.Sprites));
    }

    [Fact]
    public void A_start_for_reviewers_waits_for_them()
    {
        LaunchScene.Open();
        // This comes before the first step, so the run begins with the review procedure, and the
        // loading window stays away until its button is pressed.
        ProcedureComponent.Instance.Configure(
            typeof(ProcedureReview).FullName!, [typeof(ProcedureReview).FullName!, typeof(ProcedureSplash).FullName!, typeof(ProcedureResourcesInit).FullName!, typeof(ProcedureStartGame).FullName!]);
        Steps(10);
        Assert.False(Scene.Find("LandscapeUILoading(Clone)").Exists());
        Click("Start", "UIReview(Clone)");
        Steps(3);
        Assert.False(Scene.Find("UIReview(Clone)").Exists());
        Assert.True(Screen.Find("SignIn")!.Active);
        Assert.False(Screen.Find("Clear")!.Active);
    }

    [Fact]
    public void A_file_can_bring_other_words()
    {
        var words = new LoadText();
        words.InitConfigData(new TextAsset("words", """{"Label_Btn_Ignore":"No"}"""u8.ToArray()));
        Assert.Equal(("No", "Confirm"), (words.Label_Btn_Ignore, words.Label_Btn_Update));
    }

    [Fact]
    public void A_sign_in_that_comes_before_anybody_waits_for_it_is_not_lost()
    {
        LaunchScene.Open();
        Steps(5);
        Click("Guest");
        Steps(5);
        SDKManager.instance!.sdkGooglePlay.googlePlayLoginSuccessEvent += _ => events.Add("login");
        // Subscribing raises nothing at once. The early sign-in is delivered in a later step, and
        // only once.
        Assert.Empty(events);
        Steps(3);
        Assert.Equal(["login"], events);
    }

    [Fact]
    public void A_refused_player_gets_another_try()
    {
        LaunchScene.Open();
        Steps(5);
        Click("Guest");
        GameEventMgr.Instance.Send(StringId.StringToHash("Purchase.OnLoginFailed"), 3);
        // No step lies between, so the failure is handled inside Send, and its code 3 appears in
        // the message.
        Assert.True(Screen.Find("SignIn")!.Active);
        Assert.Contains("(3)", Text("Message"));
        Click("Guest");
        Assert.False(Screen.Find("SignIn")!.Active);
    }

    [Fact]
    public void A_game_without_its_entry_says_so_and_lets_the_player_out()
    {
        File.Delete(Path.Combine(ContentFolder, "Entry", "GameEnter.template"));
        // The packs made by the constructor still hold the entry, so they have to be made again
        // without it.
        Pack();
        SaysThatFilesAreMissing();
    }

    [Theory]
    [InlineData("entry")]
    [InlineData("AssetBundleMeta.bin")]
    public void So_does_a_game_that_has_lost_a_file(string file)
    {
        File.Delete($"{FileSystem.StreamAssetBundlePath}/{file}");
        SaysThatFilesAreMissing();
    }

    /// <summary>
    /// The tests for missing files end here: within 80 steps the tip window must tell of the gap,
    /// and its button must end the run in the step after the click.
    /// </summary>
    private void SaysThatFilesAreMissing()
    {
        LaunchScene.Open();
        Steps(80);
        Assert.Equal(LoadText.Instance.Label_Load_Incomplete, Text("Description", "UILoadTip(Clone)"));
        Click("Update", "UILoadTip(Clone)");
        Host.Step();
        Assert.True(Host.IsOver);
    }

    [Fact]
    public void A_question_shows_its_buttons_and_closes_with_the_answer()
    {
        LoaderUtilities.ShowMessageBox("Again?", MessageShowType.TwoButton, LoadStyle.StyleEnum.Style_Retry, () => events.Add("yes"), () => events.Add("no"));
        var box = Scene.Find("UILoadTip(Clone)")!;
        Assert.Equal([true, true, false], new[] { "Ignore", "Package", "Update" }.Select(name => box.FindDeep(name)!.Active));
        Assert.Equal("Try again", box.FindDeep("Package")!.GetBelow<Label>()!.Text);
        Click("Ignore", box.Name);
        Assert.Equal(["no"], events);
        Assert.False(box.Exists());
        LoaderUtilities.ShowMessageBox("Well", MessageShowType.OneButton);
        // With no handler given, the click leaves a window of this name in the scene, with its
        // description emptied.
        Click("Update", "UILoadTip(Clone)");
        Assert.Equal("", Text("Description", "UILoadTip(Clone)"));
    }

    [Fact]
    public void A_style_can_also_place_and_hide_buttons()
    {
        const string button = """<+Button/><Panel name="Text"><+Label/></Panel>""";
        // The style names buttons by role, and the attributes of LoadStyle tie the roles to
        // panels: BtnOther is Else and BtnOK is Yes. Else stands last in the template and moves to
        // the front through its alignment, Yes is hidden, and No, which the style does not
        // mention, reads Cancel.
        Write("Test/Box.template", $"""
            <Panel name="Box">
              <+LoadStyle ignore="#No" update="#Yes" package="#Else"><styles>
                <item for="Style_Clear" button="BtnOther" text="Delete" align="Left"/><item for="Style_Clear" button="BtnOK" show="false"/>
              </styles></+LoadStyle>
              <Panel name="No">{button}</Panel><Panel name="Yes">{button}</Panel><Panel name="Else">{button}</Panel>
            </Panel>
            """);
        Pack();
        _ = ResourceComponent.Instance;
        var box = VexaResourcesLoader.Load("Test/Box.template")!;
        box.Get<LoadStyle>()!.SetStyle(LoadStyle.StyleEnum.Style_Clear);
        Assert.Equal(["Else", "No", "Yes"], box.Children.Select(static child => child.Name));
        Assert.Equal(["Delete", "Cancel"], box.Children.Where(static child => child.Active).Select(static child => child.GetBelow<Label>()!.Text));
    }

    [Fact]
    public void A_player_without_room_for_a_single_file_is_told_so()
    {
        var place = DataFolder;
        Directory.Delete(place, recursive: true);
        // A file now bears the name of the data folder, so nothing can be created beneath it.
        File.WriteAllText(place, "Something else lies here.");
        Restart();
        LoaderUtilities.ShowMessageBox(LoadText.Instance.Label_Storage_Error, MessageShowType.OneButton);
        Assert.Equal(LoadText.Instance.Label_Storage_Error, Text("Description", "UILoadTip(Clone)"));
    }

    [Fact]
    public void Starting_the_bar_again_replaces_the_first_start()
    {
        LoadingProgressMgr.Initialize();
        LoadingProgressMgr.Initialize();
        for (var task = LoadTaskType.Lanunch; task <= LoadTaskType.Complete; task++)
            LoadingProgressMgr.LoadTaskFinish(task);
        // The bar reaches its end in step 157. Checking on both sides of that step pins the pace,
        // so a first start that still ran along and changed it would be noticed.
        Steps(156);
        Assert.False(LoadingProgressMgr.isComplete);
        Steps(1);
        Assert.True(LoadingProgressMgr.isComplete);
    }

    /// <summary>
    /// The version in use is 1.2.0. Parts are compared as numbers, so 02 equals 2, but their count
    /// must match. 12.0 and 1.20 would pass if the dots were merely dropped, as all three give 120.
    /// </summary>
    [Theory]
    [InlineData("1.2.0", true)]
    [InlineData("1.02.0", true)]
    [InlineData("1.2", false)]
    [InlineData("12.0", false)]
    [InlineData("1.20", false)]
    public void Versions_are_compared_part_by_part(string version, bool isSame) =>
        Assert.Equal(isSame, GameConfig.Instance.EqualVersion(version));

    [Fact]
    public void A_damaged_version_file_gives_way_to_the_installed_one()
    {
        GameConfig.Instance.WriteResVersion(7, "abcdefgh");
        Restart();
        // The checksum comes back as its first five characters.
        Assert.Equal((7, 1, "abcde"), (GameConfig.Instance.ResId, GameConfig.Instance.BaseResId, GameConfig.Instance.Md5));
        // The JSON breaks off in the middle of a key and cannot be read, so the number falls back
        // from 7 to the installed 1.
        File.WriteAllText(FileSystem.ResourceRoot + "/version.json", "{\"BaseResV");
        Restart();
        Assert.Equal(1, GameConfig.Instance.ResId);
        GameConfig.Instance.WriteResVersion(0, "x");
        Assert.Equal(1, GameConfig.Instance.ResId);
    }

    [Fact]
    public void The_newest_version_that_is_due_brings_a_file()
    {
        // With 10 as the current number, folder 99 is not yet due. Folder 10 beats 2 only if the
        // names are compared as numbers, since as text 2 sorts after 10.
        foreach (var version in new[] { "2", "10", "99" })
        {
            Directory.CreateDirectory($"{FileSystem.ResourceRoot}/{version}_Version/Text");
            File.WriteAllText($"{FileSystem.ResourceRoot}/{version}_Version/Text/a.txt", version);
        }
        GameConfig.Instance.WriteResVersion(10, "x");
        Assert.Equal("10", File.ReadAllText(GameConfig.Instance.FilePath($"{FileSystem.ResourceRoot}/Text/a.txt")));
        Assert.Equal("b.txt", GameConfig.Instance.FilePath("b.txt"));
    }

    private void Click(string name, string window = "LandscapeUILoading(Clone)") =>
        Scene.Find(window)!.FindDeep(name)!.Get<Button>()!.Click();

    private string Text(string name, string window = "LandscapeUILoading(Clone)") =>
        Scene.Find(window)!.FindDeep(name)!.Get<Label>()!.Text;
}
