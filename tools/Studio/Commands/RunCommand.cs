/*
 * Fights a chapter, or another kind of battle, with a scripted player and tells the result.
 * TryRead splits the arguments into what to fight and a dictionary of options, with Fits testing
 * each value, so Run can parse them afterwards without further tests. Missing then compares the
 * ids with the baked tables before any fight is set up. Each run gets its own ChapterRun and seed,
 * prints a line and goes into the RunTally. CareerCommand shares Missing, and WinsCommand starts
 * this command in processes of its own and reads the lines it prints.
 */
using System.Globalization;
using GameConfig;
using GameConfig.Enum;
using Vexa.Engine;
using Vexa.Forge;

namespace Vexa.Studio;

/// <summary>Lets a scripted player fight a chapter, as often as asked, and films it.</summary>
internal sealed class RunCommand : ICommand
{
    public string Name => "run";

    public string Arguments =>
        "CHAPTER|daily[LEVEL]|tower[LAYER]|coins|defence[FLOOR] [--runs N] [--skill poor|fair|good|still] [--hero ID] [--learn ID:LEVEL,…] [--weapon ID,QUALITY] [--cards N] [--crowd N] [--monster ID] [--grown SHARE] [--offer GROUP,GROUP,…] [--seed N] [--film SHEET.png|FOLDER] [--from SECONDS|boss] [--every SECONDS] [--until SECONDS]";

    public string Help => "has a scripted player fight a chapter and tells how it went; films the first run, can send another hero with skills he has learned, a weapon and so many cards, offer only the skills that you name, grow the hero as far as the chapter expects, and keep a crowd round him, or somebody that you name";

    public int Run(string[] arguments)
    {
        if (!TryRead(arguments, out var what, out var options))
        {
            Console.Error.WriteLine($"./studio run {Arguments}");
            return 2;
        }
        // For hero, monster and weapon, 0 means none asked for, and Missing looks up only ids
        // above 0.
        var (runs, seed, hero, cards, crowd, monster) = (Number("--runs", 1), Number("--seed", 1), Number("--hero", 0), Number("--cards", 0), Number("--crowd", 0), Number("--monster", 0));
        var skill = Enum.Parse<Skill>(options.GetValueOrDefault("--skill", "fair"), ignoreCase: true);
        var grown = float.Parse(options.GetValueOrDefault("--grown", "0"), CultureInfo.InvariantCulture);
        var weapon = options.GetValueOrDefault("--weapon", "0,White").Split(',');
        int[] offer = [.. options.GetValueOrDefault("--offer", "").Split(',', StringSplitOptions.RemoveEmptyEntries).Select(int.Parse)];
        var lessons = Lessons(options.GetValueOrDefault("--learn", ""));
        if (Missing(what, hero, monster, int.Parse(weapon[0], CultureInfo.InvariantCulture), lessons) is { } missing)
        {
            Console.Error.WriteLine(missing);
            return 2;
        }
        var tally = new RunTally();
        for (var run = 0; run < runs; run++)
        {
            var film = run == 0 && options.ContainsKey("--film") ? new FilmSheet() : null;
            // Each run has a seed of its own: --seed 5 --runs 3 uses the numbers 5, 6 and 7, so
            // --seed 6 alone gives the seed of the second one again. The fight is disposed at the
            // end of each pass, before the next is built.
            using var fight = new ChapterRun(what, skill, SeedOf(seed + run), film is not null, hero, cards, (int.Parse(weapon[0], CultureInfo.InvariantCulture), Enum.Parse<PropQuality>(weapon[1])), grown, lessons)
            {
                // A named monster without --crowd comes alone: --monster with an id gives 1,
                // --crowd 8 gives 8 with or without it, and neither gives 0. For "--from boss"
                // PictureFrom is null instead of a number of seconds.
                Monsters = crowd == 0 && monster > 0 ? 1 : crowd,
                Monster = monster,
                PictureEvery = float.Parse(options.GetValueOrDefault("--every", "10"), CultureInfo.InvariantCulture),
                PictureFrom = options.GetValueOrDefault("--from", "2") is var from && from == "boss" ? null : float.Parse(from, CultureInfo.InvariantCulture),
                Until = Number("--until", ChapterRun.MostSeconds),
            };
            if (offer.Length > 0)
                ChapterRun.Offer(offer);
            var isWon = fight.Fight(film);
            // WinsCommand goes by the wording of this line: it looks for "kills", then "lowest
            // health N %", and counts a win if the line starts with "won". Whoever changes the
            // text must change that pattern too.
            Console.WriteLine(fight.Notes.Tell(ChapterRun.Ending));
            tally.Add(fight.Notes, isWon);
            film?.Write(options["--film"]);
        }
        // The tally comes after the lines of the fights. Its lines must not match the pattern in
        // WinsCommand, or they would be counted there as fights.
        foreach (var line in runs > 1 ? tally.Tell() : [])
            Console.WriteLine(line);
        return 0;

        int Number(string option, int usual) => options.TryGetValue(option, out var text) ? int.Parse(text, CultureInfo.InvariantCulture) : usual;
    }

