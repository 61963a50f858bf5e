/*
 * Puts two characters from the tables on opposite sides and lets them move, use skills and fight
 * without orders until one is no longer active. The hero is removed before the nodes are counted
 * and the survivor before they are compared, so the count covers only what the fight leaves.
 * Listen notes which kinds of event were heard meanwhile.
 */
using Common;
using Vexa.Game.Actors;
using static CTools.EventEnum;

namespace Vexa.Game.Tests.Actors;

/// <summary>Everything together: two characters from the tables meet, and one of them stays.</summary>
public sealed class FightTests : ActorFixture
{
    private const int Slime = 911, Mushroom = 912;

    private readonly HashSet<E> heard = [];

    [Fact]
    public void Two_characters_meet_and_fight_and_nothing_is_left_of_them()
    {
        Stage.PlayerManager.RemovePlayerByCharacterUid(Hero.PlayerData.uid);
        Run(1);
        var nodes = Scene.NodeCount;
        Listen<CommonEnum.FLYA_WORD_TYPE, KovraPlayerControl, int>(E.PLAYER_HEAD_FLY_WORD);
        Listen<KovraManager, KovraPlayerControl>(E.KOV_BUFF_CHANGE);
        Listen<KovraManager, KovraPlayerControl>(E.KOV_PLAYER_DEATH);
        Listen<KovraManager, int>(E.KOV_REMOVE_PLAYER);
        KovraPlayerControl[] both = [Enter(Slime, -4, 0, isA: true), Enter(Mushroom, 4, 0, isA: false)];

        Assert.True(RunUntil(() => both.Any(static actor => actor.PlayerNavControl.isMoving), 5));
        Assert.True(RunUntil(() => both.Any(static actor => actor.PlayerSkillControl.IsDoingSkill), 10));
        Assert.True(RunUntil(() => !both.All(static actor => actor.IsActivity), 120));
        // Order sorts by the enum's values, so the expected list follows those and not the time at
        // which the events came.
        Assert.Equal([E.PLAYER_HEAD_FLY_WORD, E.KOV_PLAYER_DEATH, E.KOV_REMOVE_PLAYER, E.KOV_BUFF_CHANGE], heard.Order());
        // Single also demands that exactly one is still active; it throws if both have fallen.
        Stage.PlayerManager.RemovePlayerByCharacterUid(both.Single(static actor => actor.IsActivity).PlayerData.uid);
        Run(1);
        Assert.Equal(nodes, Scene.NodeCount);
    }

    private void Listen<T1, T2>(E what) => CManager.NotifyManager.Instance.RegistNotify<T1, T2>(what, (_, _) => heard.Add(what), Stage);

    private void Listen<T1, T2, T3>(E what) => CManager.NotifyManager.Instance.RegistNotify<T1, T2, T3>(what, (_, _, _) => heard.Add(what), Stage);
}
