using System.Diagnostics.CodeAnalysis;
using GameConfig;
using Newtonsoft.Json.Linq;
using Vexa.Engine;
using Vexa.Engine.Hosts;
using Vexa.Framework;
using Vexa.Game.Battle;
using Vexa.Game.Flow;
using Vexa.Game.Online;
using Vexa.Game.Player;
using Vexa.Game.UI;
using Vexa.Samples;
using VexaAOT;

namespace Vexa.Game.Tests.Player;

/// <summary>A player in a game without a screen, whose days pass as quickly as a test likes.</summary>
public abstract class PlayerFixture : IDisposable
{
    private readonly List<(string Table, string Row, int? Like)> addedRows = [];
    private HeadlessHost host;

    protected PlayerFixture()
    {
        // What fails once fails each time.
        (Chance.Shared, MathCommonFunction.General) = (new Chance(1), new Chance(1));
        MathCommonFunction.random.Seed(1);
        Begin([], TimeSpan.Zero);
    }

    protected static GameDataManager Player => GameDataManager.Instance;

    protected static PlayerModule Profile => Player.PlayerModule;

    protected static Tables Tables => TableManager.Instance.Config;

    protected static DateTime Now => ServerTimeMgr.Instance.GetNowTime();

    protected Clock Real => host.Scene.Clocks.Real;

    public void Dispose()
    {
        GameRun.End();
        host.Dispose();
        GC.SuppressFinalize(this);
    }

    /// <summary>What the back end would have of the player now.</summary>
    protected static Dictionary<string, string> Save()
    {
        ArchiveMgr.Instance.SaveArchive();
        var settings = SettingComponent.Instance;
        return settings.GetAllSettingNames().ToDictionary(static name => name, settings.GetString)!;
    }

    /// <summary>The game is killed and started again with a save, some time later.</summary>
    protected void Restart(Dictionary<string, string> save, TimeSpan later = default)
    {
        var now = TimeSpan.FromSeconds(Real.Now);
        GameRun.End();
        host.Dispose();
        Begin(save, now + later);
    }

    /// <summary>Begins anew as one of the saved players.</summary>
    protected void Load(string player) => Restart(SavedPlayers.Read(player, Now));

    /// <summary>Wins the chapter that comes next.</summary>
    protected static void WinChapter() => Player.AreaChapterModule.AddAreaChapterChallengeData(new SettleInfo
    {
        EchoInfo = new EchoInfo { Type = WarType.AreaChapter, Index = Player.AreaChapterModule.GetUnLockChapterId() }, Pass = true,
    });

    /// <summary>Wins one chapter after another until a door opens.</summary>
    protected static void WinUntil(FunctionUnlockMgr.FunctionType door)
    {
        while (!FunctionUnlockMgr.Instance.IsUnlocked(door))
            WinChapter();
    }

    /// <summary>The game runs for so long, step by step.</summary>
    protected void Play(double seconds) => host.StepSeconds(seconds);

    /// <summary>Time goes by while the game runs.</summary>
    protected void Pass(TimeSpan time)
    {
        Jump(time);
        host.StepSeconds(1.1);
    }

    /// <summary>It is later all at once, and nothing in the game has noticed yet.</summary>
    protected void Jump(TimeSpan time)
    {
        Real.Scale = time / TimeSpan.FromSeconds(Clocks.StepSeconds);
        host.Step();
        Real.Scale = 1;
    }

    /// <summary>Puts another row into a table, in the full form that the game reads: <c>like</c> an existing one, where that is given.</summary>
    protected void AddRow(string table, string row, int? like = null)
    {
        addedRows.Add((table.ToLowerInvariant(), row, like));
        TableManager.Instance.Load(ReadTable);
    }

    private string ReadTable(string file)
    {
        var text = ResMgr.Instance.GetStringFromAsset($"Text/ConfigJson/GroupA/{file}.txt")!;
        var news = addedRows.Where(added => added.Table == file).ToArray();
        if (news.Length == 0)
            return text;
        var rows = JArray.Parse(text);
        foreach (var (_, row, like) in news)
        {
            var made = (JObject?)rows.FirstOrDefault(known => (int?)known["ID"] == like)?.DeepClone() ?? [];
            made.Merge(JObject.Parse(row), new JsonMergeSettings { MergeArrayHandling = MergeArrayHandling.Replace });
            rows.Add(made);
        }
        return rows.ToString();
    }

    [MemberNotNull(nameof(host))]
    private void Begin(Dictionary<string, string> save, TimeSpan now)
    {
        host = new HeadlessHost(new HostSettings { Language = "en" });
        GameRun.Begin(host);
        Jump(now);
        foreach (var (name, text) in save)
            SettingComponent.Instance.SetString(name, text);
        VexaResourcesLoader.SetResourceHelper(host.Scene.Add("Resources").Add<DefaultResLoaderHelper>());
        TableManager.Instance.Active();
        if (addedRows.Count > 0)
            TableManager.Instance.Load(ReadTable);
        LocalizationMgr.Instance.Active();
        Player.InitData();
        Player.StartLogic();
    }
}
