using System.Globalization;
using GameConfig;
using GameConfig.Enum;
using GameConfig.External;
using Vexa.Engine;
using Vexa.Engine.Hosts;
using Vexa.Engine.UI;
using Vexa.Framework;
using Vexa.Game;
using Vexa.Game.Battle;
using Vexa.Game.Battle.Screens;
using Vexa.Game.Battle.Services;
using Vexa.Game.Flow;
using Vexa.Game.Lobby;
using Vexa.Game.Player;
using Vexa.Game.UI;
using Vexa.Server;

namespace Vexa.Studio;

/// <summary>One try at a chapter, or at a challenge while he stands there: how it went, how strong he was against a new hero and against the road's plan, the gold that he had not spent, and what his next three steps cost.</summary>
internal readonly record struct CareerTry(int Chapter, string Challenge, int Number, bool IsWon, RunNotes Notes, Strength Strength, double Gold, double Prices, int Day)
{
    /// <summary>All levels that he has paid for so far.</summary>
    public int Steps { get; init; }

    /// <summary>What still shone in town when he had seen all.</summary>
    public string[] Marks { get; init; } = [];

    public override string ToString() => string.Create(CultureInfo.InvariantCulture,
        $"{Chapter,4}{Challenge} try {Number} {(IsWon ? "won " : "LOST")} {Notes.Time:0} s, lost {Notes.Lost * 100:0} %, {Notes.HardestBlow * 100:0} % at once, lowest {Notes.LowestHealth * 100:0} %  damage x{Strength.Damage:0.0}, health x{Strength.Health:0.0}, {Strength.Share * 100:0} % of the plan  gold {Gold:0} of {Prices:0}  day {Day}  {Notes.Wounds}{(Marks.Length > 0 ? $"  still marked: {string.Join(", ", Marks)}" : "")}");
}

/// <summary>How much time somebody has for the game.</summary>
internal enum Pace
{
    /// <summary>Ten minutes on five days a week.</summary>
    Casual,

    /// <summary>Twenty minutes a day.</summary>
    Daily,

    /// <summary>More than an hour a day.</summary>
    Keen,
}

/// <summary>The whole game, played from its first start by somebody with habits in town, hands in the fights, and so much time a day.</summary>
internal sealed class Career : IDisposable
{
    private const string Key = "0123456789abcdefghijkl";

    /// <summary>Whoever stands before the same chapter for so long gives up.</summary>
    public const int MostDays = 7;
    private const int Tower = 1;
    private const int MostSecondsToOpen = 600;
    private const int MostSecondsOfAdvert = 60;

    /// <summary>So many fights tell how often he wins.</summary>
    private const int Enough = 12;

    /// <summary>Whoever has lost the same fight so often has had enough for today.</summary>
    private const int MostLosses = 3;

    /// <summary>Out of a fight that is over: home, or on along the way.</summary>
    private static readonly string[] waysOut = ["m_btn_exit", "m_btn_back", "m_btn_continue", "m_btn_Next", "m_btn_Back"];

    private readonly string folder = Directory.CreateTempSubdirectory("vexa-career").FullName;
    private readonly BackEnd server;
    private readonly HeadlessHost host;
    private readonly Townsman townsman;
    private readonly Skill skill;
    private readonly Skill firstSkill;
    private readonly Pace pace;
    private readonly int seed;
    private readonly int hero;
    private double secondsPlayed;
    private int lastOuting = -1;
    private int sinceFight;
    private string[] marks = [];
    private readonly FormerFights former;
    private bool hasSeenChallenges;
    private ServiceCenter? fought;

