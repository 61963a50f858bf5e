/*
 * Checks the tables from which a player enters a battle and is paid for it: the older main line,
 * the world map with its route, incomes and tasks, and the special challenges. Run hands one
 * Inspection to each step; they share no other state, and each step puts its rules to it through
 * "must", where false stands for a mistake and the text says what is wanted. Rules look at single
 * rows with Each and at a table's order or completeness with Whole. References that lead to no row
 * mostly pass here, so that a rule speaks only of rows that exist.
 */
using GameConfig;
using GameConfig.Chapter;
using GameConfig.Enum;
using GameConfig.External;
using GameConfig.Internal;
using GameConfig.Patrol;
using GameConfig.Player;

namespace Vexa.Forge;

/// <summary>Finds chapters, challenges and routes that could not be entered or settled.</summary>
internal static class ChapterCheck
{
    public static void Run(Inspection on)
    {
        MainLine(on);
        WorldMap(on);
        Challenges(on);
        // Single map ids are wrapped into a list, so that tables with one map and tables with
        // several go through the same rule.
        FoughtOn<ChapterMain>(on, ChapterFlag.MAIN, static chapter => [chapter.MapID]);
        FoughtOn<AreaChapterCfg>(on, ChapterFlag.AREA_CHAPTER, static chapter => chapter.MapIDs);
        FoughtOn<DailyChallenge>(on, ChapterFlag.DAILY_CHALLENGE, static challenge => [challenge.MapID]);
        FoughtOn<DefenceChallenge>(on, ChapterFlag.DEFENCE_PLAY, static challenge => challenge.MapID);
        FoughtOn<EndlessChallengeCfg>(on, ChapterFlag.ENDLESS, static span => [span.MapID]);
    }

    /// <summary>
    /// A map id without a row passes, since there is no flag to compare; one existing map of
    /// another kind is enough to fail the whole row.
    /// </summary>
    private static void FoughtOn<TRow>(Inspection on, ChapterFlag kind, Func<TRow, int[]> maps) where TRow : BeanBase =>
        on.Each<TRow>((row, must) => must(maps(row).All(id => on.Find<MapCfg>(id) is not { } map || map.MapFlag == kind), $"its maps need the \"MapFlag\" {kind}"));

    private static void MainLine(Inspection on)
    {
        on.RunFrom<ChapterMain>(1);
        // Titles are compared in row order and in number, so a chapter that is added, moved or
        // renamed in one table needs the same change in the other. Skip(1) leaves out the opening
        // battle, which relies on chapter 0 being the first row; WorldMap checks that.
        on.Whole<ChapterMain>((chapters, must) => must(chapters.Select(static chapter => chapter.Title).SequenceEqual(on.All<AreaChapterCfg>().Skip(1).Select(static chapter => chapter.Title)),
            "the older main line has a chapter for each of the map, under its name"));
    }

