/*
 * Checks what can be seen of an actor: its animations, effects, colour states, health bar and the
 * points on its figure. The tests give orders to the hero or a monster, run short stretches of
 * time, and read the result from the figure, the animator, the scene's nodes or the notifications
 * heard. Many looks end by themselves, so the stretches are measured to stop shortly before or
 * after such an end.
 */
using System.Numerics;
using CManager;
using Common;
using CTools;
using Vexa.Engine;
using Vexa.Engine.Drawing;
using Vexa.Game.Actors;
using static Common.CommonEnum;
using static Common.CommonEnum.SKELETON_EFFECT_ANIMATOR_TYPE;

namespace Vexa.Game.Tests.Actors;

/// <summary>What one sees of an actor.</summary>
public sealed class LooksTests : ActorFixture
{
    [Fact]
    public void Actions_play_over_the_legs_and_give_way_to_what_follows()
    {
        var (actor, figure) = (Hero.Player2DAnimControl, Hero.PlayerModelRoot!.GetBelow<Figure>()!.Player);
        Assert.Equal(("idle", null), Playing());
        actor.Play(ANIMTION_TYPE.LAYER0_FOWARD, ANIMTION_TYPE.BATTLE_IDLE);
        actor.Play(ANIMTION_TYPE.ATK1, ANIMTION_TYPE.BATTLE_IDLE);
        Assert.Equal(("move", "attack"), Playing());
        // A tenth of a second beyond the clip's length the attack is over, and the second
        // animation given to Play takes its layer. The legs on layer 0 keep moving throughout.
        Run(actor.GetAnimationClipLenByClipName(ANIMTION_TYPE.ATK1) + 0.1);
        Assert.Equal(("move", "idle"), Playing());
        // The figure has no clip for this type: playing it changes neither layer, and its length
        // is given as 0.
        actor.Play(ANIMTION_TYPE.RIDE);
        Assert.Equal(("move", "idle"), Playing());
        Assert.Equal((true, 0), (actor.IsPlayingAnimByName(ANIMTION_TYPE.LAYER0_FOWARD), actor.GetAnimationClipLenByClipName(ANIMTION_TYPE.RIDE)));

        actor.ChangeMoveAnimSpeed(0.5f);
        actor.Play(ANIMTION_TYPE.BATTLE_RUN);
        Assert.Equal(0.5, figure.Speed);
        Assert.True(actor.IsPlaying());
        actor.Stop();
        Assert.False(actor.IsPlaying());
        // A new animation does not lift the stop; the speed stays 0 until Continue.
        actor.Play(ANIMTION_TYPE.ATK1);
        Assert.Equal(0, figure.Speed);
        actor.Play(ANIMTION_TYPE.LAYER0_IDLE);
        actor.Continue();
        Assert.Equal(1, figure.Speed);

        (string?, string?) Playing() => (figure.ClipOn(0)?.Name, figure.ClipOn(1)?.Name);
    }

    [Fact]
    public void Effects_end_by_themselves_unless_they_loop()
    {
        Templates.AddFile("Prefab/Effect/Spark", """<Node name="Spark"><+Particles length="1.5"/><Node><+Particles length="0.5"/></Node></Node>""");
        Templates.AddFile("Prefab/Effect/Flame", """<Node name="Flame"><+Particles length="1.5" looping="true"/></Node>""");
        var effects = Hero.PlayerEffectControl;
        var spark = Play("Spark", Hero.PlayerObjRoot);
        var flame = Play("Flame");
        var stopped = Play("Flame");
        // Stopped before any time has passed, this flame never appears, yet its number stays used
        // and the next effect gets 4.
        effects.StopEffect(stopped);
        var late = effects.PlayEffect("Flame" + AssetEndings.Template, null, new Vector3(1, 2, -5), delayTime: 0.5f);
        Assert.Equal([1, 2, 3, 4], new[] { spark, flame, stopped, late });
        Run(0.2);
        // With a parent the position is local to it; without one, as for the late flame, it is a
        // place in the world.
        Assert.Equal(new Vector2(0, 1), Hero.PlayerObjRoot.Find("Spark(Clone)")!.LocalPosition.AsVector2());
        // The delayed flame is already in the scene at 0.2 seconds but inactive, and it lights up
        // once its 0.5 seconds are over.
        Assert.Equal([true, false], Flames().Select(static node => node.Active));
        Run(0.5);
        Assert.Equal([true, true], Flames().Select(static node => node.Active));
        Assert.Equal(new Vector3(1, 2, -5), Flames()[1].Position);
        // This makes 11.2 seconds in all. The spark still counts as running here and no longer at
        // 12.2, long after its particles of 1.5 seconds; the looping flame has no such end.
        Run(10.5);
        Assert.True(effects.CheckEffectIsRunning(spark));
        Run(1);
        Assert.Equal((false, true), (effects.CheckEffectIsRunning(spark), effects.CheckEffectIsRunning(flame)));
        Play("Flame");
        // Also takes the flame ordered just before, which must not turn up later.
        effects.RecoverManager();
        Run(0.5);
        Assert.Empty(Flames());

        int Play(string name, Node? parent = null) => effects.PlayEffect(name + AssetEndings.Template, parent, new Vector3(0, 1, 0));

        Node[] Flames() => [.. Scene.Roots.Where(static node => node.Name.StartsWith("Flame", StringComparison.Ordinal))];
    }