    /// <param name="first">Another's hands in the first try at each chapter; his own if left out.</param>
    /// <param name="hero">Who fights from the first chapter on; 0 for the first hero.</param>
    public Career(Habit habit, Skill skill, int seed, Skill? first = null, Pace pace = Pace.Daily, int hero = 0)
    {
        (this.skill, firstSkill, this.seed, this.pace, this.hero) = (skill, first ?? skill, seed, pace, hero);
        sinceFight = seed; // another career fights other chapters
        server = BackEnd.Start(new BackEndOptions { DataFolder = Path.Combine(folder, "server"), EnvelopeKey = Key }).GetAwaiter().GetResult();
        host = new HeadlessHost(new HostSettings { Language = "en", WritableFolder = Path.Combine(folder, "player"), PackagedFolder = Baked.Packs });
        host.Drawing.IsOn = false;
        former = new FormerFights(new Chance(seed));
        townsman = new Townsman(host, habit, new Chance(seed));
    }

    /// <summary>Really fights kings and one of so many chapters, and the day's challenges on one of so many days. The others go as the last ones did.</summary>
    public int OneOf { get; init; } = 1;

    /// <summary>He stands before a wall.</summary>
    public bool HasGivenUp { get; private set; }

    private static GameDataManager Player => GameDataManager.Instance;

    /// <summary>After the last chapter of hell there is no next one.</summary>
    private static bool IsAtEnd => Player.DataFieldModule.GetDataField(DataFieldName.ChapterPass) >= TableManager.Instance.Config.TbChapterMain.DataList.Count;

    /// <summary>Fights go twice as fast as soon as there is a button for it.</summary>
    private static double ShareSaved => Townsman.IsOpen(FunctionUnlockMgr.FunctionType.BattleTimer) ? 0.5 : 0;

    private double Now => host.Scene.Clocks.Real.Now;

    private int Today => (int)(Now / TimeSpan.SecondsPerDay);

    /// <summary>The first evening is a long one.</summary>
    private double SecondsToday => 60 * (pace, Today) switch
    {
        (Pace.Casual, 0) => 30,
        (Pace.Casual, _) => 10,
        (Pace.Daily, 0) => 75,
        (Pace.Daily, _) => 20,
        (_, 0) => 150,
        _ => 75,
    };

    /// <summary>Every try at every chapter up to the last one, or until he stands before a wall.</summary>
    /// <param name="challenges">What else he tries once its door is open and after each stage, as ./studio run calls it: once with another's hands, if he has them, and once with his own.</param>
    public IEnumerable<CareerTry> Play(int last, params string[] challenges)
    {
        Launcher.Start(host, server.Address, Key);
        Press("Guest");
        Press("Skip");
        FightOut();
        ChapterRun.SendOut(hero);
        var (chapter, number, arrived) = (0, 0, 0);
        while (true)
        {
            var next = Player.AreaChapterModule.GetUnLockChapterId();
            (chapter, number, arrived) = next == chapter ? (next, number + 1, arrived) : (next, 1, Today);
            GoAbout(hasLost: number > 1);
            HasGivenUp = Today - arrived >= MostDays;
            if (chapter > last || HasGivenUp || IsAtEnd)
                yield break;
            secondsPlayed += townsman.SecondsInTown;
            var hasHadEnough = number > 1 && number % MostLosses == 1;
            if (hasHadEnough)
                townsman.ChangeCards();
            if (hasHadEnough || secondsPlayed > SecondsToday)
                Sleep(hasLost: number > 1);
            foreach (var aside in IsTimeForChallenges(chapter, number) ? challenges.SelectMany(Take) : [])
                yield return aside with { Chapter = chapter };
            var row = TableManager.Instance.Config.TbAreaChapter[chapter];
            while (!Player.PlayerModule.Enegry.Cost(row.Enegry, ChangeReason.Cost))
                Sleep(hasLost: number > 1);
            marks = [.. townsman.LeftMarks];
            Player.ForgetRun();
            if (number == 1)
                sinceFight = (sinceFight + 1) % OneOf;
            // What a king leaves is to be had nowhere else.
            if (sinceFight > 0 && number <= MostLosses && chapter % 10 > 0 && former.KnowsOf(WarType.AreaChapter, Enough))
            {
                Repeat(new EchoInfo { Type = WarType.AreaChapter, Index = chapter, Tag = BattleType.Def, Dif = (BattleDiff)row.Difficulty, MapID = row.MapIDs[0] });
                continue;
            }
            Player.StartAreaChapterBattle(chapter, BattleType.Def, (BattleDiff)row.Difficulty);
            yield return Fight(number);
            while (!IsHome())
                yield return Fight(1);
        }
    }

