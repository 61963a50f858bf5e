/*
 * Follows single actors through their lives: arrival, choice of target and skill, walking, turning
 * and death. The tests give orders straight to an actor's controls, let time pass with Run or
 * RunUntil, and then read places, flags and the stage's list of players. Where others should hear
 * of something, a listener or callback is set before the order and its calls are counted or
 * recorded.
 */
using System.Numerics;
using CManager;
using CTools;
using GameConfig.Internal;
using Vexa.Engine;
using Vexa.Game.Actors;
using static Vexa.Game.Actors.KovraStructManager;
using static Vexa.Game.Actors.KovraStructManager.ATTR_TYPE;

namespace Vexa.Game.Tests.Actors;

/// <summary>How actors come, walk, choose and go.</summary>
public sealed class LifeTests : ActorFixture
{
    [Fact]
    public void An_actor_dies_once_and_leaves_nothing_behind()
    {
        var deaths = 0;
        NotifyManager.Instance.RegistNotify<KovraManager, KovraPlayerControl>(EventEnum.E.KOV_PLAYER_DEATH, (_, _) => deaths++, Stage);
        var actor = Enter();
        // These are kept in locals so that they can still be examined once the actor has left the
        // stage.
        var (mind, root, model, uid) = (actor.PlayerAIControl, actor.PlayerObjRoot, actor.PlayerModelRoot, actor.PlayerData.uid);
        actor.PlayerNavControl.MoveToTargetPos(new Vector2(5, 0));
        Set(actor, (REAL_HP, 0));
        // Two checks at zero health and a kill on top must still count as one death, and the walk
        // ordered afterwards must not begin.
        mind.PlayerDeathCheck();
        mind.PlayerDeathCheck();
        mind.KillMe();
        actor.PlayerNavControl.MoveToTargetPos(new Vector2(5, 0));
        // The dead actor stays in the stage for a while: at 2.3 seconds it can still be found, at
        // 2.7 it is gone with its root and model.
        Run(2.3);
        Assert.Equal((1, true, false), (deaths, actor.IsActivity, actor.PlayerNavControl.isMoving));
        Assert.Same(actor, Stage.PlayerManager.FindPlayerByUid(uid));
        Run(0.4);
        Assert.Null(Stage.PlayerManager.FindPlayerByUid(uid));
        Assert.Equal((1, false, false, true), (deaths, root.Exists(), model.Exists(), mind.PlayerIsDeath));
        Run(5);
        Assert.Equal(1, deaths);
    }

    [Fact]
    public void Orders_to_somebody_who_has_gone_do_nothing()
    {
        var (actor, other) = (Enter(), Enter(1));
        Stage.PlayerManager.RemovePlayerByCharacterUid(actor.PlayerData.uid);
        // Counted after the removal, so a node added by any of the orders below, such as the
        // effect or the flying number, would show.
        var nodes = Scene.NodeCount;
        actor.PlayerNavControl.MoveToTargetPos(Vector2.One);
        actor.PlayerNavControl.TrackMoveToPos(Vector2.One, 1, 0);
        actor.PlayerNavControl.PlayerLookAtPos(new Vector2(9, 0));
        actor.PlayerNavControl.StopMove();
        actor.PlayerAIControl.HateMe(1);
        actor.PlayerAIControl.KillMe();
        actor.PlayerAttrComputeControl.AddAttrValue(BASE_HP, 5);
        actor.PlayerFormulaControl.ComputeSkillAttr(actor, other, new() { AttrArray = "7,10", SkillType = 1 });
        actor.PlayerBuffControl.AddBuff(1, other);
        actor.PlayerBuffControl.ClearAllBuff();
        actor.PlayerEffectControl.PlayEffect("CommonHit.template", null, default);
        actor.Player2DAnimControl.Play(Common.ANIMTION_TYPE.ATK1);
        actor.PlayerModelControl.ShowFlyWorld(default, 1);
        actor.PlayerUserActionControl.SetJoyStick(true, Vector2.One);
        Assert.False(actor.PlayerSkillControl.UseSkill(new() { ID = 5 }, null, null, other, default));
        Run(1);
        Assert.Equal((nodes, 100), (Scene.NodeCount, Read(other, REAL_HP)));
    }

