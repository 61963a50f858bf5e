/*
 * Puts a half-played battle into the shared GameBattleManager, where windows and other samples
 * find it. Begin loads the player's data, creates a world with its services, and then gives the
 * services the state that play would have built up. Nothing here steps the world, so the battle
 * stays as it was set.
 */
using GameConfig;
using Vexa.Engine.Entities;
using Vexa.Game.Battle;
using Vexa.Game.Battle.Services;
using Vexa.Game.Flow;
using Vexa.Game.Player;

namespace Vexa.Samples;

/// <summary>A battle that stands still in its fourth minute, for the windows that belong to one.</summary>
internal static class SampleBattle
{
    private const int Chapter = 7;
    private const int Map = 107;
    private const int Hero = 1001;

    /// <summary>
    /// Five groups are stored, each with Next one above Index, as in 302 with 2 and 3. Groups 303
    /// and 311 are in the rule but not stored.
    /// </summary>
    private const string Skills = """
        { "skillRuleID": 1, "learnTimes": 8, "nolrmalCount": 3, "passiveCount": 2, "skillGroupPool": [
          { "GroupID": 302, "Index": 2, "Next": 3, "IsStore": true, "IsInRule": true }, { "GroupID": 301, "Index": 1, "Next": 2, "IsStore": true, "IsInRule": true },
          { "GroupID": 304, "Index": 4, "Next": 5, "IsStore": true, "IsDirty": true }, { "GroupID": 313, "Index": 1, "Next": 2, "IsStore": true, "IsInRule": true },
          { "GroupID": 314, "Index": 0, "Next": 1, "IsStore": true, "IsInRule": true }, { "GroupID": 303, "IsInRule": true }, { "GroupID": 311, "IsInRule": true } ] }
        """;

    /// <summary>
    /// A survivalTime of 228 seconds is 3 minutes 48, hence the fourth minute.
    /// </summary>
    private const string Counts = """
        { "monsterKills": 214, "bossKills": 1, "survivalTime": 228,
          "rewardItems": { "1001002": { "PropID": 1001002, "PropCount": 620, "Quality": 1 }, "2001001": { "PropID": 2001001, "PropCount": 1 } } }
        """;

    public static void Begin()
    {
        GameDataManager.Instance.InitData();
        GameBattleSetting.Instance.Active(Map);
        var world = new World();
        // The skin is not fixed but is the first in the hero's SkinGroup, so that list must not be
        // empty.
        var services = new ServiceCenter(new OutSideAttributeInfo
        {
            EchoInfo = new EchoInfo { Type = WarType.AreaChapter, Index = Chapter, MapID = Map }, MaxTime = 180,
            HeroID = Hero, WeaponsID = 3001001, activeMagicCard = { [101] = 1, [203] = 0, [305] = 2 }, SkinID = TableManager.Instance.Config.TbHeroInfo[Hero].SkinGroup[0],
        });
        var battle = GameBattleManager.Instance;
        // The manager gets the world and services before InitService, so a service that asks the
        // manager during its start finds this battle.
        battle.Active(world, services);
        services.InitService();
        // The entity must be there before NewAttributes, which makes the attributes for this hero.
        services.HeroService.heroEntity = world.NewEntity();
        battle.EcsCache.CasterCache.Add(services.HeroService.heroEntity);
        services.HeroService.NewAttributes();
        services.MagicCardService.OnInit();
        services.HeroService.ReselectCount = 2;
        services.HeroService.SkillBuffs.AddRange([9, 7, 1]);
        services.SkillGroupService.OnLoad(Skills);
        services.StatisticsService.OnLoad(Counts);
        // Task 1 stands at 14 and task 2 is finished; this is loaded before OnStart so that the
        // tasks start from it.
        services.TaskService.OnLoad("""{ "progress": [0, 14, 0], "isFinish": [false, false, true] }""");
        services.TaskService.OnStart();
        // These figures come after OnLoad, so that loading cannot replace them.
        services.StatisticsService.StatisticDamage(3023, 18_400);
        services.StatisticsService.StatisticDamage(3012, 11_000);
        services.StatisticsService.StatisticDamage(3045, 6_000);
        services.StatisticsService.CountCard(203, 8_200);
    }
}