    [Fact]
    public void A_flash_interrupts_a_tint_and_vanishing_bears_nothing_beside_it()
    {
        var (looks, animator) = (Hero.PlayerModelControl, Hero.PlayerModelRoot!.Get<Animator>()!);
        looks.ShowSkeletonEffectAnimator(RED);
        // White lies over red only briefly, and red is back after 0.3 seconds.
        looks.ShowSkeletonEffectAnimator(WHITE);
        Assert.True(animator.IsIn("White"));
        Run(0.3);
        Assert.True(animator.IsIn("Red"));
        looks.ShowSkeletonEffectAnimator(GREE);
        // Red has already given way to green, so taking red away must not disturb what is shown.
        looks.RemoveLoopSkeletonEffectAnimator(RED);
        Assert.True(animator.IsIn("Green"));
        looks.RemoveLoopSkeletonEffectAnimator(GREE);
        looks.ShowSkeletonEffectAnimator(HIDE);
        // Ignored while the figure vanishes: after about two seconds the animator goes to Null and
        // not to red.
        looks.ShowSkeletonEffectAnimator(RED);
        Run(1.9);
        Assert.True(animator.IsIn("Hide"));
        Run(0.2);
        Assert.True(animator.IsIn("Null"));
        looks.ShowSkeletonEffectAnimator(RED);
        // The tint needs a moment to reach the figure; only then can the test show that NONE
        // restores white.
        Run(0.1);
        var figure = Hero.PlayerModelRoot!.GetBelow<Figure>()!;
        Assert.NotEqual(Colour.White, figure.Colour);
        looks.ShowSkeletonEffectAnimator(NONE);
        Assert.Equal((false, Colour.White), (animator.On, figure.Colour));
    }

    [Fact]
    public void A_shy_health_bar_shows_only_near_the_player()
    {
        var heard = new List<(bool, int)>();
        NotifyManager.Instance.RegistNotify<KovraPlayerControl, bool, int>(EventEnum.E.KOV_BLOODSTATE, (_, shown, style) => heard.Add((shown, style)), Stage);
        Hero.PlayerNavControl.SetRootPos(Vector2.Zero);
        var monster = Enter(8);
        // The bar appears on the way in, but not yet at 5.5, and goes on the way out between 4.9
        // and 6.1. The return to 5.5 does not bring it back, so the list ends with the notice that
        // hides it.
        foreach (var x in new[] { 5.5f, 4.9f, 5.9f, 6.1f, 5.5f })
        {
            monster.PlayerNavControl.SetRootPos(new Vector2(x, 0));
            Run(1.1);
        }
        Assert.Equal([(false, 7), (true, 7), (false, 0)], heard);
    }

    [Fact]
    public void A_figure_knows_its_points_and_lies_on_the_ring_of_its_quality()
    {
        var monster = Enter(1, 3, quality: 4);
        // For feet at (1, 3) the points lie 0, 1.2, 2.4 and again 0 above them, in the order of
        // the enum's values.
        Assert.Equal([new(1, 3), new(1, 4.2f), new(1, 5.4f), new(1, 3)], Enum.GetValues<ModelPoint>().Select(monster.PlayerModelControl.GetModelPointPos));
        Run(0.2);
        Assert.Contains(Colour.Parse("#B067FF70"), monster.PlayerObjRoot.GetAll<SpriteView>().Select(static sprite => sprite.Colour));
    }
}
