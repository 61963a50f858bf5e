/*
 * Tells TAMgr when a battle starts and how it ended. BattleStart describes the battle chosen in
 * the manager and is held to one report by IsTA. Report describes the settled one from its
 * SettleInfo; OnSettleEcho calls it after the matching record module has taken in the result, so
 * the chapter counts are read after that step.
 */
using Vexa.Game.Battle.Rules;

namespace Vexa.Game.Flow;

public sealed partial class AttributeBridgeManager
{
    /// <summary>
    /// GetChapterRecordType hands out these three numbers and Report asks for the counts by them,
    /// so both must keep to the same ones. Giving up outranks the rest: a run with both isQuit and
    /// pass set counts as 2.
    /// </summary>
    private const int Passed = 0;
    private const int Lost = 1;
    private const int GivenUp = 2;

    /// <summary>Reports a battle that was started; one that goes on has been reported before.</summary>
    public void BattleStart()
    {
        if (!IsTA)
            return;
        // Lowered before sending, so a further call reports nothing until IsTA is set again.
        IsTA = false;
        TAMgr.Track(TAEventName.battle_start,
            (TAPropertyName.chapter_id, curIndex), (TAPropertyName.battle_type, FlagOf(curMapId)), (TAPropertyName.battle_mode, tag),
            (TAPropertyName.resume_battle, false), (TAPropertyName.novice_level, Novice),
            (TAPropertyName.life, GetAttrbuteValue(AttrType.MAX_HP)), (TAPropertyName.power, GetAttrbuteValue(AttrType.TotalDAMAGE)));
    }

    /// <summary>
    /// A map without a row counts as ALL.
    /// </summary>
    private static ChapterFlag FlagOf(int map) => TableManager.Instance.Config.InMap.GetOrDefault(map)?.MapFlag ?? ChapterFlag.ALL;

    private static void Report(SettleInfo result)
    {
        // Everything below only reads and sends, so leaving here skips no change of state.
        if (!TAMgr.IsHeard)
            return;
        // The battle comes from the result, not from curIndex or curMapId: GiveUpWaiting settles a
        // stored battle without choosing it first, so those may describe another one.
        var (battle, run) = (result.EchoInfo, result.TaData);
        // Decides the name of the event and the form of its result. A daily challenge sends a
        // number: ended at wave 10, it is 10 if passed, 9 if lost and -1 if given up. Other
        // battles send a word.
        var isDaily = battle.Type == WarType.DayChallenge;
        var record = Data.PlayerModule;
        // Without HeroInfo the hero's numbers go out as 0 and his skills as an empty list. Life
        // and power come from the manager's Attributes as they are now, not from the result.
        TAMgr.Track(isDaily ? TAEventName.daliy_challenge_settlement : TAEventName.settlement,
            (TAPropertyName.chapter_id, battle.Index), (TAPropertyName.fight_id, run.FightId), (TAPropertyName.battle_type, FlagOf(battle.MapID)), (TAPropertyName.battle_mode, battle.Tag),
            (TAPropertyName.dead_num, run.DeadNum), (TAPropertyName.dead_time, run.DeadTime), (TAPropertyName.dead_kill, run.MonsterKillDead),
            (TAPropertyName.ad_num, run.AdNum), (TAPropertyName.reload_num, run.ReloadNum), (TAPropertyName.active_skill_times, run.ActiveSkillTimes),
            (TAPropertyName.skill_active_pick, run.PickActiveSkills), (TAPropertyName.skill_passive_pick, run.PickPassiveSkills),
            (TAPropertyName.skill_active_all, run.AllActiveSkill), (TAPropertyName.skill_passive_all, run.AllPssiveSkill), (TAPropertyName.mystery_box, run.MysteryBox),
            (TAPropertyName.maxLv, run.MaxLv), (TAPropertyName.lvUp_Time, run.LvUpTime), (TAPropertyName.monsterkill_lvUp, run.MonsterKillLvUp),
            (TAPropertyName.revive_count, run.ReviveCount), (TAPropertyName.revive_time, run.ReviveTime), (TAPropertyName.pick_prop, run.PickProp),
            (TAPropertyName.hero_id, run.HeroInfo?.ID ?? 0), (TAPropertyName.hero_level, run.HeroInfo?.HeroLevel ?? 0), (TAPropertyName.hero_skin_id, run.HeroInfo?.CurrentSkinId ?? 0),
            (TAPropertyName.hero_skill, run.HeroInfo?.activeSkillDic.Keys.ToArray() ?? []),
            (TAPropertyName.life, Instance.GetAttrbuteValue(AttrType.MAX_HP)), (TAPropertyName.power, Instance.GetAttrbuteValue(AttrType.TotalDAMAGE)),
            (TAPropertyName.combat_time, result.SurvivalTime), (TAPropertyName.foe_num, result.MonsterKills), (TAPropertyName.novice_level, battle.Novice), (TAPropertyName.task_info, result.TaskInfo),
            (TAPropertyName.result, isDaily ? ResultOfWaves(result) : result.IsQuit ? "放弃" : result.Pass ? "胜利" : "失败"), // not shown
            (TAPropertyName.fristPass, battle.Type == WarType.Level && record.GetMainChapterChallengeData(battle.Index, Passed) == 1),
            (TAPropertyName.challenge_succeed, record.GetMainChapterChallengeData(battle.Index, Passed)),
            (TAPropertyName.challenge_fail, record.GetMainChapterChallengeData(battle.Index, Lost)),
            (TAPropertyName.challenge_quit, record.GetMainChapterChallengeData(battle.Index, GivenUp)));
    }

    /// <summary>As what the counts of a chapter take a run.</summary>
    public static int GetChapterRecordType(bool isQuit, bool pass) => isQuit ? GivenUp : pass ? Passed : Lost;

    /// <summary>The last wave that was survived; -1 when the player gave up.</summary>
    private static object ResultOfWaves(SettleInfo result) => result.IsQuit ? -1 : result.Pass ? result.Wave : result.Wave - 1;
}
