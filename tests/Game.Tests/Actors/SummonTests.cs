/*
 * Follows what a skill puts into the world from its creation to its removal. Some tests cast
 * skills from the loaded tables and count the hits; others call CreateSkillSummon with small rows
 * and inspect the orders that the summoned nodes carry. Hits and endings can be imitated by
 * raising the effect events in a node's name. The caster's AllSummonList is the common record, and
 * it must be empty once everything has finished.
 */
using System.Numerics;
using CManager;
using CTools;
using GameConfig;
using GameConfig.Internal;
using Vexa.Engine;
using Vexa.Game.Actors;
using static Vexa.Game.Actors.KovraStructManager.ATTR_TYPE;

namespace Vexa.Game.Tests.Actors;

/// <summary>What skills put into the world, with the rows and the looks of the game.</summary>
public sealed class SummonTests : ActorFixture
{
    /// <summary>
    /// Takes the hero's own attack out of the sum, so that a hit of the hand-made skill costs
    /// exactly 10.
    /// </summary>
    public SummonTests() => Set(Hero, (BASE_ATK, 0), (PROBALLIY_PRO, 0));

    /// <summary>All skills against enemies: leap, run, pull, flash; bullets of each kind; something thrown, standing, wandering, a ray.</summary>
    [Theory]
    [InlineData(901, 1)]
    [InlineData(902, 1)]
    [InlineData(903, 0)]
    [InlineData(1001, 1)]
    [InlineData(1002, 1)]
    [InlineData(1003, 1)]
    [InlineData(1004, 3)]
    [InlineData(2001, 1)]
    [InlineData(2002, 3)]
    [InlineData(2101, 1)]
    [InlineData(2102, 4)]
    [InlineData(2103, 4)]
    public void Every_skill_of_the_stage_works_and_leaves_nothing_behind(int id, int leastHits)
    {
        var target = Enter(3);
        // Enough health to outlast every skill in the list, so the target cannot die and cut the
        // count of hits short.
        Set(target, (BASE_HP, 10000), (REAL_HP, 10000));
        Hero.PlayerNavControl.SetRootPos(Vector2.Zero);
        var tables = TableManager.Instance.Config;
        var show = tables.InBattleSkillShow[id];
        var words = 0;
        // Counts the words that fly over the target alone. Their number must lie between leastHits
        // and 12, and a skill with 0 must leave the health untouched as well.
        NotifyManager.Instance.RegistNotify<Common.CommonEnum.FLYA_WORD_TYPE, KovraPlayerControl, int>(
            EventEnum.E.PLAYER_HEAD_FLY_WORD, (_, actor, _) => words += ReferenceEquals(actor, target) ? 1 : 0, Stage);
        Assert.True(Hero.PlayerSkillControl.UseSkill(tables.InBattleSkill[id], show, tables.InBattleSkillBullet.GetOrDefault(show.BulletId), target, target.Place));
        Run(5);
        Assert.InRange(words, leastHits, Math.Max(leastHits, 12));
        Assert.Equal(leastHits > 0, Read(target, REAL_HP) < 10000);
        Assert.Empty(Hero.PlayerSummonControl.AllSummonList);
        // The hero's root may remain; nodes named as bullets or summoned things may not.
        Assert.Equal(["PlayerRoot"], Stage.RPGRoot.Children.Select(static node => node.Name).Where(static name => name is "bullet" or "PlayerRoot" || name.StartsWith("Summon", StringComparison.Ordinal)));
    }

    [Fact]
    public void Several_go_to_several_enemies()
    {
        var (first, second) = (Enter(3), Enter(3, 2));
        Enter(3, 1, isA: true);
        Summon(3, 3, first);
        // Three for two enemies: the targets are dealt out in turn and begin again with the first.
        // The friend between them is passed over.
        Assert.Equal([first.Place, second.Place, first.Place], Orders().Select(static order => order.param[0]));
        Assert.All(Hero.PlayerSummonControl.AllSummonList, static summon => Assert.Equal("Summon_CAMP_A7", summon.GetSummonTarget()!.Name));
        // Kind 9 creates nothing, so the three from before remain the whole list.
        Summon(9, 3, first);
        Assert.Equal(3, Hero.PlayerSummonControl.AllSummonList.Count);
    }

    /// <summary>Kind and starting point; where it appears and which points its look gets. The caster stands at (1, 0), the target at (3, 2).</summary>
    [Theory]
    [InlineData(2, 1, "1,0", "3,2")]
    [InlineData(2, 4, "0,0", "3,2")]
    [InlineData(3, 2, "1,0", "1,0")]
    [InlineData(3, 3, "1,0", "3,2")]
    [InlineData(3, 4, "1,0", "0,2")]
    [InlineData(3, 5, "1,0", "0,0")]
    [InlineData(3, 9, "0,0", "0,0")]
    [InlineData(5, 1, "1,0", "1,0")]
    [InlineData(5, 3, "1,0", "3,2")]
    [InlineData(5, 4, "0,2", "3,2")]
    [InlineData(5, 5, "0,0", "3,2")]
    public void A_summoned_thing_knows_where_to_begin(int kind, int start, string place, string point)
    {
        // Caster and target differ in both coordinates, so a result shows whose it took. Kind 3
        // with start 4, for example, stays with the caster at (1, 0) and points to (0, 2), the
        // target's height at x = 0.
        Hero.PlayerNavControl.SetRootPos(new Vector2(1, 0));
        Summon(kind, 1, Enter(3, 2), start);
        var order = Assert.Single(Orders());
        Assert.Equal((place, point), (Write(order.Node.Position.AsVector2()), Write(order.param[0])));

        static string Write(Vector2 place) => $"{place.X},{place.Y}";
    }

