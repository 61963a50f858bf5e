/*
 * Plays through the lobby with a full bag and notes the slowest step under each label. Run makes a
 * new save for each round, and Play loads it into a fresh host and goes through the pages in a
 * fixed order, since later parts work on the bag that earlier ones leave. All timing goes through
 * Time, which steps the shared host and writes to the shared table of longest steps. Run then
 * reports for each label the best round beside the first one.
 */
using System.Globalization;
using GameConfig;
using GameConfig.Enum;
using Vexa.Engine;
using Vexa.Engine.Hosts;
using Vexa.Engine.UI;
using Vexa.Framework;
using Vexa.Game.Flow;
using Vexa.Game.Lobby;
using Vexa.Game.Online;
using Vexa.Game.Player;
using Vexa.Game.UI;
using Vexa.Samples;
using VexaAOT;

namespace Vexa.Studio;

/// <summary>Whatever a player does with a year's gear, and the longest step that each thing takes: over 20 ms it stutters.</summary>
internal sealed class BagBenchmark : IBenchmark
{
    private const int Rounds = 4;

    /// <summary>
    /// Holds one round only, in milliseconds by label. Calls of Time with the same label share an
    /// entry, and the slowest of them stays.
    /// </summary>
    private readonly Dictionary<string, double> longest = [];
    /// <summary>
    /// Play sets this anew in each round and disposes of it on return, so Time and the page methods
    /// work only while Play runs.
    /// </summary>
    private HeadlessHost host = null!;

    public string Name => "bag";

    private static GameDataManager Player => GameDataManager.Instance;

    private static EquipmentModule Bag => Player.EquipmentAndBagModule;

    public void Run(BenchmarkReport report)
    {
        var (first, least) = (new Dictionary<string, double>(), new Dictionary<string, double>());
        for (var round = 0; round < Rounds; round++)
        {
            longest.Clear();
            Play(MakeSave());
            foreach (var (what, time) in longest)
            {
                first.TryAdd(what, time);
                // Takes the least of the rounds' longest steps, which leaves out chance delays.
                // Rounds of 30, 22, 25 and 21 ms are reported as 21 ms, the first time 30 ms.
                least[what] = Math.Min(time, least.GetValueOrDefault(what, double.MaxValue));
            }
        }
        foreach (var (what, time) in least)
            report.Say(string.Create(CultureInfo.InvariantCulture, $"{time:0.0} ms, the first time {first[what]:0.0} ms"), $"{what}:");
    }

    /// <summary>
    /// Builds the save in a game of its own, so that none of this work is timed. It fills the bag,
    /// arms the heroes, has the modules save, and copies all settings out as text before the game
    /// ends.
    /// </summary>
    private static Dictionary<string, string> MakeSave()
    {
        using var host = new HeadlessHost(new HostSettings { PackagedFolder = Baked.Packs });
        Begin(host);
        SavedPlayers.Enter(SavedPlayers.Rich, ServerTimeMgr.Instance.GetNowTime());
        Start();
        FullBag.Fill();
        foreach (var hero in Player.HeroModule.HeroList.Reverse().ToArray())
        {
            Player.HeroModule.InviteHero(hero.ID);
            // Exists is used for what it does on the way: it tries weapon after weapon and stops
            // at the first that can be worn. ToList takes a copy first, so wearing a piece cannot
            // disturb the walk through the bag.
            Bag.EquipmentInfoDic.Values.Where(static piece => EquipmentHelper.GetBackpackTypeByID(piece.ID) == BackpackType.Weapons).ToList()
                .Exists(static piece => Bag.WearEquipment(piece.UID, BackpackType.Weapons) == ErrorCode.Success);
        }
        Player.SaveModuleData();
        var settings = SettingComponent.Instance;
        var save = settings.GetAllSettingNames().ToDictionary(static name => name, settings.GetString);
        GameRun.End();
        return save!;
    }

    /// <summary>
    /// The resource helper is a component in the host's scene, and the loader has to have it before
    /// the content is loaded.
    /// </summary>
    private static void Begin(HeadlessHost host)
    {
        GameRun.Begin(host);
        VexaResourcesLoader.SetResourceHelper(host.Scene.Add("Resources").Add<DefaultResLoaderHelper>());
        GameStart.LoadContent();
    }

    /// <summary>
    /// Kept apart from Begin because a save has to be put in place between the two; Play also times
    /// this part alone.
    /// </summary>
    private static void Start()
    {
        Player.InitData();
        Player.StartLogic();
    }

