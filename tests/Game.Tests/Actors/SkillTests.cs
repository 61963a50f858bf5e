/*
 * Casts skills with the hero and looks at health, places, states and cooldowns as the clock
 * advances. Rows are built by hand: a BattleSkillCfg says what a hit does and to whom, a
 * BattleSkillShowCfg how the cast runs and at which moments it works. Most tests let actors enter,
 * place the hero, cast through the helper at the end and run the time in slices around the moment
 * of interest. Others call Hit or AddBuffByStr directly and so leave out the cast itself.
 */
using System.Numerics;
using CManager;
using CTools;
using GameConfig.Internal;
using Vexa.Engine;
using Vexa.Game.Actors;
using static Vexa.Game.Actors.KovraStructManager;
using static Vexa.Game.Actors.KovraStructManager.ATTR_TYPE;
using static Vexa.Game.Tests.Actors.Rows;

namespace Vexa.Game.Tests.Actors;

/// <summary>How actors cast, and what comes of it.</summary>
public sealed class SkillTests : ActorFixture
{
    /// <summary>
    /// Used both as the animation of a cast and, turned into an ANIMTION_TYPE, to ask for the
    /// length of that clip.
    /// </summary>
    private const int Attack = 12;

    /// <summary>
    /// With these two attributes at zero a Blow costs exactly the 10 of its AttrArray, so one hit
    /// reads 90 and two read 80.
    /// </summary>
    public SkillTests() => Set(Hero, (BASE_ATK, 0), (PROBALLIY_PRO, 0));

    /// <summary>Takes 10 health from all enemies in a circle.</summary>
    private static BattleSkillCfg Blow(float radius = 2.5f) => new()
    {
        ID = 5, SkillType = 1, AttrArray = "7,10", UseSkillTargetType = 2, SelectType = 2, SelectAreaType = 1, UseSkillCheckCount = 9, Radius = radius,
    };

    [Fact]
    public void One_cast_at_a_time_and_a_rest_after_each()
    {
        // The row is put into the table before the cast, with a rest of 2 seconds. At 1.5 s the
        // cast is over but the rest is not; at 2.1 s both are.
        Add(new BattleSkillCfg { ID = 5, Cd = 2 });
        var skill = GameConfig.TableManager.Instance.Config.InBattleSkill[5];
        var show = new BattleSkillShowCfg { SkillType = 1, CastringAnimEnum = Attack };
        Assert.True(Cast(skill, show));
        // Skill 6 has not been cast before, so what refuses it is the cast in progress and not a
        // rest of its own.
        Assert.False(Cast(new BattleSkillCfg { ID = 6 }, show));
        Run(1.5);
        Assert.Equal((false, true), (Hero.PlayerSkillControl.IsDoingSkill, Hero.PlayerSkillControl.SkillIsCD(5)));
        Assert.False(Cast(skill, show));
        Run(0.6);
        Assert.True(Cast(skill, show));
        // The running cast is stopped first, so that the refusal below comes from the state and
        // not from a cast still going on.
        Hero.PlayerSkillControl.StopSkill();
        Hero.PlayerStateControl.AddState(PlayerState.CHENGMO);
        Assert.False(Cast(new BattleSkillCfg { ID = 6 }, show));
    }

    /// <summary>Kinds that do nothing, and movements without a moment to work at, are over at once.</summary>
    [Theory]
    [InlineData(0)]
    [InlineData(2)]
    [InlineData(3)]
    [InlineData(8)]
    public void What_has_nothing_to_do_ends_within_the_cast(int kind)
    {
        // Buffs are listed as pairs separated by a bar. Number 30, the second, gets its row here
        // and must reach the caster whatever becomes of 999 before it.
        Add(new BuffCfg { ID = 30, AddRound = 2 });
        Assert.True(Cast(new BattleSkillCfg { CastingBuffIdArr = "100,999|100,30" }, kind == 0 ? null : new BattleSkillShowCfg { SkillType = kind, CastPointArray = "" }));
        Assert.False(Hero.PlayerSkillControl.IsDoingSkill);
        Assert.True(Hero.PlayerBuffControl.CheckHaveBuffByConfigId(30));
    }