    [Fact]
    public void Only_what_belongs_to_it_reports_for_it()
    {
        var target = Enter(3);
        Summon(3, 1, target);
        // A direct child of the summoned node may report for it; a grandchild or a node elsewhere
        // in the scene may not.
        var own = new Node("Own", Assert.Single(Orders()).Node);
        Report(new Node("Child", own));
        Report(Scene.Add("Stranger"));
        Assert.Equal(100, Read(target, REAL_HP));
        Report(own);
        Assert.Equal(90, Read(target, REAL_HP));
        // The end removes the summoned thing from the list, after which a report from the same
        // node costs no more health.
        NotifyManager.Instance.Notify(EventEnum.E.EFFECT_SUMMON_FINISH, own);
        Assert.Empty(Hero.PlayerSummonControl.AllSummonList);
        Report(own);
        Assert.Equal(90, Read(target, REAL_HP));

        void Report(Node who) => NotifyManager.Instance.Notify(EventEnum.E.EFFECT_COLLIDER_FIXED_POINT, who, target.Place, 1);
    }

    [Fact]
    public void All_go_with_their_caster_also_when_one_is_missing()
    {
        var caster = Enter(isA: true);
        caster.PlayerSummonControl.CreateSkillSummon(Skill(3), new BattleSkillShowCfg { SummonType = 3 }, null, null, default);
        // Copied into an array now, because the nodes must still be at hand after the caster and
        // his list are gone.
        var nodes = caster.PlayerSummonControl.AllSummonList.Select(static summon => summon.GetSummonTarget()!).ToArray();
        // One node disappears early. The removal of the caster has to get past it and still
        // destroy the other two.
        nodes[0].Destroy();
        Stage.PlayerManager.RemovePlayerByCharacterUid(caster.PlayerData.uid);
        Assert.All(nodes, static node => Assert.False(node.Exists()));
    }

    /// <summary>Its last hit may have ended the stage.</summary>
    [Fact]
    public void A_volley_finds_nobody_once_its_stage_has_stopped()
    {
        var rows = TableManager.Instance.Config;
        Hero.PlayerSummonControl.CreateSkillSummon(Skill(1), rows.InBattleSkillShow[2102], rows.InBattleSkillBullet[2102], Enter(3), default);
        // The launcher is fetched before the stop and asked afterwards, as a volley still under
        // way would do.
        var launcher = Assert.Single(Hero.PlayerSummonControl.AllSummonList).GetSummonTarget()!.Get<FireBullet>()!;
        Stage.StopRPG();
        Assert.Empty(launcher.AreaCheck(Vector2.Zero));
    }

    [Fact]
    public void A_volley_ends_with_the_stage_that_its_first_ray_has_ended()
    {
        var (faults, target) = (new List<string>(), Enter(3));
        void Listen(LogKind kind, string text, string stack)
        {
            // Exceptions in a step are looked for in the log, so the test listens there for as
            // long as the volley runs.
            if (kind == LogKind.Exception)
                faults.Add(text);
        }
        // Holds on to this stage, so that the handler and the last check mean the same one. The
        // handler stops it from within the first hit, while the second ray is still to come.
        var stage = Stage;
        NotifyManager.Instance.RegistNotify<Common.CommonEnum.FLYA_WORD_TYPE, KovraPlayerControl, int>(
            EventEnum.E.PLAYER_HEAD_FLY_WORD, (_, _, _) => stage.StopRPG(), stage);
        var rays = new BattleSkillBulletCfg { BulletType = 4, Count = 2, TotalMaxHitCount = 2, OnceMaxHitCount = 2, CheckType = 2, CheckColliderRange = 2, CheckTargetCampType = 2, TotalTime = 1 };
        EngineLog.Written += Listen;
        Hero.PlayerSummonControl.CreateSkillSummon(Skill(1), TableManager.Instance.Config.InBattleSkillShow[2103], rays, target, target.Place);
        Run(0.5);
        EngineLog.Written -= Listen;
        Assert.False(stage.IsRuning);
        Assert.Empty(faults);
    }

    /// <summary>
    /// A skill that costs 10 health per hit. Its ID of 7 shows up at the end of the names of the
    /// summoned nodes.
    /// </summary>
    private static BattleSkillCfg Skill(int amount) => new()
    {
        ID = 7, Amount = amount, SkillType = 1, AttrArray = "7,10", UseSkillTargetType = 2, SelectType = 1, SelectFixedType = 6,
    };

    /// <summary>
    /// Start 3 is the default because it points kind 3 at the target's place.
    /// </summary>
    private static void Summon(int kind, int amount, KovraPlayerControl target, int start = 3) => Hero.PlayerSummonControl.CreateSkillSummon(
        Skill(amount), new BattleSkillShowCfg { SummonType = kind, SummonCastingStartPoint = start }, null, target, target.Place);

    /// <summary>
    /// Takes the order from each summoned node, in the order of the list. It suits summons whose
    /// node bears an EffectCompoent.
    /// </summary>
    private static EffectCompoent[] Orders() =>
        [.. Hero.PlayerSummonControl.AllSummonList.Select(static summon => summon.GetSummonTarget()!.Get<EffectCompoent>()!)];
}