    private void Play(Dictionary<string, string> save)
    {
        using var playing = host = new HeadlessHost(new HostSettings { Width = 1440, Height = 720, PackagedFolder = Baked.Packs });
        host.Drawing.IsOn = true;
        // Each round starts from the same seed, so that the rounds can be compared.
        Chance.Shared = new Chance(1);
        Begin(host);
        // The settings must be in place before Start, which is timed as the reading of the save.
        foreach (var (name, text) in save)
            SettingComponent.Instance.SetString(name, text);
        Time("start: reads the save", Start, 0);
        VexaResourcesLoader.PreLoad($"Prefab/UI/Lobby/View/{nameof(LandscapeEquipmentView)}{AssetEndings.Template}");
        LiteServiceMgr.Instance.RegistService<EquipAutoWearSerivce>();
        LiteServiceMgr.Instance.RegistService<FunctionItemService>();
        LiteServiceMgr.Instance.StartUp();
        Time("start: opens the lobby", static () => UIManager.Instance.ShowWindow<LandscapeMainLobbyView>(Sample.Fill), 3);

        SeePages();
        Forge();
        TakeApart();
        Gain();
        Save();
        UIManager.Instance.CloseAllWindows();
        GameRun.End();
    }

    private void SeePages()
    {
        var page = Open<LandscapeEquipmentView>("bag: opens");
        var list = page.Node.FindDeep("m_list_Bag")!.Get<ListView>()!;
        // The three labels follow from the number of clicks on the one button; another click in
        // between would put the times under the wrong names.
        Click(page, "m_btn_Sort", "bag: by place");
        Click(page, "m_btn_Sort", "bag: by level");
        Click(page, "m_btn_Sort", "bag: by quality");
        Scroll("bag: scrolls", list);
        Toggle(page, "m_toggle_Gem", "bag: gems");
        Click(page, "m_btn_Sort", "bag: gems the other way");
        Toggle(page, "m_toggle_Material", "bag: materials");
        Toggle(page, "m_toggle_Equip", "bag: gear again");
        // Needs a belt that nobody wears, or First throws. The piece is raised and worn further
        // down.
        var other = Bag.EquipmentInfoDic.Values.First(static piece => EquipmentHelper.GetBackpackTypeByID(piece.ID) == BackpackType.Belt && !EquipmentHelper.EquipmentItemIsWear(piece.UID)).UID;
        Time("piece: its page opens", () => ShowPropMgr.Instance.ShowProp(ShowPropType.Equipment, other));
        var info = UIManager.Instance.GetWindow<LandscapeEquipmentInfoView>()!;
        Click(info, "m_btn_Upgrade", "piece: raised");
        Click(info, "m_btn_Equipt", "piece: worn");
        page.Close();
        // Steps taken directly on the host are not timed; they let the closing pass before the
        // next page opens.
        host.StepSeconds(0.5);
    }

    private void Forge()
    {
        var page = Open<LandscapeEquipmentSyntheticView>("forge: opens");
        var list = page.Node.FindDeep("m_list_ItemPanel")!.Get<ListView>()!;
        Scroll("forge: scrolls", list);
        // Scrolling ends at the bottom, so the list goes back to its start before its first three
        // cells are clicked.
        list.GoTo(0);
        for (var i = 0; i < 3; i++)
            Time("forge: choosing", () => list.ShownCell(i)!.GetBelow<Button>()!.Click());
        Click(page, "m_btn_Synthetic", "forge: one");
        // The question may or may not come up; if it does, its answer counts under the same label
        // as the click before.
        if (UIManager.Instance.GetWindow<SynthesisConfirmView>() is { } question)
            Click(question, "m_btn_Confirm", "forge: one");
        host.StepSeconds(3);
        UIManager.Instance.CloseWindow<LandscapeEquipmentSyntheticResultView>();
        host.StepSeconds(0.5);
        Click(page, "m_btn_SynOneClick", "forge: all in one go");
        // Does nothing itself and only watches the ten seconds of steps after the click. The
        // reward window must be open by their end, because the next line closes it without a check
        // for null.
        Time("forge: what came of it", static () => { }, 10);
        Time("forge: taken", static () => UIManager.Instance.GetWindow<LandscapePropRewardView>()!.Close());
        page.Close();
        host.StepSeconds(0.5);
    }

