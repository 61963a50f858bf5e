/*
 * Holds the rows of the lobby against numbers and shapes that the game's code counts on. Run
 * starts four passes, for the player, guidance, tasks and events; none uses what another finds.
 * Each pass asks for fixed keys with Needs or RunFrom, then judges single rows with Each and
 * relations between rows with Whole. Whole is not called for an empty table, so its rules may take
 * the first or last row. Sent and Badges repeat numbers that the game's code uses, and must change
 * together with it.
 */
using GameConfig;
using GameConfig.Enum;
using GameConfig.External;
using GameConfig.Player;
using Newtonsoft.Json.Linq;

namespace Vexa.Forge;

/// <summary>Finds mistakes in tips, badges, tasks, the tutorial, events and the player's own rows.</summary>
internal static class LobbyCheck
{
    /// <summary>
    /// Floats, because they are compared with the float parameters of guide steps. Whole numbers of
    /// this size are exact in a float, so plain equality works.
    /// </summary>
    private static readonly float[] Sent = [1111111, 1111112, 1111113, 1111114, 2222224, 1010001, 2222238, 2222239, 2222411, 2222412, 2222413, 2222414, 2222415];

    // The badges that code lights, by the function that opens what they stand on.
    private static readonly Dictionary<int, int[]> Badges = new()
    {
        [0] = [3000000, 3000100, 3000102, 3000500, 3000510, 3000600],
        [1001] = [1000000, 1000001, 1000002, 1000003, 1010000, 1030000, 1050000, 1060000, 1070000, 1080000],
        [1002] = [5000000, 5010001, 5010002],
        [1003] = [3000300, 3000301],
        [1004] = [2000000, 2010000, 2020000, 2030000],
        [1005] = [4000000, 4010000, 7000000],
        [1006] = [3000200],
        [1007] = [3000400, 3000410, 3000411, 3000420, 3000421, 3000430, 3000431],
        [1009] = [3000201],
        [1011] = [3000700],
        [1012] = [3000800],
        [1013] = [3001000],
        [1015] = [3000910],
        [1016] = [3000920],
        [1017] = [3000940],
        [1018] = [3000900, 3000930],
        [1019] = [3001200],
        [1020] = [3001100, 3001101, 3001102, 3001103],
        [1037] = [2040000],
    };

    public static void Run(Inspection on)
    {
        Player(on);
        Guidance(on);
        Tasks(on);
        Events(on);
    }

    private static void Player(Inspection on)
    {
        on.RunFrom<Upgrade>(1);
        // Level 7 has 7 points, and level 40 still has 25.
        on.Each<Upgrade>((level, must) => must(level.SkillPoint == Math.Min(level.ID, 25), "\"SkillPoint\" is the total: 1 at level 1, and one more each level until 25, when five skills have all their levels"));
        on.Whole<Upgrade>((levels, must) =>
        {
            // The last row in file order serves as a wall: its price is too high to be paid.
            must(levels[^1].Exp >= 1_000_000_000, "nobody may leave the last level: its \"Exp\" is 1000000000");
            // The sorted list must equal the list itself, so equal neighbours pass: 100, 100, 200
            // is fine, 200, 100 is not.
            must(levels.Select(static level => level.Exp).Order().SequenceEqual(levels.Select(static level => level.Exp)), "no level needs less \"Exp\" than the one before");
        });
        on.Needs<Others>("it holds all constants", 1);
        on.Needs<UserHeadCfg>("a new player has it", 0);
        on.Needs<UserFrameCfg>("a new player has it", 0);
        on.Whole<TitleCfg>((titles, must) => must(titles.Count >= 2, "people who pass by need at least two titles"));
        on.Each<RobotCfg>((look, must) =>
        {
            must(look is { SkinName.Length: > 0, LeftWeaponName.Length: > 0, Weapon2Name.Length: > 0, WingName.Length: > 0 },
                "\"SkinName\", \"LeftWeaponName\", \"Weapon2Name\" and \"WingName\" need an entry");
            // Hands on this row's own must, so what the weapon check finds is noted at this robot.
            foreach (var piece in look.LeftWeaponName)
                BattleCheck.Weapon(on, look.WeaponAtlasName, piece, must);
        });
    }