    /// <summary>Who gets a buff: the target, the caster, the caster's side but its towers.</summary>
    [Theory]
    [InlineData(1, "100,30", "enemy")]
    [InlineData(2, "100,30", "hero")]
    [InlineData(3, "100,30", "hero friend")]
    [InlineData(1, "0,30", "")]
    [InlineData(1, "-1", "")]
    [InlineData(1, "30", "")]
    public void Buffs_go_where_their_row_says(int round, string buffs, string expected)
    {
        // The first number of a pair is the chance: 100 gives the buff, 0 does not. A text without
        // a full pair, such as "-1" or "30", gives nothing and raises no error.
        Add(new BuffCfg { ID = 30, AddRound = round });
        var (enemy, friend, tower) = (Enter(), Enter(isA: true), Enter(isA: true));
        tower.PlayerData.character_type = CHARACTER_TYPE.TOWER;
        Hero.PlayerSkillControl.AddBuffByStr(buffs, enemy);
        var bearers = new[] { (Hero, "hero"), (enemy, "enemy"), (friend, "friend"), (tower, "tower") }
            .Where(static pair => pair.Item1.PlayerBuffControl.CheckHaveBuffByConfigId(30)).Select(static pair => pair.Item2);
        Assert.Equal(expected, string.Join(' ', bearers));
        tower.PlayerData.character_type = CHARACTER_TYPE.MONSTER;
    }

    [Fact]
    public void Hits_harm_enemies_and_tell_of_those_who_cannot_be_harmed()
    {
        // Records the actor and the word of each notice. Of the three who lose no health, only the
        // one in WUDI is announced; the one in MIANYI and the dead one are passed over silently.
        var words = new List<(object, FLY_TYPE)>();
        NotifyManager.Instance.RegistNotify<KovraManager, object[], string, FLY_TYPE>(
            EventEnum.E.KOVHEADBLOOD_SHOW_FLY, (_, what, _, word) => words.Add((what[0], word)), Stage);
        var (plain, safe, immune, dead) = (Enter(), Enter(), Enter(), Enter());
        safe.PlayerStateControl.AddState(PlayerState.WUDI);
        immune.PlayerStateControl.AddState(PlayerState.MIANYI);
        dead.PlayerAIControl.KillMe();
        Hero.PlayerSkillControl.Hit([plain, safe, immune, dead], Blow(), null, null, default);
        Assert.Equal([90, 100, 100, 0], new[] { plain, safe, immune, dead }.Select(static actor => Read(actor, REAL_HP)));
        Assert.Equal([(safe, FLY_TYPE.WUDI)], words);
    }

    [Fact]
    public void A_skill_can_call_somebody_to_the_casters_side()
    {
        // The number is listed twice and brings two actors, which with the hero makes three. They
        // need time to load, hence the half second.
        Hero.PlayerSkillControl.Hit([], new BattleSkillCfg { CallIdArray = "911,911" }, null, null, default);
        Run(0.5);
        Assert.Equal([true, true, true], Stage.PlayerManager.AllPlayerDic.Values.Select(static actor => actor.PlayerData.isA));
    }

    [Fact]
    public void Standing_casts_work_at_each_of_their_moments()
    {
        // The circle has a radius of 2.5, so the enemy at -1 is inside and the one at 4 is not.
        var (near, far) = (Enter(-1), Enter(4));
        Place(0);
        Cast(Blow(), new BattleSkillShowCfg { SkillType = 1, CastringAnimEnum = Attack, CastPointArray = "0,0.15" }, near);
        // A moment of 0 works within the cast itself, before any time has run. The one at 0.15 s
        // then takes health from 90 to 80.
        Assert.Equal(90, Read(near, REAL_HP));
        Run(0.2);
        Assert.Equal((80, 100), (Read(near, REAL_HP), Read(far, REAL_HP)));
        Run(1);
        Assert.False(Hero.PlayerSkillControl.IsDoingSkill);
    }

