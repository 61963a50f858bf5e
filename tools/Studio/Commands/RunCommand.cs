using System.Diagnostics;
using System.Globalization;
using GameConfig;
using Vexa.Engine.Hosts;
using Vexa.Framework;
using Vexa.Game.Battle;
using Vexa.Game.Battle.Rules;
using Vexa.Game.Flow;
using Vexa.Game.Player;
using Vexa.Game.UI;
using VexaAOT;

namespace Vexa.Studio;

/// <summary>Lets a scripted player fight a chapter, and films it.</summary>
internal sealed class RunCommand : ICommand
{
    private const int FramesASecond = 48;

    public string Name => "run";

    public string Arguments => "CHAPTER [FOLDER] [--seconds N] [--every N] [--seed N]";

    public string Help => "has a scripted player fight a chapter and tells how it went; with a folder, takes a picture every few seconds";

    public int Run(string[] arguments)
    {
        var (seconds, every, seed, names) = (120, 5, 1, new List<string>());
        for (var i = 0; i < arguments.Length; i++)
        {
            if (arguments[i].StartsWith("--", StringComparison.Ordinal) && i + 1 < arguments.Length)
            {
                var number = int.Parse(arguments[i + 1], CultureInfo.InvariantCulture);
                _ = arguments[i++] switch { "--seconds" => seconds = number, "--every" => every = number, _ => seed = number };
            }
            else
            {
                names.Add(arguments[i]);
            }
        }
        if (names.Count is not (1 or 2))
        {
            Console.Error.WriteLine($"./studio run {Arguments}");
            return 2;
        }
        using var host = new HeadlessHost(new HostSettings { PackagedFolder = Baked.Packs });
        host.Drawing.IsOn = names.Count == 2;
        GameRun.Begin(host);
        var entry = Begin(host, int.Parse(names[0], CultureInfo.InvariantCulture), seed);
        var isPlayed = host.StepUntil(static () => GameState.IsStart, 20);
        if (isPlayed)
            Fight(host, seconds, every, names.ElementAtOrDefault(1));
        else
            Console.Error.WriteLine("The battle did not begin.");
        entry.OnLeave();
        GameRun.End();
        return isPlayed ? 0 : 1;
    }

    private static BattleEnter Begin(HeadlessHost host, int chapter, int seed)
    {
        VexaResourcesLoader.SetResourceHelper(host.Scene.Add("Resources").Add<DefaultResLoaderHelper>());
        TableManager.Instance.Active();
        LocalizationMgr.Instance.Active();
        IconMgr.Instance.Active();
        GameDataManager.Instance.InitData();
        GameDataManager.Instance.StartLogic();
        GameBattleSetting.Instance.Seed = seed;
        GameBattleManager.AutoBattle = true;
        GameDataManager.Instance.StartAreaChapterBattle(chapter, BattleType.Task, BattleDiff.Dif1);
        var entry = new BattleEnter();
        entry.OnEnter();
        return entry;
    }

    private static void Fight(HeadlessHost host, int seconds, int every, string? folder)
    {
        if (folder is not null)
            Directory.CreateDirectory(folder);
        var player = new ScriptedPlayer(host);
        var watch = Stopwatch.StartNew();
        var frame = 0;
        for (; frame < seconds * FramesASecond && !GameState.IsOver; frame++)
        {
            player.Act();
            host.Step();
            if (folder is not null && frame % (every * FramesASecond) == 0)
                File.WriteAllBytes(Path.Combine(folder, $"{frame / FramesASecond:000}.png"), host.TakePicture());
            if (frame % (10 * FramesASecond) == 0)
                Tell(frame / FramesASecond);
        }
        Tell(frame / FramesASecond);
        Console.WriteLine($"{watch.Elapsed.TotalMilliseconds / Math.Max(frame, 1):F2} ms a frame");
    }

    private static void Tell(int second)
    {
        var services = GameBattleManager.Instance.SceService;
        var hero = services.HeroService;
        Console.WriteLine($"{second,4} s  level {hero.Level}  health {hero.HeroAttributes.GetValue(AttrType.HP):F0}/{hero.HeroAttributes.GetValue(AttrType.MAX_HP):F0}  "
            + $"kills {services.StatisticsService.MonsterKills}  monsters {services.MonsterService.MonsterAmount}  coins {services.StatisticsService.Coin}");
    }
}
