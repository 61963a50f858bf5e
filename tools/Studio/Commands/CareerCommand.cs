/*
 * Plays a scripted career up to a chapter and tells how it went. Run reads the habit and the
 * options, asks RunCommand.Missing whether chapter and hero exist, and then takes the tries one by
 * one from Career.Play, printing each as it comes. The collected tries are grouped twice
 * afterwards, by stages of ten chapters and by areas, and go through Span, Describe and
 * DescribeGrowth. These helpers rely on the tries being in the order of play and on groups that
 * are not empty.
 */
using System.Globalization;
using System.Runtime.InteropServices;
using Vexa.Engine;

namespace Vexa.Studio;

/// <summary>Follows somebody from his first start along the road.</summary>
internal sealed class CareerCommand : ICommand
{
    /// <summary>The first chapters are told in stages of ten.</summary>
    private const int Stages = 4;

    public string Name => "career";

    public string Arguments => "eager|plain|late [--to CHAPTER] [--skill poor|fair|good|still] [--first poor|fair|good|still] [--also CHALLENGE,…] [--pace casual|daily|keen] [--hero ID] [--seed N] [--one-of N]";

    public string Help => "has a scripted player play the game from its first start to a chapter, with what he wins and buys, and tells of each try: the eager one takes all he can get, adverts and daily goods too, the plain one buys what is marked in red, the late one only after a loss; --first has somebody else make the first try at each chapter, in what he wears; with --one-of 10 only kings and each tenth chapter are really fought, and the others go as the last fights went";

    public int Run(string[] arguments)
    {
        // What follows the habit is read in pairs of option and value. An option at the end
        // without a value gets "", which the number and enum options refuse below, while an empty
        // --also just means no challenges.
        var options = arguments.Skip(1).Chunk(2).ToDictionary(static option => option[0], static option => option.ElementAtOrDefault(1) ?? "");
        // The order of the tests matters: --skill is read before --first, which falls back to it.
        // An unknown option fails through Except, so a mistyped name is refused instead of
        // ignored.
        if (!Enum.TryParse<Habit>(arguments.FirstOrDefault(), ignoreCase: true, out var habit) || options.Keys.Except(["--to", "--skill", "--first", "--also", "--pace", "--hero", "--seed", "--one-of"]).Any()
            || !Enum.TryParse<Skill>(options.GetValueOrDefault("--skill", "fair"), ignoreCase: true, out var skill)
            || !Enum.TryParse<Skill>(options.GetValueOrDefault("--first", $"{skill}"), ignoreCase: true, out var firstSkill)
            || !Enum.TryParse<Pace>(options.GetValueOrDefault("--pace", "daily"), ignoreCase: true, out var pace) || !int.TryParse(options.GetValueOrDefault("--hero", "0"), out var hero)
            || !int.TryParse(options.GetValueOrDefault("--to", "40"), out var last) || !int.TryParse(options.GetValueOrDefault("--seed", "1"), out var seed)
            || !int.TryParse(options.GetValueOrDefault("--one-of", "1"), out var oneOf) || oneOf < 1)
        {
            Console.Error.WriteLine($"./studio career {Arguments}");
            return 2;
        }
        // Hero 0 stands for none asked for, and Missing passes over it.
        if (RunCommand.Missing($"{last}", hero) is { } missing)
        {
            Console.Error.WriteLine(missing);
            return 2;
        }
        EngineLog.EchoesToConsole = false;
        using var career = new Career(habit, skill, seed, firstSkill, pace, hero) { OneOf = oneOf };
        var (tries, isStopped) = (new List<CareerTry>(), false);
        // His back end keeps Ctrl+C from ending the program. So it ends his career, and what he has seen is told.
        using var interrupt = PosixSignalRegistration.Create(PosixSignal.SIGINT, _ => isStopped = true);
        using var end = PosixSignalRegistration.Create(PosixSignal.SIGTERM, _ => isStopped = true);
        foreach (var fight in career.Play(last, options.GetValueOrDefault("--also", "").Split(',', StringSplitOptions.RemoveEmptyEntries)))
        {
            tries.Add(fight);
            Console.WriteLine(fight);
            // The signal handlers set the flag from another thread, hence the volatile read. It is
            // looked at after a try has been printed, so a fight under way is finished first and
            // the summary below still follows.
            if (Volatile.Read(ref isStopped))
                break;
        }
        // Tries at challenges carry a name in Challenge. They were printed above but are kept out
        // of the summaries, which count the road alone.
        CareerTry[] road = [.. tries.Where(static fight => fight.Challenge.Length == 0)];
        // Chapters 1 to 10 give 0, 11 to 20 give 1. One is subtracted so that chapter 10 stays in
        // the first stage.
        foreach (var stage in road.GroupBy(static fight => (fight.Chapter - 1) / 10).Take(Stages))
            Console.WriteLine($"{Span(stage)}: {Describe(stage)}");
        // Areas begin at 1, 101, 201 and so on, so the division gives 0 for chapter 40 and 1 for
        // chapter 101.
        foreach (var area in road.GroupBy(static fight => fight.Chapter / 100))
            Console.WriteLine($"area {Span(area)}: {Describe(area)}; {DescribeGrowth([.. area])}");
        if (career.HasGivenUp)
            Console.WriteLine($"gave up, after {Career.MostDays} days at one chapter");
        return 0;
    }

    private static string Span(IEnumerable<CareerTry> tries) => $"{tries.First().Chapter}-{tries.Last().Chapter}";

    private static string Describe(IEnumerable<CareerTry> tries)
    {
        // Each chapter's first try has Number 1, so this counts chapters rather than fights: 10
        // chapters with 8 won at once and 13 fights read "won 8 of 10 at the first try, 13 tries".
        // DefaultIfEmpty lets the average be 0 when no fight was won, where Average would
        // otherwise throw.
        CareerTry[] first = [.. tries.Where(static fight => fight.Number == 1)];
        return string.Create(CultureInfo.InvariantCulture,
            $"won {first.Count(static fight => fight.IsWon)} of {first.Length} at the first try, {tries.Count()} tries, lost {tries.Where(static fight => fight.IsWon).Select(static fight => fight.Notes.Lost).DefaultIfEmpty().Average() * 100:0} % of his health in a won fight");
    }

    /// <summary>How long he stood before one chapter, how many fights paid for a step, and how much stronger he became.</summary>
    private static string DescribeGrowth(CareerTry[] tries)
    {
        // The highest try number of a chapter is how often he fought there, and its days are
        // counted as a difference: tries from day 5 to day 8 make 3, tries within one day make 0.
        var stands = tries.GroupBy(static fight => fight.Chapter).Select(static chapter => (Tries: chapter.Max(static fight => fight.Number), Days: chapter.Max(static fight => fight.Day) - chapter.Min(static fight => fight.Day))).ToArray();
        var (first, last) = (tries[0], tries[^1]);
        // Strength.Of yields a ratio, so 1.5 is told as 50 % stronger.
        return string.Create(CultureInfo.InvariantCulture,
            $"at most {stands.Max(static stand => stand.Tries)} tries and {stands.Max(static stand => stand.Days)} days at one chapter, {last.Steps - first.Steps} steps, {(last.Strength.Of(first.Strength) - 1) * 100:0} % stronger, {tries.Min(static fight => fight.Strength.Share) * 100:0} to {tries.Max(static fight => fight.Strength.Share) * 100:0} % of the plan, day {first.Day} to {last.Day}");
    }
}