    [Fact]
    public void A_blow_at_the_very_end_of_the_animation_counts_however_many_stand_there()
    {
        // Fourteen enemies out of reach enter ahead of the target, more than the row's
        // UseSkillCheckCount of 9, and must not crowd it out.
        for (var i = 0; i < 14; i++)
            Enter(4);
        var target = Enter(1);
        Place(0);
        // Sets the moment to the exact length of the clip, where the end of the cast and the blow
        // fall together. The blow must still land.
        var end = Hero.Player2DAnimControl.GetAnimationClipLenByClipName((Common.ANIMTION_TYPE)Attack);
        Cast(Blow(), new BattleSkillShowCfg { SkillType = 1, CastringAnimEnum = Attack, CastPointArray = end.ToString() }, target);
        Run(1);
        Assert.Equal((90, false), (Read(target, REAL_HP), Hero.PlayerSkillControl.IsDoingSkill));
    }

    /// <summary>A flash and a leap.</summary>
    [Theory]
    [InlineData(3)]
    [InlineData(8)]
    public void A_row_that_cannot_be_read_does_not_keep_its_caster_from_others(int kind)
    {
        // The semicolon makes the moments unreadable and the error reaches whoever cast. That the
        // next cast is accepted shows that the hero was not left marked as busy.
        Assert.Throws<FormatException>(() => Cast(Blow(), new BattleSkillShowCfg { SkillType = kind, CastPointArray = "0.2;0.5" }));
        Assert.True(Cast(new BattleSkillCfg { ID = 6 }, null));
    }

    [Fact]
    public void A_leap_lands_beside_the_target_and_strikes_a_moment_later()
    {
        var target = Enter(5);
        Place(0);
        // From 0 towards 5 the hero lands at 3, two short of the target. At 0.4 s he stands there
        // without having struck, by 0.9 s the blow has fallen while the skill still runs, and by
        // 1.4 s it is over.
        Cast(Blow(), new BattleSkillShowCfg { SkillType = 8, CastPointArray = "0.3" }, target);
        Run(0.4);
        Assert.Equal((3, 100), (MathF.Round(Hero.Place.X, 2), Read(target, REAL_HP)));
        Run(0.5);
        Assert.Equal((90, true), (Read(target, REAL_HP), Hero.PlayerSkillControl.IsDoingSkill));
        Run(0.5);
        Assert.False(Hero.PlayerSkillControl.IsDoingSkill);
    }

    /// <summary>Seconds until a pause of one second, in which nothing moves.</summary>
    [Theory]
    [InlineData(0)]
    [InlineData(0.3)]
    public void A_charge_hits_all_on_its_way(double pauseAt)
    {
        // With a radius of 1 the path along the axis takes in the enemy half a unit off it, but
        // not the one 2 units off or the one behind. Passing the first costs it a single hit.
        var (on, beside, behind) = (Enter(2, 0.5f), Enter(2, 2), Enter(-2));
        Place(0);
        Cast(Blow(1), new BattleSkillShowCfg { SkillType = 6, ChargeDistance = 4, ChargeDelayTime = 0.25f }, on);
        if (pauseAt > 0)
        {
            // 0.3 s lies past the delay of 0.25 s, so the pause falls into the charge itself. The
            // second spent paused must not count towards its course.
            Run(pauseAt);
            var place = Hero.Place;
            Hero.PlayerSkillControl.ControlPause();
            Run(1);
            Assert.Equal(place, Hero.Place);
            Hero.PlayerSkillControl.ControlContinue();
        }
        Run(0.5);
        Assert.Equal((4, false), (MathF.Round(Hero.Place.X, 2), Hero.PlayerSkillControl.IsDoingSkill));
        Assert.Equal([90, 100, 100], new[] { on, beside, behind }.Select(static actor => Read(actor, REAL_HP)));
    }

    [Fact]
    public void A_charge_ends_at_the_fence()
    {
        Place(6);
        // Nine units from 6 would lead to 15; the hero must come to rest between 8 and 8.6.
        Cast(Blow(1), new BattleSkillShowCfg { SkillType = 6, ChargeDistance = 9 }, Enter(8));
        Run(1);
        Assert.InRange(Hero.Place.X, 8, 8.6f);
    }