    /// <summary>What a fight of that number draws from. Players' seeds are any number; from small ones all fights would begin alike.</summary>
    internal static int SeedOf(int number) => new Chance(number).Below(int.MaxValue);

    /// <summary>What a run is asked for and the game doesn't have.</summary>
    public static string? Missing(string what, int hero, int monster = 0, int weapon = 0, params (int Skill, int Level)[] lessons)
    {
        // The tables are read straight from the baked text files, so a request can be refused
        // before a fight or a career has been started.
        var rows = new Tables(static name => File.ReadAllText(Path.Combine(Baked.Folder, TableForge.Folder, $"{name}.txt")));
        // This holds for plain numbers; words such as "coins" don't parse and pass on.
        if (int.TryParse(what, out var chapter) && !rows.TbAreaChapter.Has(chapter))
            return $"There is no chapter {chapter}. The first area has 1 to 40, the next ones 101 to 140, 201 to 240 and so on.";
        // Daily levels are named by their place in the table, counted from 1: three rows give
        // daily1 to daily3. Plain "daily" is accepted without a look at them.
        string[] levels = [.. rows.TbDailyChallenge.DataList.Select(static (_, place) => $"daily{place + 1}")];
        if (what.StartsWith("daily", StringComparison.Ordinal) && what != "daily" && !levels.Contains(what))
            return $"There is no {what}, only {string.Join(", ", levels)}.";
        (string Kind, int Id, IRows Rows)[] asked =
        [
            ("hero", hero, rows.TbHeroInfo), ("monster", monster, rows.InMonster), ("weapon", weapon, rows.TbExternalPropItem),
            .. lessons.Select(lesson => ("hero skill", lesson.Skill, (IRows)rows.TbHeroActiveSkill)),
        ];
        // Tells the first thing that is missing, in the order hero, monster, weapon, skills, or
        // null if there is none.
        return asked.Where(static one => one.Id > 0 && !one.Rows.Has(one.Id)).Select(static one => $"There is no {one.Kind} {one.Id}.").FirstOrDefault();
    }

    /// <summary>
    /// "12:3,15:1" becomes (12, 3) and (15, 1), and empty text no lessons. It parses without tests,
    /// so the text must have passed Fits.
    /// </summary>
    private static (int Skill, int Level)[] Lessons(string text) =>
        [.. text.Split(',', StringSplitOptions.RemoveEmptyEntries).Select(static lesson => lesson.Split(':')).Select(static lesson => (int.Parse(lesson[0], CultureInfo.InvariantCulture), int.Parse(lesson[1], CultureInfo.InvariantCulture)))];

    private static bool TryRead(string[] arguments, out string what, out Dictionary<string, string> options)
    {
        options = [];
        what = arguments.FirstOrDefault() ?? "";
        // What to fight plus pairs of option and value make an odd number of arguments: "5 --runs
        // 3" has three. The loop relies on it when it reads arguments[i + 1].
        var isRead = (what == "coins" || ChapterRun.Read(what).Way is "" or "daily" or "tower" or "defence") && what.Length > 0 && arguments.Length % 2 == 1;
        // TryAdd is false for an option that is already there, so "5 --runs 2 --runs 3" is refused
        // rather than one value winning silently.
        for (var i = 1; isRead && i < arguments.Length; i += 2)
            isRead &= Fits(arguments[i], arguments[i + 1]) && options.TryAdd(arguments[i], arguments[i + 1]);
        return isRead;
    }

    /// <summary>
    /// Must accept no more than Run can parse, and a new option needs an arm here, or it is refused
    /// as unknown. --until takes whole seconds, --every also fractions. The case of letters doesn't
    /// matter for --skill, but it does for the quality in --weapon.
    /// </summary>
    private static bool Fits(string option, string value) => option switch
    {
        "--runs" or "--hero" or "--cards" or "--crowd" or "--monster" or "--seed" or "--until" => int.TryParse(value, out _),
        "--grown" or "--every" => AuthoredNumber.TryRead(value, out _),
        "--skill" => Enum.TryParse<Skill>(value, ignoreCase: true, out _),
        "--weapon" => value.Split(',') is [var id, var quality] && int.TryParse(id, out _) && Enum.TryParse<PropQuality>(quality, out _),
        "--learn" => value.Split(',').All(static lesson => lesson.Split(':') is [var id, var level] && int.TryParse(id, out _) && int.TryParse(level, out _)),
        "--offer" => value.Split(',', StringSplitOptions.RemoveEmptyEntries).All(static group => int.TryParse(group, out _)),
        "--from" => value == "boss" || AuthoredNumber.TryRead(value, out _),
        "--film" => true,
        _ => false,
    };
}