    private static void WorldMap(Inspection on)
    {
        on.Needs<AreaWorldCfg>("the world map shows five areas", 1, 2, 3, 4, 5);
        on.Each<AreaWorldCfg>((area, must) => must(area.Point <= 4, "\"Point\" is at most 4: an area has four stages"));
        on.Needs<AreaChapterCfg>("0 is the opening battle, and 1 where a new player stands", 0, 1);
        on.Each<AreaChapterCfg>((chapter, must) =>
        {
            // Chapter 0 has to leave before the arithmetic below: its place would come out as 0,
            // which contradicts its "IsFirst", and "Difficulty" 0 would make the expected id
            // negative. The rules for energy and stars are skipped for it as well.
            if (chapter.ID == 0)
            {
                must(chapter is { Area: 1, Difficulty: 0, IsFirst: true, AreaFirst: false },
                    "the opening battle has \"Area\" 1, \"Difficulty\" 0 and \"IsFirst\", but not \"AreaFirst\"");
                return;
            }

            // The place within an area, counted from 1. Id 640 gives 639 % 100 + 1 = 40, and with
            // "Difficulty" 2 and "Area" 2 the sum below is 500 + 100 + 40 = 640. Id 641 would have
            // place 41 and fail.
            var place = (chapter.ID - 1) % 100 + 1;
            must(chapter.ID == 500 * (chapter.Difficulty - 1) + 100 * (chapter.Area - 1) + place && place <= 40,
                "\"ID\" is 500 x (\"Difficulty\" - 1) + 100 x (\"Area\" - 1) + 1 to 40");
            // Integer division groups the places by ten: 1 to 10 give 1, 11 to 20 give 2, and 40
            // gives 39 / 10 + 1 = 4.
            must(chapter.SubArea == (place - 1) / 10 + 1, "\"SubArea\" changes after each ten chapters");
            must(chapter.AreaFirst == (place % 10 == 1), "\"AreaFirst\" marks chapters 1, 11, 21 and 31 of an area");
            must(chapter.IsFirst == (place == 1), "\"IsFirst\" marks the first chapter of an area");
            must(on.Find<Others>(1) is not { } player || chapter.Enegry <= player.EnegryStorageMax, "nobody can hold so much energy: \"Enegry\" must not exceed \"EnegryStorageMax\" of TbOthers");
            must(chapter is { Task.Length: 3, ChestPropRewards.Length: 3 } && chapter.ChestPropRewards.All(static chest => chest.Length > 0),
                "\"Task\" and \"ChestPropRewards\" have an entry for each of three stars");
        });
        on.Whole<AreaChapterCfg>((chapters, must) => must(chapters[0].ID == 0 && Lists.Rises(chapters, static chapter => chapter.ID),
            "chapters stand by rising id, and 0 comes first"));
        on.Whole<AreaChapterInSwitchCfg>((stops, must) =>
        {
            for (var stage = 1; stage <= 4; stage++)
            {
                // The groups stay in row order and are not sorted, because the order of the rows
                // is part of the rule.
                var steps = stops.Where(stop => stop.SubArea == stage).Select(static stop => stop.Group).ToArray();
                // Neighbours may be equal or rise by one, so several stops can share a group: 1,
                // 1, 2, 3 passes, while 1, 3 and 2, 1 fail.
                must(steps.Length > 0 && steps[0] == 1 && steps.Zip(steps.Skip(1)).All(static pair => pair.Second - pair.First is 0 or 1),
                    $"the route of stage {stage} has \"Group\" 1, 2, 3 and so on");
            }

            // If no stop holds chapter 8, the count is null, the comparison is false and the
            // mistake is reported too.
            must(stops.FirstOrDefault(static stop => stop.ChapterIds.Contains(8))?.AreaChapterPassRewards.Select(static reward => reward.PropID).Distinct().Count() >= 3,
                "the first stop whose \"ChapterIds\" hold 8 rewards every chapter: it needs three different \"AreaChapterPassRewards\"");
        });
        on.Whole<Revenue>((incomes, must) => must(on.All<AreaChapterCfg>().All(chapter => chapter.ID == 0 || incomes.Any(income => income.Chapter == chapter.ID)),
            "each chapter but 0 needs a row"));
        on.Each<Revenue>((income, must) =>
        {
            // The lists are joined before the comparison, so an item that stands in two different
            // lists counts as named twice.
            var items = income.Rewards.SelectMany(static list => list).Select(static reward => reward.PropID).ToArray();
            must(Lists.Distinct(items) && !items.Any(static item => item is 1001002 or 1001006),
                "\"Rewards\" names an item once, and neither gold nor experience");
        });
        on.Each<InnerTask>((task, must) =>
        {
            must(TextCheck.Places(task.Desc).Count <= task.DisplayValue.Length, "\"Desc\" has more places in braces than \"DisplayValue\" has entries");
            // Only entries that are whole numbers are compared; other text passes. "10" fails
            // beside a "Target" of 5, since players would be told another number than the one that
            // counts.
            must(task.DisplayValue.All(told => !int.TryParse(told, out var number) || task.Target.Contains(number)), "players read a number in \"DisplayValue\" that \"Target\" doesn't ask for");
            must(task.Target.Length >= Targets(task.Type), $"{task.Type} needs {Targets(task.Type)} numbers in \"Target\"");
            // An empty "Target" passes here because the rule on its length has already reported
            // it. The rule for USE_ITEM treats a missing second number in the same way.
            must(task.Type is not (InnerTaskType.LEARN_SKILL or InnerTaskType.KILL_BOSS_CHECK_SKILL) || task.Target.Length == 0 || on.Find<SkillGroupCfg>(task.Target[0]) != null,
                "the first number of \"Target\" must be a row of InSkillGroup");
            must(task.Type != InnerTaskType.USE_ITEM || task.Target.Length < 2 || on.Find<ItemCfg>(task.Target[1]) != null,
                "the second number of \"Target\" must be a row of InItem");
        });
    }