    [Fact]
    public void An_interrupted_charge_stands_still_and_hits_nobody()
    {
        var target = Enter(4);
        Place(0);
        Assert.True(Cast(Blow(1), new BattleSkillShowCfg { SkillType = 6, ChargeDistance = 4 }, target));
        Run(0.06);
        // Without the stop the charge would cover the 4 units to the target. Afterwards neither
        // place nor health may change, and the next cast must be accepted.
        Hero.PlayerSkillControl.StopSkill();
        var place = Hero.Place;
        Run(1);
        Assert.Equal((place, 100), (Hero.Place, Read(target, REAL_HP)));
        Assert.True(Cast(new BattleSkillCfg { ID = 6 }, null, target));
    }

    [Fact]
    public void A_flash_leaves_upwards_and_strikes_in_the_middle()
    {
        // The target stands beside the caster at -4, the other enemy near the stage's starting
        // place. The flash ends at SceneInitPos and strikes there, so the first goes unharmed.
        var (middle, old) = (Enter(1), Enter(-4));
        Place(-4);
        Cast(Blow(), new BattleSkillShowCfg { SkillType = 3, CastPointArray = "0.1" }, old);
        Run(0.5);
        var height = Hero.PlayerModelRoot!.Position.Y;
        // Only the height of the model is watched in the air. A pause must hold it there, and
        // after landing the model has to agree with the hero's place again.
        Assert.True(height > 100);
        Hero.PlayerSkillControl.ControlPause();
        Run(1);
        Assert.Equal(height, Hero.PlayerModelRoot.Position.Y);
        Hero.PlayerSkillControl.ControlContinue();
        Run(0.3);
        Assert.Equal(Hero.Place, Hero.PlayerModelRoot.Position.AsVector2());
        Assert.Equal((Stage.SceneManager.SceneInitPos, false), (Hero.Place, Hero.PlayerSkillControl.IsDoingSkill));
        Assert.Equal((90, 100), (Read(middle, REAL_HP), Read(old, REAL_HP)));
    }

    [Fact]
    public void A_pull_gathers_the_enemies_around_the_caster()
    {
        // With a TractionDistance of 4 the enemy at 3 is drawn in and the one at 6 stays. The
        // third is near enough too, but MIANYI holds it.
        var (near, far, held) = (Enter(3), Enter(6), Enter(0, 3));
        held.PlayerStateControl.AddState(PlayerState.MIANYI);
        Place(0);
        Cast(new BattleSkillCfg(), new BattleSkillShowCfg
        {
            SkillType = 5, CastringAnimEnum = Attack, CastPointArray = "0", TractionDistance = 4, TractionOffsetPosArray = "0,1",
        }, near);
        Run(0.5);
        // The offset "0,1" shifts the gathering point to (0, 1). The pulled enemy ends close to
        // that point, not on it.
        Assert.InRange(Vector2.Distance(near.Place, new Vector2(0, 1)), 0.19f, 0.51f);
        Assert.Equal((new Vector2(6, 0), new Vector2(0, 3)), (far.Place, held.Place));
    }

    [Fact]
    public void A_dead_caster_does_nothing_more()
    {
        var target = Enter(1);
        Place(0);
        // The blow is due at 0.3 s and the caster dies before it. Five seconds leave ample time
        // for a blow that was wrongly kept.
        Cast(Blow(), new BattleSkillShowCfg { SkillType = 1, CastringAnimEnum = Attack, CastPointArray = "0.3" }, target);
        Hero.PlayerAIControl.KillMe();
        Run(5);
        Assert.Equal(100, Read(target, REAL_HP));
    }

    private static void Place(float x) => Hero.PlayerNavControl.SetRootPos(new Vector2(x, 0));

    /// <summary>
    /// Passes no bullet row and aims at the target's present place, or at the origin without a
    /// target. The result tells whether the cast was accepted.
    /// </summary>
    private static bool Cast(BattleSkillCfg skill, BattleSkillShowCfg? show, KovraPlayerControl? target = null) =>
        Hero.PlayerSkillControl.UseSkill(skill, show, null, target, target?.Place ?? default);
}
