using System.Globalization;
using Vexa.Engine;

namespace Vexa.Studio;

/// <summary>Follows somebody from his first start along the road.</summary>
internal sealed class CareerCommand : ICommand
{
    public string Name => "career";

    public string Arguments => "eager|plain|late [--to CHAPTER] [--skill poor|fair|good|still] [--first poor|fair|good|still] [--also CHALLENGE,…] [--pace casual|daily|keen] [--hero ID] [--seed N]";

    public string Help => "has a scripted player play the game from its first start to a chapter, with what he wins and buys, and tells of each try: the eager one takes all he can get, adverts and daily goods too, the plain one buys what is marked in red, the late one only after a loss; --first has somebody else make the first try at each chapter, in what he wears";

    public int Run(string[] arguments)
    {
        var options = arguments.Skip(1).Chunk(2).ToDictionary(static option => option[0], static option => option.ElementAtOrDefault(1) ?? "");
        if (!Enum.TryParse<Habit>(arguments.FirstOrDefault(), ignoreCase: true, out var habit) || options.Keys.Except(["--to", "--skill", "--first", "--also", "--pace", "--hero", "--seed"]).Any()
            || !Enum.TryParse<Skill>(options.GetValueOrDefault("--skill", "fair"), ignoreCase: true, out var skill)
            || !Enum.TryParse<Skill>(options.GetValueOrDefault("--first", $"{skill}"), ignoreCase: true, out var firstSkill)
            || !Enum.TryParse<Pace>(options.GetValueOrDefault("--pace", "daily"), ignoreCase: true, out var pace) || !int.TryParse(options.GetValueOrDefault("--hero", "0"), out var hero)
            || !int.TryParse(options.GetValueOrDefault("--to", "40"), out var last) || !int.TryParse(options.GetValueOrDefault("--seed", "1"), out var seed))
        {
            Console.Error.WriteLine($"./studio career {Arguments}");
            return 2;
        }
        if (RunCommand.Missing($"{last}", hero) is { } missing)
        {
            Console.Error.WriteLine(missing);
            return 2;
        }
        EngineLog.EchoesToConsole = false;
        using var career = new Career(habit, skill, seed, firstSkill, pace, hero);
        var tries = new List<CareerTry>();
        foreach (var fight in career.Play(last, options.GetValueOrDefault("--also", "").Split(',', StringSplitOptions.RemoveEmptyEntries)))
        {
            tries.Add(fight);
            Console.WriteLine(fight);
        }
        foreach (var stage in tries.Where(static fight => fight.Challenge.Length == 0).GroupBy(static fight => (fight.Chapter - 1) / 10))
        {
            CareerTry[] first = [.. stage.Where(static fight => fight.Number == 1)];
            Console.WriteLine(string.Create(CultureInfo.InvariantCulture,
                $"{first[0].Chapter}-{first[^1].Chapter}: won {first.Count(static fight => fight.IsWon)} of {first.Length} at the first try, {stage.Count()} tries, lost {stage.Where(static fight => fight.IsWon).Select(static fight => fight.Notes.Lost).DefaultIfEmpty().Average() * 100:0} % of his health in a won fight"));
        }
        return 0;
    }
}