    private static void Guidance(Inspection on)
    {
        on.Each<FunctionUnlock>((function, must) =>
        {
            // Compares the lengths group by group: [[1,2],[3]] fits [[5,6],[7]], but not
            // [[5],[6,7]].
            must(function.Tpye.Select(static group => group.Length).SequenceEqual(function.Parameter.Select(static group => group.Length)),
                "\"Tpye\" and \"Parameter\" have the same shape");
            must(function.ShowEnter, "\"ShowEnter\" must be true, or nobody finds the way in");
            must(function.UnLockType != UnLockType.None, "\"UnLockType\" is AutoUnlock or TriggerUnlock");
            // Pairs each type with the parameter at the same place and keeps those of type 2,
            // whose parameter is a chapter: [[1,2]] with [[5,3]] asks only for chapter 3. Zip
            // stops at the shorter side, so unequal shapes do not throw.
            foreach (var chapter in function.Tpye.Zip(function.Parameter).SelectMany(static group => group.First.Zip(group.Second)).Where(static one => one.First == 2).Select(static one => (int)one.Second))
                must(on.Find<AreaChapterCfg>(chapter) != null, $"there is no chapter {chapter}; thresholds name the next chapter to play");
        });
        // The numbers 0 to 29.
        on.Needs<MessageTipDesc>("code shows them by number", Enumerable.Range(0, 30));
        on.Each<Guide>((step, must) =>
        {
            must(step.ViewType is not (GuideViewType.UnlockView or GuideViewType.GuideView) || step.ViewTypeParameter.Length > 0,
                $"{step.ViewType} needs \"ViewTypeParameter\"");
            // A step is the first of its group when no step of that group has a lower "ID"; the
            // order in the file plays no part.
            must(on.All<Guide>().Any(earlier => earlier.Group == step.Group && earlier.ID < step.ID) || step.TriggerType != GuideTriggerType.None && step.Parameter.Length > 0,
                "the first step of a group says in \"TriggerType\" and \"Parameter\" what starts it");
            // "Parameter" holds events only for this one trigger type, but "CompleteParameter" is
            // always read as events. Except also drops doubles, so an unknown event is told once
            // for a step.
            foreach (var sent in (step.TriggerType == GuideTriggerType.EvnetTrigger ? step.Parameter : []).Concat(step.CompleteParameter).Except(Sent))
                must(false, $"nobody sends the event {sent:0}; there are {string.Join(", ", Sent)}");
            must(step.ID != 2 || step is { CompleteType: GuideCompleteType.AutoComplete, ViewType: GuideViewType.None },
                "a player starts in the lobby once this step is complete, so it must complete by itself: \"CompleteType\" AutoComplete and no \"ViewType\"");
        });
        on.Needs<Guide>("with it complete, a player starts in the lobby instead of the opening battle", 2);
        // Reported for the table as a whole, because a group without steps has no row to point at.
        on.Whole<Guide>((steps, must) =>
        {
            foreach (var group in new[] { 1010, 1020, 1030, 1040, 3000 }.Except(steps.Select(static step => step.Group)))
                must(false, $"no window comes by itself before group {group} is complete, so it needs a step");
        });
        on.Each<Popup>((window, must) => must(window.PopCondition is 1 or 3, "\"PopCondition\" is 1 or 3"));
        // Sorted, so that the missing numbers stand in order in the message.
        on.Needs<Redot>("code lights these badges", Badges.Values.SelectMany(static badges => badges).Order());
        on.Each<Redot>((badge, must) =>
        {
            must(badge.RedotPath.Length > 0, "\"RedotPath\" needs its place in the tree");
            // A badge that stands in no group gets the default key 0, the same as the badges of
            // group 0.
            var gate = Badges.FirstOrDefault(group => group.Value.Contains(badge.ID)).Key;
            // Badge 3000410 stands in group 1007, so its "FuncID" must contain 1007. Where the
            // function has no row, nothing is asked.
            must(on.Find<FunctionUnlock>(gate) == null || badge.FuncID.Contains(gate), $"it would show before its door opens: write \"FuncID\": [{gate}]");
            // A path that begins with this badge's path stands below it: [1,2] is a parent of
            // [1,2,5]. The longer length keeps a badge from counting as its own child.
            must(badge.Type != RedotType.ShowCount || !on.All<Redot>().Any(other => other.RedotPath.Length > badge.RedotPath.Length && other.RedotPath.AsSpan().StartsWith(badge.RedotPath)),
                "its count would be lost: parents show what stands below them, so it needs a path of its own");
        });
        // The blank between the numbers keeps [1,12] and [11,2] apart.
        on.Whole<Redot>((badges, must) => must(Lists.Distinct(badges.Select(static badge => string.Join(' ', badge.RedotPath))),
            "two badges stand at one place of the tree"));
    }

