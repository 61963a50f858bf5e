using System.Globalization;
using GameConfig;
using Vexa.Engine;
using Vexa.Engine.Hosts;
using Vexa.Engine.UI;
using Vexa.Framework;
using Vexa.Game;
using Vexa.Game.Battle;
using Vexa.Game.Battle.Rules;
using Vexa.Game.Flow;
using Vexa.Game.Lobby;
using Vexa.Game.Player;
using Vexa.Game.UI;
using Vexa.Server;

namespace Vexa.Studio;

/// <summary>One try at a chapter: how it went, how strong he was (1 is what the chapter expects), and the gold that he had not spent.</summary>
internal readonly record struct CareerTry(int Chapter, int Number, bool IsWon, float Seconds, float Lost, float Damage, float Health, double Gold, double Hours)
{
    public override string ToString() => string.Create(CultureInfo.InvariantCulture,
        $"{Chapter,4} try {Number} {(IsWon ? "won " : "LOST")} {Seconds:0} s, lost {Lost * 100:0} %  damage {Damage * 100:0} %, health {Health * 100:0} % of the plan  gold {Gold:0}  after {Hours:0.0} h");
}

/// <summary>The whole game, played from its first start by somebody with habits in town and hands in the fights.</summary>
internal sealed class Career : IDisposable
{
    private const string Key = "0123456789abcdefghijkl";
    private const int MostTries = 10;

    private static readonly string[] waysHome = ["m_btn_exit", "m_btn_back", "m_btn_continue"];

    private readonly string folder = Directory.CreateTempSubdirectory("vexa-career").FullName;
    private readonly BackEnd server;
    private readonly HeadlessHost host;
    private readonly Townsman townsman;
    private readonly Skill skill;
    private readonly int seed;

    public Career(Habit habit, Skill skill, int seed)
    {
        (this.skill, this.seed) = (skill, seed);
        townsman = new Townsman(habit, new Chance(seed));
        server = BackEnd.Start(new BackEndOptions { DataFolder = Path.Combine(folder, "server"), EnvelopeKey = Key }).GetAwaiter().GetResult();
        host = new HeadlessHost(new HostSettings { Language = "en", WritableFolder = Path.Combine(folder, "player"), PackagedFolder = Baked.Packs });
        host.Drawing.IsOn = false;
    }

    private static GameDataManager Player => GameDataManager.Instance;

    private double Now => host.Scene.Clocks.Real.Now;

    /// <summary>Every try at every chapter up to the last one, or until he stands before a wall.</summary>
    public IEnumerable<CareerTry> Play(int last)
    {
        Launcher.Start(host, server.Address, Key);
        Press("Guest");
        Press("Skip");
        Fight(0, 1);
        GoHome();
        var number = 0;
        for (var chapter = 0; number < MostTries;)
        {
            var next = Player.AreaChapterModule.GetUnLockChapterId();
            (chapter, number) = (next, next == chapter ? number + 1 : 1);
            townsman.Visit(hasLost: number > 1);
            Pass(townsman.SecondsInTown);
            if (chapter > last)
                yield break;
            var row = TableManager.Instance.Config.TbAreaChapter[chapter];
            while (!Player.PlayerModule.Enegry.Cost(row.Enegry, ChangeReason.Cost))
                Pass(TimeSpan.FromMinutes(8).TotalSeconds);
            Player.ForgetRun();
            Player.StartAreaChapterBattle(chapter, BattleType.Def, (BattleDiff)row.Difficulty);
            yield return Fight(chapter, number);
            GoHome();
        }
    }

    public void Dispose()
    {
        GameRun.End();
        host.Dispose();
        server.DisposeAsync().AsTask().GetAwaiter().GetResult();
        Directory.Delete(folder, recursive: true);
    }

    private CareerTry Fight(int chapter, int number)
    {
        Wait(static () => GameState.IsStart && UIManager.Instance.GetWindow<LandscapeBattleLoadingView>() is null);
        var (damage, health) = ChapterRun.Strength;
        var gold = Player.PlayerModule.GoldCoin.Value;
        var player = new ScriptedPlayer(host, skill, 1000 * seed + 10 * chapter + number);
        var notes = new RunNotes();
        while (!ChapterRun.IsWon && !ChapterRun.IsLost)
        {
            player.Act();
            host.Step();
            notes.Look();
        }
        player.LetGo();
        var isWon = ChapterRun.IsWon;
        Pass(notes.TimeWithReading - notes.Time);
        return new CareerTry(chapter, number, isWon, notes.Time, notes.Lost, damage, health, gold, Now / 3600);
    }

    /// <summary>Presses whatever leads on from the end of a fight.</summary>
    private void GoHome()
    {
        while (UIManager.Instance.GetWindow<LandscapeMainLobbyView>() is null)
        {
            host.StepSeconds(1);
            host.Scene.FindAll<Button>().FirstOrDefault(static button => button.Interactable && waysHome.Contains(button.Node.Name))?.Click();
        }
        host.StepSeconds(1);
    }

    private void Press(string name)
    {
        Wait(() => host.Scene.Find(name) is not null);
        host.StepSeconds(1);
        host.Scene.Find(name)!.Get<Button>()!.Click();
    }

    private void Wait(Func<bool> isThere)
    {
        if (!host.StepUntil(isThere, 60))
            throw new InvalidOperationException("The next part of the game did not open.");
    }

    /// <summary>Time goes by in which nothing happens.</summary>
    private void Pass(double seconds)
    {
        var clock = host.Scene.Clocks.Real;
        clock.Scale = seconds / Clocks.StepSeconds;
        host.Step();
        clock.Scale = 1;
        host.Step();
    }
}