    private void TakeApart()
    {
        // The numbers are copied out before the first piece is taken apart, since the bag changes
        // in the loop. Fewer than ten matching pieces simply make fewer rounds.
        var pieces = Bag.EquipmentInfoDic.Values.Where(static piece => piece.Quality >= PropQuality.Purple && !EquipmentHelper.EquipmentItemIsWear(piece.UID)).Select(static piece => piece.UID).Take(10).ToArray();
        foreach (var piece in pieces)
        {
            Time("apart: asks", () => UIManager.Instance.ShowWindow<LandscapeEquipmentDisassembleView>(window => window.Show(piece)));
            Click(UIManager.Instance.GetWindow<LandscapeEquipmentDisassembleView>()!, "m_btn_Confirm", "apart: done");
            host.StepSeconds(1);
            UIManager.Instance.GetWindow<LandscapePropRewardView>()?.Close();
            host.StepSeconds(0.5);
        }
    }

    private void Gain()
    {
        Player.AddProp((int)PropDefine.Diamonds, 1_000_000);
        host.StepSeconds(0.5);
        var draws = Player.ShopModule.DrawCardPart;
        var pool = ShopModuleDrawCard.GetPoolIDByType(DrawCardPoolType.PurplePool);
        Time("chests: ten", () =>
        {
            // Throws when the draw is refused, so that a failed draw is not reported as a quick
            // one.
            if (!draws.DrawCardByDiamonds(pool, 1))
                throw new InvalidOperationException("No chest opens.");
            LandscapeDrawCardRewardView.Open<LandscapeDrawCardRewardView>();
        });
        UIManager.Instance.CloseWindow<LandscapeDrawCardRewardView>();
        host.StepSeconds(2);
        // Copied before the timing starts: the copying is not counted, and the bag can grow while
        // the pieces are added. The event goes out once, after the last piece.
        SettlePropInfo[] found = [.. Bag.EquipmentInfoDic.Values.Take(20).Select(static piece => new SettlePropInfo(piece.ID, 1, piece.Quality))];
        Time("home with 20 pieces", () =>
        {
            foreach (var piece in found)
                Player.AddProp(piece.PropID, 1, piece.Quality, ChangeReason.Settle);
            GameEventMgr.Instance.Send(LobbyEventDefine.EquipmentCountAddEvnet);
        });
    }

    private void Save()
    {
        Time("red marks", Bag.UpdateValue, 0);
        // Collecting comes before packing, and each is timed with a single step.
        Time("save: collects", Player.SaveModuleData, 0);
        Time("save: packs", static () => ArchiveMgr.Instance.GetDeserializeByte(), 0);
    }

    private T Open<T>(string what) where T : UIWindow, new()
    {
        Time(what, static () => UIManager.Instance.ShowWindow<T>());
        return UIManager.Instance.GetWindow<T>()!;
    }

    /// <summary>
    /// The button is looked up before Time is called, so only the click is timed. Toggle looks up
    /// inside its action, and there the search counts too.
    /// </summary>
    private void Click(UIWindow window, string button, string what) => Time(what, window.Node.FindDeep(button)!.Get<Button>()!.Click);

    private void Toggle(UIWindow window, string toggle, string what) => Time(what, () => window.Node.FindDeep(toggle)!.Get<Toggle>()!.IsOn = true);

    private void Scroll(string what, ListView list)
    {
        // Goes from 1 at the top to 0 at the bottom in two seconds' worth of steps, both ends
        // included. Each position is timed with one step, and the slowest stays.
        var steps = 2 * Clocks.StepsPerSecond;
        for (var i = 0; i <= steps; i++)
            Time(what, () => list.View.VerticalPosition = 1 - (float)i / steps, 0);
    }

    /// <summary>Does something, and looks at the steps that follow.</summary>
    private void Time(string what, Action action, double seconds = 0.75)
    {
        // The action and the step right after it count as one time, because a player would wait
        // for both together.
        var start = ThreadClock.Now;
        action();
        host.Step();
        var time = ThreadClock.Now - start;
        // A broken count is rounded up: at 50 steps a second, 0.75 seconds give 37.5 and so 38
        // further steps.
        for (var steps = seconds * Clocks.StepsPerSecond; steps > 0; steps--)
        {
            start = ThreadClock.Now;
            host.Step();
            time = Math.Max(time, ThreadClock.Now - start);
        }
        longest[what] = Math.Max(time, longest.GetValueOrDefault(what));
    }
}