    private static void Tasks(Inspection on)
    {
        on.Needs<TaskOpen>("daily, weekly, main line and the seven days", 1, 2, 3, 4);
        on.Each<TaskOpen>((group, must) =>
        {
            // The values by group: daily 24 hours, weekly 168, main line without end, and the last
            // case for the seven days, which also takes any other number.
            var (hours, badge, points) = group.ID switch { 1 => (24, 3000411, 2006001), 2 => (168, 3000421, 2006002), 3 => (-1, 3000431, 0), _ => (168, 3000510, 2006003) };
            // A negative "PointProp" counts as 0, so the main line may write either for "no
            // points".
            must(group.Duration == hours && group.RedotId == badge && Math.Max(0, group.PointProp) == points,
                $"this group has \"Duration\" {hours}, \"RedotId\" {badge} and \"PointProp\" {points}");
            must(group.TriggerType == (group.ID == 4 ? TaskGroupTriggerType.Event : TaskGroupTriggerType.Time),
                "the seven days run once, with \"TriggerType\" Event; the other groups follow the calendar");
            // Null when the task does not exist; the two rules about chests then stay quiet.
            var chests = on.Find<TaskDetailInfo>(group.PointTaskId);
            must(chests is null or { NodeType: TaskNodeType.Enumeration }, "its points are shown all at once: the task of \"PointTaskId\" has \"NodeType\" Enumeration");
            var most = group.ID == 4 ? 8 : 5;
            must(chests is null || chests.NodeInfo.Length <= most, $"its window has room for {most} chests, the steps of the task of \"PointTaskId\"");
        });
        // Three lists run side by side and are matched by position, so one entry too few would
        // shift or lose a condition or reward.
        on.Each<TaskDetailInfo>((task, must) => must(task.NodeInfo.All(step => step.Conditions.Length == task.DataFields.Length && step.RewardProp.Length == task.RewardPropId.Length),
            "each step needs a condition for each of \"DataFields\" and an amount for each of \"RewardPropId\""));
        // Pairs each reward with its amount in the first step and drops amounts of 0. What is left
        // must be one or two things, one of them 1001001: amounts 50 and 0 for [1001001, 2006001]
        // leave [1001001] and pass. A task without steps passes.
        on.Each<TaskDetailInfo>((task, must) => must(task.NodeInfo.Length == 0 || task.RewardPropId.Zip(task.NodeInfo[0].RewardProp).Where(static reward => reward.Second > 0).Select(static reward => reward.First).ToArray() is [1001001] or [1001001, _] or [_, 1001001],
            "the first step gives diamonds (1001001) and at most one other thing"));
        on.Needs<TaskSevenDay>("the window has seven days", Enumerable.Range(1, 7));
        // Day 1 starts at 0 and day 7 at 144. A task that does not exist gives null and is not
        // judged here.
        on.Each<TaskSevenDay>((day, must) => must(day.TaskIDArr.All(id => on.Find<TaskDetailInfo>(id)?.GroupId is null or 4) && day.StartTime == 24 * (day.ID - 1),
            "its tasks must be of group 4, and \"StartTime\" rises by 24 hours a day"));
    }