    [Fact]
    public void A_pet_lives()
    {
        var record = Stage.PlayerInitManager.CreateMonsterOrCallChar(911, 0, Vector2.Zero, true, 0)!;
        // The record is made as for a monster and turned into a pet before InitPlayer reads it.
        record.character_type = CHARACTER_TYPE.PET;
        Stage.PlayerManager.InitPlayer(record);
        Assert.True(RunUntil(() => Stage.PlayerManager.FindPlayerByUid(record.uid) is { PlayerAIControl.PlayerIsDeath: false }, 5));
    }

    [Fact]
    public void Whoever_has_no_row_does_not_come_and_disturbs_nobody()
    {
        var nodes = Scene.NodeCount;
        // No character comes of configId 99: uid 7 is neither loading nor present after a second,
        // and the hero's search still runs and finds nobody.
        Stage.PlayerManager.InitPlayer(new HeroData { uid = 7, character_type = CHARACTER_TYPE.PLAYER, configId = 99, heroAvatar = [1] });
        Run(1);
        Assert.Equal((false, nodes), (Stage.PlayerManager.PlayerIsLoading(7), Scene.NodeCount));
        Assert.Null(Stage.PlayerManager.FindPlayerByUid(7));
        Assert.False(Hero.PlayerAIControl.SearchEnemy());
    }

    [Fact]
    public void The_first_enemy_in_reach_becomes_the_target_until_it_dies()
    {
        var actor = Enter(isA: true);
        var mind = actor.PlayerAIControl;
        // An enemy at 5 is out of reach, while one at 4.9 is within it.
        var far = Enter(5);
        Assert.False(mind.SearchEnemy());
        var (first, nearer) = (Enter(0, 4.9f), Enter(1));
        Assert.True(mind.SearchEnemy());
        // The one who came first wins, although the other stands nearer.
        Assert.Same(first, mind.target);
        first.PlayerAIControl.KillMe();
        // The target is dropped in the same moment as the kill, with no step between, and the next
        // search passes over the dying enemy.
        Assert.Null(mind.target);
        Assert.True(mind.SearchEnemy());
        Assert.Same(nearer, mind.target);
        Stage.PlayerManager.RemovePlayerByCharacterUid(nearer.PlayerData.uid);
        Assert.False(mind.SearchEnemy());
        // The last search failed although an enemy was still alive, because that one is out of
        // reach.
        Assert.True(far.IsActivity);
    }

    [Fact]
    public void A_monster_uses_its_skills_by_turns_but_those_that_only_the_other_battle_knows()
    {
        // Entries of -1 are skipped and the rest go round: 902, 901, then 902 again. The row has
        // to be in the table before its monster enters.
        Rows.Add(new MonsterCfg { ID = 5, ModelId = 2, Skills = [-1, 902, -1, 901] });
        var mind = Enter(5, 0, 0, isA: true).PlayerAIControl;
        Assert.Equal([902, 901, 902], new int[3].Select(_ =>
        {
            mind.SelectOneSkill();
            return mind.selectSkillCfg!.ID;
        }));
    }

    [Fact]
    public void An_actor_walks_to_its_goal_as_fast_as_it_can()
    {
        var arrivals = 0;
        var walk = Hero.PlayerNavControl;
        walk.SetRootPos(Vector2.Zero);
        // Half of speed 4 gives 2 units in the first second. At full speed the other 2 take half a
        // second, so he arrives within the next one.
        walk.SpeedMagnification = 0.5f;
        walk.MoveToTargetPos(new Vector2(4, 0), () => arrivals++, speed: 4);
        Run(1);
        Assert.Equal(2, Hero.Place.X, 0.1f);
        walk.SpeedMagnification = 1;
        Run(1);
        Assert.Equal((4, 1, false), (MathF.Round(Hero.Place.X), arrivals, walk.isMoving));
        walk.MoveToTargetPos(Vector2.Zero, () => arrivals++);
        // StopMove ends the walk without calling its callback, and while the state lasts a new
        // order starts none: arrivals stays at 1 and he remains at 4.
        Hero.PlayerStateControl.AddState(PlayerState.DINGSHENG);
        walk.StopMove();
        walk.MoveToTargetPos(Vector2.Zero);
        Run(1);
        Assert.Equal((4, 1, false), (MathF.Round(Hero.Place.X), arrivals, walk.isMoving));
    }