    /// <summary>Looks after everything in town. An ordinary day has its challenge, to which a mark leads, and besides a floor of the tower and the coin rush.</summary>
    private void GoAbout(bool hasLost)
    {
        if (lastOuting != Today && Townsman.IsOpen(FunctionUnlockMgr.FunctionType.Challenge))
        {
            lastOuting = Today;
            var (rows, daily) = (TableManager.Instance.Config, Player.DaliyChallengeModule);
            if (daily.EnableChallenge())
                GoOut(WarType.DayChallenge, daily.HighestOpen.ID, static () => Player.StartDaliyChallengeBattle(Player.DaliyChallengeModule.HighestOpen.ID - 1));
            if (EndlessChallengeModule.GetCfgBylayer(Tower, Player.EndlessChallengeModule.EndlessPassLayer(Tower)) is { } floor && Player.CostProp(floor.CastItem[0].PropID, floor.CastItem[0].Count, ChangeReason.Normal))
                GoOut(WarType.EndLess, floor.ID, () => Player.StartEndlessBattle(floor, BattleType.Def));
            GoOut(WarType.CoinChallenge, 1, () => Player.StartCoinChallenge(rows.TbActivityChallenge.DataList[0]));
        }
        while (!townsman.Visit(hasLost))
            FightOut();
    }

    private void GoOut(WarType kind, int index, Action start)
    {
        if (Today % OneOf > 0 && former.KnowsOf(kind))
        {
            Repeat(new EchoInfo { Type = kind, Index = index });
            return;
        }
        start();
        FightOut();
    }

    private void FightOut()
    {
        do
            Fight(1);
        while (!IsHome());
    }

    private void Repeat(EchoInfo fight)
    {
        secondsPlayed += former.Repeat(fight) * (1 - ShareSaved);
        // He comes home anew, and the town marks what there is to do now.
        var before = UIManager.Instance.GetWindow<LandscapeMainLobbyView>();
        GameEventMgr.Instance.Send(GameEnterEvent.OnChangeEnter, GameEnterDefine.Lobby);
        Wait(() => UIManager.Instance.GetWindow<LandscapeMainLobbyView>() is { } town && town != before && UIManager.Instance.GetWindow<LandscapeBattleLoadingView>() is null);
        host.StepSeconds(1);
    }

    /// <summary>One try with another's hands, if he has them, and one with his own.</summary>
    private IEnumerable<CareerTry> Take(string challenge)
    {
        for (var number = firstSkill == skill ? 2 : 1; number <= 2; number++)
        {
            Player.ForgetRun();
            ChapterRun.Begin(challenge);
            yield return Fight(number) with { Challenge = $" {challenge}" };
            while (!IsHome())
                Fight(number);
        }
    }

    /// <summary>When their door opens, and after each stage.</summary>
    private bool IsTimeForChallenges(int chapter, int number)
    {
        if (number > 1 || !Townsman.IsOpen(FunctionUnlockMgr.FunctionType.Challenge))
            return false;
        var isNew = !hasSeenChallenges;
        hasSeenChallenges = true;
        return isNew || chapter % 10 == 1;
    }

    /// <summary>Until the next day on which he has time.</summary>
    private void Sleep(bool hasLost)
    {
        var day = Today + 1;
        if (pace == Pace.Casual && day % 7 > 4)
            day += 7 - day % 7;
        Pass(day * TimeSpan.SecondsPerDay + 1 - Now);
        host.StepSeconds(2);
        secondsPlayed = 0;
        GoAbout(hasLost);
    }