    private static void Events(Inspection on)
    {
        on.Needs<SignIn>("it is the first calendar", 1);
        on.Each<ActivitiesCfg>((activity, must) => must(!activity.Enabled, "nobody can enter it: leave \"Enabled\" false"));
        // Days count from 0 here, while the stages of the road below count from 1.
        on.RunFrom<RecruitsReport>(0);
        on.Whole<RecruitsReport>((days, must) => must(days.Count <= 9, "there are at most 9 days"));
        on.Each<RecruitsChapter>((reward, must) => must(on.Find<AreaChapterCfg>(reward.ID) != null, "\"ID\" must be a chapter"));
        on.RunFrom<RoadCfg>(1);
        on.Whole<RoadTaskCfg>((tasks, must) =>
        {
            // Stages and titles may share a limit; DistinctBy asks for its explanation only once.
            // A row explains a limit when type and parameter both agree.
            foreach (var limit in on.All<RoadCfg>().SelectMany(static stage => stage.Limit).Concat(on.All<TitleCfg>().SelectMany(static title => title.UnlockLimit)).DistinctBy(static limit => (limit.Type, limit.Param)))
                must(tasks.Any(task => task.Limit.Type == limit.Type && task.Limit.Param == limit.Param),
                    $"{limit.Type} {limit.Param} needs a row that explains it");
        });
        on.Whole<SeasonCfg>((steps, must) =>
        {
            foreach (var season in steps.GroupBy(static step => step.Step))
            {
                must(season.Count() >= 12, $"season {season.Key} needs at least twelve steps");
                must(season.Select(static step => (step.StartTime, step.EndTime)).Distinct().Count() == 1,
                    $"season {season.Key} needs one start and one end");
                // Index counts from 0 in file order, so the first step needs 500 points and the
                // sixth 3000. Rows in another order fail even with the right numbers.
                must(season.Index().All(static step => step.Item.Points == 500 * (step.Index + 1)), $"the steps of season {season.Key} are 500 points apart, so that the sixth is at 3000");
            }

            // One row stands for each season, which is enough as all its steps must share start
            // and end. Sorting by start leaves only neighbours to compare, and a season may begin
            // in the moment the last one ends.
            var times = steps.DistinctBy(static step => step.Step).OrderBy(static step => step.StartTime).ToArray();
            must(times.Zip(times.Skip(1)).All(static pair => pair.First.EndTime <= pair.Second.StartTime), "seasons must not overlap");
        });
        on.Whole<RankFirstRewardCfg>((rewards, must) => must(Lists.Distinct(rewards.Select(static reward => (reward.Source, reward.RankType))),
            "\"Source\" and \"RankType\" together name one reward only"));
        // The fields are given by nameof, so renaming one in the code also changes the name looked
        // for in the JSON.
        Plain(on, nameof(Tables.TbRank), nameof(RankCfg.RankType), nameof(RankCfg.RankNum), nameof(RankCfg.Reward));
        Plain(on, nameof(Tables.TbRankFirstReward), nameof(RankFirstRewardCfg.RankType), nameof(RankFirstRewardCfg.Source));
    }

    /// <summary>The back end reads some tables as their authors wrote them, and does not start when it cannot.</summary>
    private static void Plain(Inspection on, string table, params string[] fields)
    {
        // This looks at the written JSON and not at the finished record, so a row made elsewhere,
        // without an entry of its own, or without one of the fields fails.
        foreach (var row in on.Content[table].Rows)
        {
            on.Note(row, row.File == $"Tables/{table}.json" && fields.All(field => row.Entry?[field] is { } value && IsPlain(value)),
                $"the back end reads {table}.json as it stands: write the row there, with {string.Join(", ", fields.Select(static field => $"\"{field}\""))} in plain numbers and pairs");
        }
    }

    /// <summary>
    /// An integer is plain, and so is a list of plain values that is a pair or holds only lists:
    /// [2001,5] and [[1,2],[3,4],[5,6]] pass, [1,2,3] does not. Texts and fractions fail at any
    /// depth, while an empty list passes.
    /// </summary>
    private static bool IsPlain(JToken value) =>
        value.Type == JTokenType.Integer || value is JArray list && list.All(IsPlain) && (list.Count == 2 || list.All(static item => item is JArray));
}