    [Fact]
    public void Who_finds_no_way_has_not_arrived()
    {
        var arrivals = 0;
        // The hole covers x from 0 to 1 over the whole height of the ground and so parts left from
        // right. From -3 there is no way to 3, and the callback is not called.
        WalkGraph.Of(Scene)!.Replace([new(-8, -4), new(8, -4), new(8, 4), new(-8, 4)], [[new(0, -5), new(1, -5), new(1, 5), new(0, 5)]]);
        Hero.PlayerNavControl.SetRootPos(new Vector2(-3, 0));
        Hero.PlayerNavControl.MoveToTargetPos(new Vector2(3, 0), () => arrivals++);
        Run(1);
        Assert.Equal((0, false), (arrivals, Hero.PlayerNavControl.isMoving));
        // This goal lies inside the hole. He walks to its edge near 0, and that counts as an
        // arrival.
        Hero.PlayerNavControl.MoveToTargetPos(new Vector2(0.2f, 0), () => arrivals++);
        Run(2);
        Assert.Equal((1, 0), (arrivals, MathF.Round(Hero.Place.X)));
    }

    [Fact]
    public void Without_a_path_an_actor_goes_straight_on_and_then_faces_its_enemies()
    {
        var arrivals = 0;
        var walk = Hero.PlayerNavControl;
        walk.SetRootPos(Vector2.Zero);
        walk.isUseAStarNav = false;
        walk.MoveToTargetPos(new Vector2(-3, 0), () => arrivals++, speed: 3);
        // Half a second at speed 3 brings him to -1.5, looking left as he goes. After the arrival
        // at -3 he looks right again.
        Run(0.5);
        Assert.Equal((-1.5f, false), (MathF.Round(Hero.Place.X, 1), Hero.LooksRight));
        Run(1);
        Assert.Equal((-3, 1, false, true), (MathF.Round(Hero.Place.X), arrivals, walk.isMoving, Hero.LooksRight));
    }

    [Fact]
    public void An_actor_turns_to_what_is_beside_it()
    {
        Hero.PlayerNavControl.SetRootPos(new Vector2(1, 0));
        // He stands at 1, and each look builds on the one before. 1.6 is 0.6 to the right and
        // mirrors him; 0.6 is only 0.4 to the left and changes nothing; 0.4 is far enough to turn
        // him back; 1.4 is again too close. The height of 9 plays no part.
        Assert.Equal([true, true, false, false], new[] { 1.6f, 0.6f, 0.4f, 1.4f }.Select(x =>
        {
            Hero.PlayerNavControl.PlayerLookAtPos(new Vector2(x, 9));
            return Hero.PlayerObjRoot.IsMirrored;
        }));
    }

    [Fact]
    public void A_stick_moves_its_actor_and_the_others_hear_of_it()
    {
        var heard = new List<(bool, Vector2, float)>();
        NotifyManager.Instance.RegistNotify<Vector2, float>(EventEnum.E.PlayerMove, (place, turn) => heard.Add((true, place, turn)), Stage);
        NotifyManager.Instance.RegistNotify<Vector2, float>(EventEnum.E.PlayerStopMove, (place, turn) => heard.Add((false, place, turn)), Stage);
        Hero.PlayerNavControl.SetRootPos(Vector2.Zero);
        Hero.PlayerUserActionControl.SetJoyStick(true, new Vector2(0.5f, 0));
        Run(0.2);
        Hero.PlayerUserActionControl.SetJoyStick(false, Vector2.Zero);
        var place = Hero.Place;
        Run(0.2);
        // The push of 0.5 to the right is announced once, as the point (3, 0) with a turn of 180.
        // The stop reports the place where he stands, and he does not slide on from there.
        Assert.Equal([(true, new Vector2(3, 0), 180), (false, place, 180)], heard);
        Assert.Equal(place, Hero.Place);
        Assert.True(place.X > 0.5f);
    }
}
