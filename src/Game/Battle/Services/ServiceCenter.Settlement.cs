/*
 * Builds the account of a battle from what its services hold at the moment of the call. Settle
 * takes the report of StatisticsService and fills a copy with hero and skill data, for which Held
 * and Offered turn skill units into plain entries. SaveVictory and SaveFallen keep the result in
 * the battle's record.
 */
namespace Vexa.Game.Battle.Services;

public sealed partial class ServiceCenter
{
    /// <summary>
    /// Settle gives exactly this many flags, and a place without a task counts as unfinished: two
    /// tasks, the first one finished, give true, false, false.
    /// </summary>
    private const int TasksOfAChapter = 3;

    /// <summary>The account of this battle. It names no loot: the player has that already, and would get it again.</summary>
    public SettleInfo Settle(bool isPass, bool isQuit) => new()
    {
        EchoInfo = OutSideAttributeInfo.EchoInfo,
        SurvivalTime = StatisticsService.SurvivalTime,
        Pass = isPass,
        Wave = MapService.CurrentWave,
        MonsterKills = StatisticsService.MonsterKills,
        BossKills = StatisticsService.BossKills,
        IsQuit = isQuit,
        TaData = StatisticsService.Report() with
        {
            FightId = OutSideAttributeInfo.FightId, MaxLv = HeroService.Level, MysteryBox = HeroService.SkillBuffs, HeroInfo = GameDataManager.Instance.HeroModule.GetCurrentHeroInfo(),
            AllActiveSkill = Held(SkillGroupService.ActiveSkills), AllPssiveSkill = Held(SkillGroupService.PassiveSkills),
            PickActiveSkills = Offered(SkillGroupType.NORMAL), PickPassiveSkills = Offered(SkillGroupType.PASSIVE),
        },
        TaskInfo = [.. Enumerable.Range(0, TasksOfAChapter).Select(place => TaskService.TaskList.ElementAtOrDefault(place)?.IsFinish == true)],
    };

    private static TAStructDefine.SkillInfo[] Held(List<SkillGroupUnit> skills) =>
        [.. skills.Select(static skill => new TAStructDefine.SkillInfo(skill.GetSkillID(), skill.GetSkillCfg().Level))];

    /// <summary>
    /// ShowTimes rises as Selector offers a unit, so skills that were never shown are left out.
    /// </summary>
    private TAStructDefine.PickSkill[] Offered(SkillGroupType type) =>
    [
        .. from skill in SkillGroupService.SkillGroupPool
           where skill.ShowTimes > 0 && skill.Config().Type.HasFlag(type)
           select new TAStructDefine.PickSkill(skill.GroupID, skill.ShowTimes, skill.PickTimes),
    ];
}
