/*
 * Checks how buffs start, repeat, renew, replace each other and end, and how passive skills hand
 * them out. Most tests write their own row and go through Put, which adds the row, gives the buff
 * to the actor and returns the BuffInfo for later checks. Time moves only through Run, so
 * durations and intervals can be checked between steps. The stage and actors come from the base
 * class.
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

/// <summary>What actors carry for a while, and what sets it off.</summary>
public sealed class BuffTests : ActorFixture
{
    /// <summary>
    /// Ids of rows that come with the loaded tables, unlike the rows that Put adds.
    /// </summary>
    private const int Heal = 3, Dispel = 11, Push = 21, Flash = 22;

    /// <summary>What a buff says it does, and the state in which it holds its bearer.</summary>
    [Theory]
    [InlineData("Silent()", PlayerState.CHENGMO)]
    [InlineData("Invincible()", PlayerState.WUDI)]
    [InlineData(" Fixed Body ( ) ", PlayerState.DINGSHENG)]
    [InlineData("Frozen()", PlayerState.BINGDONG)]
    [InlineData("Lethargy(1,,2)", PlayerState.HUNSHUI)]
    [InlineData("Vertigo()", PlayerState.XUANYUN)]
    public void Some_hold_their_bearer_in_a_state_until_the_last_one_ends(string function, PlayerState state)
    {
        var actor = Enter();
        actor.PlayerNavControl.MoveToTargetPos(new Vector2(4, 0));
        // Two buffs with different ids hold the same state for 1 and 2 seconds. After 1.5 seconds
        // the second must still hold it although the first has ended; after 2.5 seconds it must be
        // gone.
        Put(actor, new BuffCfg { ID = 1, ExecuteFunction = function, Duration = 1 });
        Put(actor, new BuffCfg { ID = 2, ExecuteFunction = function, Duration = 2 });
        Assert.True(actor.PlayerStateControl.CheckHaveState(state));
        // Silence, invincibility and lethargy let a walk that has begun go on; the other three
        // states break it off.
        Assert.Equal(state is PlayerState.CHENGMO or PlayerState.WUDI or PlayerState.HUNSHUI, actor.PlayerNavControl.isMoving);
        Run(1.5);
        Assert.True(actor.PlayerStateControl.CheckHaveState(state));
        Run(1);
        Assert.False(actor.PlayerStateControl.CheckHaveState(state));
        // The animation must be back at its normal speed, whichever state was held.
        Assert.Equal(1, actor.PlayerModelRoot!.GetBelow<Figure>()!.Player.Speed);
    }

    /// <summary>
    /// The name counts only with an opening bracket and in its exact case; otherwise the buff gets
    /// the plain base class, as an unknown name does. A missing closing bracket does no harm. The
    /// interval of 9 puts off the first run, so KillSelf does not end the actor here.
    /// </summary>
    [Theory]
    [InlineData("Frozen", typeof(KovraBuffCompute))]
    [InlineData("frozen(1)", typeof(KovraBuffCompute))]
    [InlineData("Elsewhere(1,2)", typeof(KovraBuffCompute))]
    [InlineData("Dispel()", typeof(KovraBuffComputeDispel))]
    [InlineData("Deformation(7)", typeof(KovraBuffComputeDeformation))]
    [InlineData("ChangeSpeed(", typeof(KovraBuffComputeChangeSpeed))]
    [InlineData("KillSelf()", typeof(KovraBuffComputeSkillSelf))]
    public void A_row_names_what_its_buff_does(string function, Type kind) =>
        Assert.IsType(kind, Put(Enter(), new BuffCfg { ID = 1, ExecuteFunction = function, IntervalTime = 9 }).compute);

    /// <summary>
    /// The argument is added to 1, so 0.5 gives 1.5 and -0.25 gives 0.75. Two arguments, or one
    /// that is no number, leave the speed at 1.
    /// </summary>
    [Theory]
    [InlineData("ChangeSpeed( 0.5 )", 1.5f)]
    [InlineData("ChangeSpeed(-0.25)", 0.75f)]
    [InlineData("ChangeSpeed(1,2)", 1)]
    [InlineData("ChangeSpeed(fast)", 1)]
    public void Speed_changes_for_as_long_as_the_buff_lasts(string function, float expected)
    {
        var actor = Enter();
        Put(actor, new BuffCfg { ID = 1, ExecuteFunction = function, Duration = 1 });
        Assert.Equal(expected, actor.PlayerNavControl.SpeedMagnification);
        Run(1.3);
        Assert.Equal(1, actor.PlayerNavControl.SpeedMagnification);
    }

    [Fact]
    public void A_push_sends_its_bearer_back_from_where_he_looks()
    {
        var (left, right) = (Enter(), Enter(0, 2));
        right.PlayerNavControl.PlayerLookAtPos(new Vector2(5, 2));
        left.PlayerBuffControl.AddBuff(Push, Hero);
        right.PlayerBuffControl.AddBuff(Push, Hero);
        Run(0.5);
        // Both are pushed 2 units, away from the side they face: the left one faces left from the
        // start and goes to x = 2, the right one was turned to the right and goes to x = -2. Where
        // the hero stands plays no part.
        Assert.Equal([new(2, 0), new(-2, 2)], new[] { left, right }.Select(static actor => actor.Place));
    }

    [Fact]
    public void A_flash_takes_those_to_the_middle_who_can_move()
    {
        var (free, held) = (Enter(3, 1), Enter(3, 2));
        held.PlayerStateControl.AddState(PlayerState.XUANYUN);
        var flash = new BuffCfg { ID = 1, ExecuteFunction = "FlashMove()" };
        Put(free, flash);
        Put(held, flash);
        // The stunned actor keeps its place, since the flash moves only a bearer who is free to
        // move.
        Assert.Equal([Stage.SceneManager.SceneInitPos, new(3, 2)], new[] { free, held }.Select(static actor => actor.Place));
    }

    [Fact]
    public void A_buff_may_end_its_bearer_while_it_is_put_on_or_later()
    {
        var (now, later) = (Enter(), Enter());
        Put(now, new BuffCfg { ID = 1, ExecuteFunction = "KillSelf()", BuffFlyWorldType = 3 });
        Put(later, new BuffCfg { ID = 2, ExecuteFunction = "KillSelf()", IntervalTime = 1 });
        // Without an interval the buff runs inside AddBuff, so the actor is already gone when Put
        // returns. With an interval of 1 the first run comes a second later.
        Assert.Equal((false, true), (now.IsActivity, later.IsActivity));
        Run(1.5);
        Assert.False(later.IsActivity);
    }

    /// <summary>Seconds between two runs, most runs, seconds it lasts; how often it ran and whether it still runs after 3.5 seconds.</summary>
    [Theory]
    [InlineData(0, 1, 10, 1, false)]
    [InlineData(0, 0, 0, 1, true)]
    [InlineData(1, 0, 0, 3, true)]
    [InlineData(1, 0, 2.5f, 2, false)]
    [InlineData(0.5f, 3, 0, 3, false)]
    public void A_buff_runs_at_its_times_and_ends(float interval, int most, float duration, int runs, bool lasts)
    {
        var actor = Enter();
        var buff = Put(actor, new BuffCfg { ID = 1, IntervalTime = interval, MaxGenCount = most, Duration = duration });
        // With an interval the first run comes after it has passed: an interval of 1 gives runs at
        // 1, 2 and 3 seconds. An interval of 0 gives a single run at the start. Zero for the most
        // runs or for the duration sets no limit, and whichever limit is reached first ends the
        // buff.
        Run(3.5);
        Assert.Equal((runs, lasts), (buff.genCount, actor.PlayerBuffControl.CheckHaveBuffByConfigId(1)));
    }

    [Fact]
    public void The_same_buff_again_only_renews_it_and_another_of_its_kind_takes_its_place()
    {
        var changes = 0;
        NotifyManager.Instance.RegistNotify<KovraManager, KovraPlayerControl>(EventEnum.E.KOV_BUFF_CHANGE, (_, _) => changes++, Stage);
        var actor = Enter();
        var first = Put(actor, new BuffCfg { ID = 1, Duration = 1, ShowType = 3 });
        Run(0.8);
        actor.PlayerBuffControl.AddBuff(1, actor);
        Run(0.8);
        // At 1.6 seconds the buff has outlived its duration of 1, so the second call started its
        // time anew. The list keeps the first BuffInfo, and a renewal is not announced.
        Assert.Equal((first, 1), (Assert.Single(actor.PlayerBuffControl.AllBuffList), changes));
        var second = Put(actor, new BuffCfg { ID = 2, ShowType = 3 });
        Put(actor, new BuffCfg { ID = 4 });
        Put(actor, new BuffCfg { ID = 5 });
        Assert.Equal([2, 4, 5], actor.PlayerBuffControl.AllBuffList.Select(static buff => buff.buffCfgId));
        // The count of 5 is made up of the first buff, its removal by the second of the same
        // ShowType, the second itself, and buffs 4 and 5. Those two set no ShowType and stay side
        // by side.
        Assert.Equal((false, true, 5), (first.compute!.IsActivity, second.compute!.IsActivity, changes));
        actor.PlayerBuffControl.AddBuff(999, actor);
        actor.PlayerBuffControl.ClearAllBuff();
        // An id without a row changes nothing; clearing announces each of the three removals,
        // which takes 5 to 8.
        Assert.Equal((0, 8), (actor.PlayerBuffControl.AllBuffList.Count, changes));
    }

    [Fact]
    public void Whoever_renewed_a_buff_can_end_it()
    {
        var actor = Enter();
        Put(actor, new BuffCfg { ID = 1, ExecuteFunction = "Silent()" });
        var renewal = new BuffInfo { buffCfgId = 1 };
        actor.PlayerBuffControl.AddBuff(renewal);
        // The renewal never enters the list as its own buff, yet removing it must end the one that
        // is running.
        actor.PlayerBuffControl.RemoveBuff(renewal);
        Assert.False(actor.PlayerStateControl.CheckHaveState(PlayerState.CHENGMO));
        Assert.Empty(actor.PlayerBuffControl.AllBuffList);
    }

    /// <summary>A buff works out its change at its start, cut off to a whole number.</summary>
    [Theory]
    [InlineData(MOVE_SPEED, 20, 1, 60)]
    [InlineData(MOVE_SPEED, 20, 0, 20)]
    [InlineData(REAL_HP, 20, 1, 0)]
    public void A_buff_changes_what_it_says(ATTR_TYPE attribute, int value, int isShare, int expected)
    {
        var actor = Enter();
        Set(actor, (BASE_MOVE_SPEED, 301));
        var buff = Put(actor, new BuffCfg { ID = 1, AttributeSubtype = (int)attribute, AttributeValue = value, AttributeValueIsPro = isShare });
        // A share is taken of the current value: 20 percent of 301 is 60.2, cut to 60. For REAL_HP
        // a share gives 0.
        Assert.Equal(expected, buff.compute!.currChangeValue);
    }

    [Fact]
    public void A_buff_shows_while_it_lasts()
    {
        foreach (var name in new[] { "Start", "Loop", "Hit", "End" })
            Templates.AddFile("Prefab/Effect/" + name, $"""<Node name="{name}"><+Particles length="1" looping="true"/></Node>""");
        var actor = Enter();
        // The effects loop, so they would not go away by themselves; Loop and Hit vanish because
        // the buff ends. The name -1 stands for no effect, which is why Start is not seen.
        Put(actor, new BuffCfg { ID = 1, BuffStartEffectName = "-1", BuffLoopEffectName = "Loop", BuffHitEffectName = "Hit", BuffEndEffectName = "End", Duration = 1 });
        Run(0.5);
        Assert.Equal(["Loop", "Hit"], Shown());
        Run(1);
        Assert.Equal(["End"], Shown());

        string[] Shown() => [.. new[] { "Start", "Loop", "Hit", "End" }.Where(name => actor.PlayerObjRoot.Find(name + "(Clone)").Exists())];
    }

    [Theory]
    [InlineData(Heal)]
    [InlineData(Dispel)]
    [InlineData(Flash)]
    public void What_works_at_once_is_seen_for_a_while(int buff)
    {
        var actor = Enter();
        actor.PlayerBuffControl.AddBuff(buff, actor);
        Run(0.4);
        // The work of these buffs is done at once, but the effect must still run at 0.4 seconds
        // and be gone at 1.2.
        Assert.True(actor.PlayerEffectControl.CheckEffectIsRunning(1));
        Run(0.8);
        Assert.False(actor.PlayerEffectControl.CheckEffectIsRunning(1));
    }

    /// <summary>Chance and function of a passive skill, the buffs that it names, and those that its owner gets.</summary>
    [Theory]
    [InlineData(100, "AddBuff()", "100,7||100,8|0,9", new[] { 7, 8 })]
    [InlineData(0, "AddBuff()", "100,7", new int[0])]
    [InlineData(100, "AddBuff", "100,7", new int[0])]
    [InlineData(100, "Dance()", "100,7", new int[0])]
    [InlineData(100, "AddBuff(x)", "100,7,9|a,b|100,8", new[] { 8 })]
    public void Passive_skills_put_buffs_on_their_owner(int chance, string function, string buffs, int[] expected)
    {
        foreach (var id in new[] { 7, 8, 9 })
            Add(new BuffCfg { ID = id });
        Add(new PassiveSkillCfgoupSkillCfg { ID = 70, Chance = chance, CastingType = (int)CASTING_PASSIVE_TYPE.SELF_HIT, PassiveFunction = function, PassiveFunctionParam = buffs });
        // Skill 70 stands twice in the group, 99 has no row, and the actor gets the group twice
        // along with an unknown one. Each buff must still arrive once.
        Add(new PassiveGroupSkillCfg { ID = 80, PassiveIdArray = [70, 70, 99] });
        var actor = Enter();
        actor.PlayerData.unlockPassiveSkillList = [new() { passiveSkillCfgId = 80 }, new() { passiveSkillCfgId = 81 }, new() { passiveSkillCfgId = 80 }];
        // The list was changed after Enter had set the actor up, so the manager is started again
        // to take it in.
        actor.PlayerPassiveSkillControl.InitManager(Stage, actor);
        actor.PlayerPassiveSkillControl.PassiveSkillTrigger(CASTING_PASSIVE_TYPE.ENTER_BATTLE);
        Assert.Empty(actor.PlayerBuffControl.AllBuffList);
        actor.PlayerPassiveSkillControl.PassiveSkillTrigger(CASTING_PASSIVE_TYPE.SELF_HIT);
        // Each entry between bars is a chance and a buff id. In 100,7||100,8|0,9 the empty entry
        // is skipped and the chance of 0 never gives buff 9. Entries with three parts or without
        // numbers are dropped, and the rest still count.
        Assert.Equal(expected, actor.PlayerBuffControl.AllBuffList.Select(static buff => buff.buffCfgId));
        // The next uid is one past the number of buffs, so the repeated skills must not have used
        // any up.
        Assert.Equal(expected.Length + 1, actor.PlayerBuffControl.GetBuffNewUid());
    }

    private static BuffInfo Put(KovraPlayerControl actor, BuffCfg row)
    {
        // The row must be in the tables before AddBuff looks it up by its id.
        Add(row);
        var buff = new BuffInfo { buffCfgId = row.ID };
        actor.PlayerBuffControl.AddBuff(buff);
        return buff;
    }
}
