using System.Globalization;

namespace Vexa.Studio;

/// <summary>Lets a scripted player fight a chapter, as often as asked, and films it.</summary>
internal sealed class RunCommand : ICommand
{
    public string Name => "run";

    public string Arguments =>
        "CHAPTER|daily|tower|coins|defence [--runs N] [--skill poor|fair|good] [--grown SHARE] [--offer GROUP,GROUP,…] [--seed N] [--film SHEET.png|FOLDER] [--every SECONDS]";

    public string Help => "has a scripted player fight a chapter and tells how it went; films the first run, offers only the skills that you name, and can grow the hero as far as the chapter expects";

    public int Run(string[] arguments)
    {
        if (!TryRead(arguments, out var what, out var options))
        {
            Console.Error.WriteLine($"./studio run {Arguments}");
            return 2;
        }
        var runs = int.Parse(options.GetValueOrDefault("--runs", "1"), CultureInfo.InvariantCulture);
        var seed = int.Parse(options.GetValueOrDefault("--seed", "1"), CultureInfo.InvariantCulture);
        var skill = Enum.Parse<Skill>(options.GetValueOrDefault("--skill", "fair"), ignoreCase: true);
        int[] offer = [.. options.GetValueOrDefault("--offer", "").Split(',', StringSplitOptions.RemoveEmptyEntries).Select(int.Parse)];
        var won = 0;
        var sums = new List<(float Time, float LowestHealth, float Boss, int Picks)>();
        for (var run = 0; run < runs; run++)
        {
            var film = run == 0 && options.ContainsKey("--film") ? new FilmSheet() : null;
            using var fight = new ChapterRun(what, skill, seed + run, film is not null)
            {
                PictureEvery = float.Parse(options.GetValueOrDefault("--every", "10"), CultureInfo.InvariantCulture),
            };
            if (offer.Length > 0)
                ChapterRun.Offer(offer);
            if (options.TryGetValue("--grown", out var share))
                ChapterRun.Grow(float.Parse(share, CultureInfo.InvariantCulture));
            var isWon = fight.Fight(film);
            won += isWon ? 1 : 0;
            sums.Add(fight.Notes.Sum);
            Console.WriteLine(fight.Notes.Tell(isWon));
            film?.Write(options["--film"]);
        }
        if (runs > 1)
        {
            Console.WriteLine($"{won} of {runs} won: {sums.Average(static run => run.Time):0} s, {sums.Average(static run => run.Picks):0.#} picks, "
                + $"lowest health {sums.Average(static run => run.LowestHealth) * 100:0} %, boss {sums.Average(static run => run.Boss):0} s");
        }
        return 0;
    }

    private static bool TryRead(string[] arguments, out string what, out Dictionary<string, string> options)
    {
        options = [];
        what = arguments.FirstOrDefault() ?? "";
        var isRead = (what is "daily" or "tower" or "coins" or "defence" || int.TryParse(what, out _)) && arguments.Length % 2 == 1;
        for (var i = 1; isRead && i < arguments.Length; i += 2)
            isRead &= arguments[i].StartsWith("--", StringComparison.Ordinal) && options.TryAdd(arguments[i], arguments[i + 1]);
        return isRead;
    }
}