    public void Dispose()
    {
        GameRun.End();
        host.Dispose();
        server.DisposeAsync().AsTask().GetAwaiter().GetResult();
        Directory.Delete(folder, recursive: true);
    }

    private CareerTry Fight(int number)
    {
        Wait(static () => (GameState.IsStart || UIManager.Instance.GetWindow<LandscapeSelectSkillView>() is not null) && UIManager.Instance.GetWindow<LandscapeBattleLoadingView>() is null);
        fought = GameBattleManager.Instance.SceService;
        var chapter = fought.OutSideAttributeInfo.EchoInfo.Index;
        var (strength, gold, prices) = (ChapterRun.Strength, Player.PlayerModule.GoldCoin.Value, Townsman.PricesOfSteps.Order().Take(3).Sum());
        var player = new ScriptedPlayer(host, number == 1 ? firstSkill : skill, 1000 * seed + 10 * chapter + number);
        var notes = new RunNotes();
        while (!ChapterRun.IsWon && (!ChapterRun.IsLost || (number > MostLosses && GetUp())))
        {
            player.Act();
            host.Step();
            notes.Look();
        }
        player.LetGo();
        var isWon = ChapterRun.IsWon;
        former.Add(fought, isWon);
        secondsPlayed += notes.TimeWithReading - notes.Time * ShareSaved;
        return new CareerTry(chapter, "", number, isWon, notes, strength, gold, prices, Today + 1) { Steps = Townsman.StepsSoFar, Marks = marks };
    }

    /// <summary>Whoever has lost the same fight again and again takes the way back up that costs an advert. There is one in each fight.</summary>
    private bool GetUp()
    {
        if (UIManager.Instance.GetWindow<LandscapeHeroDieView>() is not { } offer)
            return false;
        offer.Node.FindDeep("m_btn_ad")!.Get<Button>()!.Click();
        return host.StepUntil(static () => !ChapterRun.IsLost, MostSecondsOfAdvert);
    }

    /// <summary>Presses whatever leads on from the end of a fight: mostly home, but now and then into the next one.</summary>
    private bool IsHome()
    {
        while (UIManager.Instance.GetWindow<LandscapeMainLobbyView>() is null)
        {
            host.StepSeconds(1);
            if (GameState.IsStart && GameBattleManager.Instance?.SceService is { } next && next != fought)
                return false;
            // After a tower's floor he could also climb on.
            host.Scene.FindAll<Button>().Where(static button => button.Interactable && LeadsOut(button.Node)).MinBy(static button => button.Node.Name == "m_btn_continue")?.Click();
        }
        host.StepSeconds(1);
        return true;
    }

    private static bool LeadsOut(Node button) =>
        waysOut.Contains(button.Name) || (button.Name == "m_btn_Main" && button.Parent?.Find("m_go_Open") is { Active: true });

    private void Press(string name)
    {
        Wait(() => host.Scene.Find(name) is not null);
        host.StepSeconds(1);
        host.Scene.Find(name)!.Get<Button>()!.Click();
    }

    /// <summary>What is loaded meanwhile needs its own time, however fast the steps are.</summary>
    private void Wait(Func<bool> isThere)
    {
        for (var second = 0; !host.StepUntil(isThere, 1); second++)
        {
            if (second == MostSecondsToOpen)
                throw new InvalidOperationException("The next part of the game did not open.");
            Thread.Sleep(10);
        }
    }

    /// <summary>Time goes by in which nothing happens.</summary>
    private void Pass(double seconds)
    {
        var clock = host.Scene.Clocks.Real;
        clock.Scale = Math.Max(0, seconds) / Clocks.StepSeconds;
        host.Step();
        clock.Scale = 1;
        host.Step();
    }
}
