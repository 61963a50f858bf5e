/*
 * Measures battles in two ways. Measure holds one fight at a fixed size, once plain and once with
 * TakeAll's build: before each step it heals the hero and has Fill replace missing monsters and
 * shots. MeasurePauses instead plays chapter after chapter untouched and looks for single long
 * steps. The first way runs while a OneCore is held, the second after it is released.
 */
using System.Diagnostics;
using System.Globalization;
using System.Numerics;
using GameConfig;
using GameConfig.Enum;
using Vexa.Engine;
using Vexa.Framework;
using Vexa.Game.Battle;
using Vexa.Game.Battle.Rules;
using Vexa.Game.Flow;

namespace Vexa.Studio;

/// <summary>
/// A real battle with all its rules, on one core: a thousand monsters that touch, cast and drop, and two thousand of the hero's
/// shots that hit, burn, chill and poison them. Whoever falls and whatever is spent is replaced.
/// </summary>
internal sealed class BattleBenchmark : IBenchmark
{
    private const int Monsters = 1000;
    private const int Chapter = 1;
    private const int MagnetEvery = 48;
    private const int MostStars = 3;
    private const int MostSkills = 6;
    private const int MostPets = 4;
    /// <summary>
    /// The highest id that is counted. It must not be below an id in the list of shots, because
    /// Fill uses those ids as indexes into counts.
    /// </summary>
    private const int LastShot = 16;

    /// <summary>Ice shards, fireballs, blades that come back, poison clouds; and how many of them there are.</summary>
    private static readonly (int Id, int Count)[] shots = [(14, 900), (11, 700), (12, 300), (16, 100)];

    /// <summary>
    /// One array for all steps, emptied by each Fill, so that counting makes no garbage within the
    /// measured time.
    /// </summary>
    private readonly int[] counts = new int[LastShot + 1];

    public string Name => "battle";

    private static GameBattleManager Battle => GameBattleManager.Instance;

    public void Run(BenchmarkReport report)
    {
        using (new OneCore())
        {
            Measure(report, static () => { }, "");
            Measure(report, TakeAll, "heaviest build");
        }
        MeasurePauses(report);
    }

    private void Measure(BenchmarkReport report, Action prepare, string variant)
    {
        using var run = new ChapterRun($"{Chapter}", Skill.Fair, seed: 1, isFilmed: true);
        // The build is taken before the wave begins and before the hero's health is set below.
        prepare();
        GameEventMgr.Instance.Send(BattleEvent.ChangeProcedure, GameProcedureDefine.WaveMonster);
        var hero = Battle.SceService.HeroService.HeroAttributes;
        hero.SetValue(AttrType.EXT_PRE_EXP, -1f);
        hero.SetValue(AttrType.BASE_HP, 1e9f);
        // The new base health has to be worked into the maximum first, as each step sets the
        // health to that maximum. With a billion refilled every time, the hero outlasts the
        // measurement.
        hero.UpdateValue(AttrType.MAX_HP);
        // Both live on from call to call: the magnet first comes at call 48, then at 96. The seed
        // is the same for each variant.
        var (step, luck) = (0, new Chance(1));
        report.Measure(() =>
        {
            hero.SetValue(AttrType.HP, hero.GetValue(AttrType.MAX_HP));
            // He picks up what they leave, as somebody does who walks about.
            if (++step % MagnetEvery == 0)
                hero.SetValue(AttrType.MAGNET, (float)(InItemType.EXP | InItemType.COIN));
            // Filling comes before the step, so each step starts with the full number; its cost is
            // part of the measured time.
            Fill(luck);
            run.Step();
        }, warmUp: 500, runs: 1000, variant);
    }

    /// <summary>All cards awake, six active skills at the top, four pets.</summary>
    private static void TakeAll()
    {
        var (services, rows) = (Battle.SceService, TableManager.Instance.Config);
        foreach (var skill in services.SkillGroupService.SkillGroupPool.Where(static unit => unit.Config().Type.HasFlag(SkillGroupType.NORMAL)).Take(MostSkills).ToArray())
        {
            // Learns the skill up to its last level. The loop relies on Learn to move Next on.
            while (skill.Next < skill.Config().Group.Length)
                services.SkillGroupService.Learn(skill);
        }
        services.MagicCardService.ActiveOneCard(rows.TbMagicCardList.DataList.Select(static card => card.ID), MostStars);
        var hero = services.HeroService.heroEntity;
        foreach (var pet in rows.InFollower.DataList.Take(MostPets))
            Battle.CreateFollower(pet.ID, services.HeroService.HeroPosition, hero, hero, hero, out _);
    }

    /// <summary>Ten minutes of ordinary play, without a moment at which it hangs.</summary>
    private static void MeasurePauses(BenchmarkReport report)
    {
        // Waits until the compiling ahead is done, so that it does not run beside the steps
        // measured below.
        GameEnter.CompileAhead().Join();
        EarlyCompiler.Start([], typeof(BattleBenchmark).Assembly).Join();
        var (times, worked) = (new List<double>(), new List<double>());
        // A chapter that ends early is followed by the next, with seed and chapter rising
        // together: seed 1 plays chapter 2, seed 2 chapter 3. The last is cut off once ten minutes
        // of steps are gathered.
        for (var seed = 1; times.Count < 600 * Clocks.StepsPerSecond; seed++)
        {
            using var run = new ChapterRun($"{Chapter + seed}", Skill.Fair, seed, isFilmed: true);
            while (!run.IsOver && times.Count < 600 * Clocks.StepsPerSecond)
            {
                // Two clocks run over the same step: the elapsed time includes waiting for the
                // processor, the thread's own time does not. A gap between them points to a delay
                // from outside the thread.
                var (own, start) = (ThreadClock.Now, Stopwatch.GetTimestamp());
                run.Step();
                times.Add(Stopwatch.GetElapsedTime(start).TotalMilliseconds);
                worked.Add(ThreadClock.Now - own);
            }
        }
        report.Say(string.Create(CultureInfo.InvariantCulture, $"longest step {times.Max():0.0} ms, {times.Count(static time => time > 10)} above 10 ms; longest on the processor {worked.Max():0.0} ms"), "ten minutes");
    }

    private void Fill(Chance luck)
    {
        var place = Battle.SceService.HeroService.HeroPosition;
        ChapterRun.Crowd(Monsters, luck);
        var hero = Battle.SceService.HeroService.heroEntity;
        Array.Clear(counts);
        foreach (var shot in Battle.EcsCache.BulletCache.All)
        {
            // Binds the id and tests it in one go; shots with higher ids are left uncounted, as
            // counts has no place for them.
            if (Battle.EcsCache.BulletCache.Get(shot).id is var id and <= LastShot)
                counts[id]++;
        }
        foreach (var (id, count) in shots)
        {
            // With 880 ice shards in flight, 20 are added to make 900. With more than 900 the
            // number is negative and none is added.
            for (var missing = count - counts[id]; missing > 0; missing--)
            {
                var attributes = Battle.SceService.BulletService.NewAttributes(id);
                attributes.direction = MathCommonFunction.Direction(luck.Between(0, MathF.Tau));
                // The place is drawn apart from the direction of flight, so shots fly every which
                // way. As the distance is drawn evenly, they lie denser near the hero.
                attributes.position = place + MathCommonFunction.Direction(luck.Between(0, MathF.Tau)) * luck.Between(0, 9);
                Battle.CreateBullet(id, hero, hero, hero, 1, ref attributes);
            }
        }
    }
}