    /// <summary>
    /// Gives the least count of numbers, so longer lists pass. A kind that isn't named here needs
    /// one.
    /// </summary>
    private static int Targets(InnerTaskType type) => type switch
    {
        InnerTaskType.PASS_LEVEL or InnerTaskType.NO_REVIVE_PASS_LEVEL => 0,
        InnerTaskType.LEARN_SKILL or InnerTaskType.KILL_BOSS_CHECK_HP or InnerTaskType.KILL_BOSS_CHECK_SKILL or InnerTaskType.KILL_BOSS_TIME or InnerTaskType.USE_ITEM => 2,
        _ => 1,
    };

    private static void Challenges(Inspection on)
    {
        on.RunFrom<DailyChallenge>(1);
        // The list is used in both directions: each id needs a row, and each row needs an id from
        // the list. A new way to play must therefore be added here together with its row.
        int[] waysToPlay = [100101, 100102, 100103, 200101, 200102, 200103, 200104];
        on.Needs<ActivityChallenge>("each is a way to play", waysToPlay);
        on.Each<ActivityChallenge>((card, must) => must(waysToPlay.Contains(card.ID), $"it leads nowhere: the ways to play are {string.Join(", ", waysToPlay)}"));
        // Only the first condition of the lock is looked at, and its first number must be 2. A
        // card whose lock has no row passes.
        on.Each<ActivityChallenge>((card, must) => must(on.Find<FunctionUnlock>(card.UnlockId)?.Tpye is null or [[2, ..], ..], "its lock names a chapter: the function of \"UnlockId\" must wait for one first"));
        on.Whole<DefenceChallenge>((challenges, must) => must(challenges.Count == 1, "only the first row counts: there can be no other"));
        // The two comparisons must agree: a product with "Type" 1 or 2 fails just as "Type" 3
        // without one.
        on.Each<EndlessTreasure>((step, must) => must(step.Type == 3 == step.ShopID > 0,
            "\"Type\" 3 has a product in \"ShopID\", 1 and 2 have none"));
        on.Whole<EndlessTreasure>((steps, must) => must(steps[0].Type != 3, "the ladder begins with a free step"));
        // The two quotients are equal only if the span holds no multiple of ten. Layers 11 to 19
        // give 1 and 1, so no chest is due; 11 to 20 give 2 and 1, so "ExpandRewards" must be
        // filled.
        on.Each<EndlessChallengeCfg>((span, must) => must(span.ExpandRewards.Length > 0 || span.MaxLayer / 10 == (span.MinLayer - 1) / 10,
            "each tenth layer has a chest: \"ExpandRewards\" needs its rewards"));
        on.Whole<EndlessChallengeCfg>((spans, must) =>
        {
            for (var tower = 1; tower <= 7; tower++)
            {
                // The lowest layer that no span has covered so far. Spans are taken by rising
                // "MinLayer", or one that comes late would look like a gap. Math.Max keeps a span
                // inside an earlier one from moving it back: after 1 to 300 and 200 to 250 it is
                // still 301, and a span from 400 leaves it there, so 301 is reported.
                var next = 1;
                foreach (var span in spans.Where(span => span.EndlessType == tower).OrderBy(static span => span.MinLayer))
                    next = span.MinLayer <= next ? Math.Max(next, span.MaxLayer + 1) : next;
                must(next > 1000, $"tower {tower} needs layers 1 to 1000 without a gap; {next} is missing");
            }
        });
    }
}
