/*
 * Tests how Animator plays clips, calls events, layers and mixes states and moves nodes, and how
 * PanelAnimator brings a panel in and out. Each test gets a fresh chest node with a Lid child, a
 * Witness that records event calls and an Animator. Most tests hand over clips as text through
 * Give, which also puts the node into the scene, then advance the scene by counted steps and
 * compare state, time or calls.
 */
using System.Numerics;
using Vexa.Engine.UI;

namespace Vexa.Engine.Tests;

public sealed class AnimatorTests : IDisposable
{
    /// <summary>
    /// Twelve steps are expected to make 0.25 seconds, so the literal step counts below rest on 48
    /// steps a second; a clip of 0.1 seconds lasts 4.8 steps.
    /// </summary>
    private const double Step = Clocks.StepSeconds;

    private readonly Scene scene = new();
    private readonly LogGuard log = new();
    private readonly Node node;
    private readonly Witness witness;
    private readonly Animator animator;

    public AnimatorTests()
    {
        node = new Node("Chest");
        // The Lid rests at (1, 2, 3), from which the expected places below are worked out.
        new Node("Lid", node) { LocalPosition = new Vector3(1, 2, 3) };
        witness = node.Add<Witness>();
        animator = node.Add<Animator>();
    }

    /// <summary>
    /// The scene goes first, so the log guard is still there while the nodes are torn down.
    /// </summary>
    public void Dispose()
    {
        scene.Dispose();
        log.Dispose();
    }

    /// <summary>
    /// Clip events find these methods by name, so the names must match those in the clip texts.
    /// </summary>
    public sealed class Witness : Component
    {
        public readonly List<string> Heard = [];
        public Action<string>? Reaction;
        public void DoCast(int index) => Hear($"cast {index}");
        public void PlayOneShotSound(string name) => Hear($"sound {name}");
        public void CastOver() => Hear("over");

        /// <summary>
        /// Records before it reacts, so calls set off by the reaction come later in the list.
        /// </summary>
        private void Hear(string what)
        {
            Heard.Add(what);
            Reaction?.Invoke(what);
        }
    }

    /// <summary>
    /// The states are handed over before the node joins the scene, so that its first activation
    /// finds the entry state.
    /// </summary>
    private void Give(string clips, string entry = "")
    {
        animator.TakeStatesOf(Other(clips, entry));
        scene.Add(node);
    }

    /// <summary>
    /// Builds a separate animator from markup, whose only use is to lend its states. The finder
    /// returns null for every asset, so the clips must not depend on one.
    /// </summary>
    private static Animator Other(string clips, string entry)
    {
        var template = new TemplateReader(new AssetFinder(static _ => null)).Read("Test", $"<Node><_Animator entry='{entry}'><clips>{clips}</clips></_Animator></Node>");
        return template.Top.Get<Animator>()!;
    }

    /// <summary>A cast of eight steps with events at its beginning, inside and at its end.</summary>
    [Theory]
    [InlineData("", 1, 8, "cast 0, cast 1, sound hit, over")]
    [InlineData("", 1, 7, "cast 0, cast 1, sound hit")]
    [InlineData("", 5, 2, "cast 0, cast 1, sound hit, over")]
    [InlineData("", 100, 3, "cast 0, cast 1, sound hit, over")]
    [InlineData("loop", 1, 17, "cast 0, cast 1, sound hit, over, cast 0, cast 1, sound hit, over, cast 0")]
    [InlineData("loop", 20, 1, "cast 0, cast 1, sound hit, over, cast 0, cast 1, sound hit, over, cast 0, cast 1")]
    [InlineData("loop", 0, 5, "cast 0")]
    public void No_event_is_lost(string loops, float speed, int steps, string calls)
    {
        // Speed multiplies the way covered per step: 20 in a loop of 8 steps is two full rounds
        // and 4 steps more, so the third round gets as far as cast 1 at 2.5 but not to the sound
        // at 5. At speed 0 the event at time 0 still comes.
        animator.Speed = speed;
        // The event Unknown has no method on the Witness and leaves no trace in the expected
        // calls.
        Give($"""
            clip attack {8 * Step} {loops}
              event 0 DoCast 0
              event {2.5 * Step} DoCast 1
              event {5 * Step} PlayOneShotSound hit
              event {5 * Step} Unknown
              event {8 * Step} CastOver
            """, "attack");
        scene.Steps(steps);
        Assert.Equal(calls, string.Join(", ", witness.Heard));
    }

    [Fact]
    public void A_running_state_goes_on_unless_a_start_is_given()
    {
        Give("clip move 1 loop\n clip hit 0.5\n", "move");
        scene.Steps(12);
        // Without a start time the running state keeps its 0.25; with 0.85 it jumps there.
        animator.Play("move");
        Assert.Equal(0.25, animator.Player.TimeOn(0), 5);
        animator.Play("move", 0, 0.85f);
        Assert.Equal(0.85, animator.Player.TimeOn(0), 5);
        animator.Play("hit", 1, 0);
        // 48 steps are a full second, so hit has long ended at 0.5; asking for it again without a
        // start leaves it there.
        scene.Steps(48);
        animator.Play("hit", 1);
        Assert.Equal((true, true, 0.5), (animator.IsIn("move"), animator.IsIn("hit", 1), animator.Player.TimeOn(1)));
        // An unknown clip leaves the running state alone, and asking twice logs only one line.
        animator.Play("dance");
        animator.Play("dance");
        Assert.True(animator.IsIn("move"));
        Assert.Contains("has no clip 'dance'", Assert.Single(log.Lines));
    }

    [Fact]
    public void Each_activation_starts_with_the_entry_state_or_with_what_was_asked_for()
    {
        Give("clip idle 1 loop\n clip open 1\n", "idle");
        animator.Speed = 2;
        animator.Play("open");
        scene.Steps(3);
        // Switching the node off and on drops open and returns to the entry state.
        node.Active = false;
        node.Active = true;
        Assert.True(animator.IsIn("idle"));
        node.Active = false;
        // A request made while the node is off is kept for the next activation, and the three
        // steps in between do not count: six steps at speed 2 then give 12/48, or 0.25.
        animator.Play("open");
        scene.Steps(3);
        node.Active = true;
        Assert.True(animator.IsIn("open"));
        scene.Steps(6);
        Assert.Equal(0.25, animator.Player.TimeOn(0), 5);
        // The request served only one activation; the next one starts with idle again.
        node.Active = false;
        node.Active = true;
        Assert.True(animator.IsIn("idle"));
    }

    [Fact]
    public void An_end_call_comes_once_and_only_when_the_clip_has_ended()
    {
        Give("clip idle 1 loop\n clip open 0.1\n", "idle");
        var ends = 0;
        animator.Player.Play("open", then: () => ends++);
        scene.Steps(3);
        // Starting open again after 3 steps begins it anew and drops the first end call. Otherwise
        // the clip would have ended at 4.8 steps, within the 6 made so far.
        animator.Player.Play("open", then: () => ends++);
        scene.Steps(3);
        Assert.Equal(0, ends);
        animator.Player.Queue("idle");
        scene.Steps(10);
        Assert.Equal(1, ends);
        Assert.True(animator.IsIn("idle"));
        // Thirteen steps have passed since the second start, and idle takes over the time left
        // after the 0.1 of open, so nothing is lost at the change.
        Assert.Equal(13 * Step - 0.1, animator.Player.TimeOn(0), 5);
    }

    [Fact]
    public void Nobody_hears_how_a_clip_ends_on_a_node_that_is_destroyed()
    {
        Give("clip open 0.1\n");
        var ends = 0;
        animator.Player.Play("open", then: () => ends++);
        // Four steps end just short of 0.1 seconds; the two after the node is destroyed would have
        // passed it.
        scene.Steps(4);
        node.Destroy();
        scene.Steps(2);
        Assert.Equal(0, ends);
    }

    [Fact]
    public void Events_can_be_added_and_may_change_what_plays()
    {
        Give($"clip open {4 * Step}\n event {2 * Step} CastOver\n event {2 * Step} DoCast 7\n clip idle 1 loop\n event 0 DoCast 1\n", "open");
        var open = animator.Player.Find("open")!;
        // A quarter of 4 steps puts the added event at step 1, before the written ones. The same
        // event is added twice but heard once.
        animator.Player.AddEvent(open, new ClipEvent(open.Length * 0.25f, "PlayOneShotSound", 0, "added"));
        animator.Player.AddEvent(open, new ClipEvent(open.Length * 0.25f, "PlayOneShotSound", 0, "added"));
        // The change to idle happens inside the call at step 2, so DoCast 7, due at the same
        // moment in open, is dropped and idle's own event at 0 follows.
        witness.Reaction = what => { if (what == "over") animator.Play("idle"); };
        scene.Steps(6);
        Assert.Equal(["sound added", "over", "cast 1"], witness.Heard);
    }

    [Fact]
    public void Clips_move_nodes_away_from_where_they_rest_and_back()
    {
        Give("clip open 1\n Lid move 0:0,0/Linear 1:4,0\n Lid turn 0:0/Linear 1:90\n clip shut 1\n", "open");
        var lid = node.Children[0];
        // A quarter of the clip moves the Lid by 1 of 4 and turns it by 22.5 of 90 degrees; the
        // move is added to the resting place.
        scene.Steps(12);
        Assert.Equal((new Vector3(2, 2, 3), 22.5f), (lid.LocalPosition, lid.Turn));
        // A place set from outside while the clip runs becomes the new resting place: 11 plus the
        // 2 of half the clip gives 13.
        lid.LocalPosition = new Vector3(11, 2, 3);
        scene.Steps(12);
        Assert.Equal(new Vector3(13, 2, 3), lid.LocalPosition);
        // Now 54 steps have passed and the clip of 48 has ended, so a place set from here on stays
        // as it is, without the clip's 4 added.
        scene.Steps(30);
        lid.LocalPosition = new Vector3(1, 1, 3);
        scene.Step();
        Assert.Equal(new Vector3(1, 1, 3), lid.LocalPosition);
        // shut has no tracks, so the turn that open left behind goes back to 0 while the place set
        // last is kept.
        animator.Play("shut");
        scene.Step();
        Assert.Equal((new Vector3(1, 1, 3), 0), (lid.LocalPosition, lid.Turn));
    }

    [Fact]
    public void Upper_layers_lie_over_lower_ones_and_clips_mix()
    {
        // A track named with a dot moves the animator's own node. The hit on layer 1 has only a
        // turn, so the move of walk shows through beneath it.
        Give("clip walk 1 loop\n . move 0:1,0\n . turn 0:10\n clip hit 1\n . turn 0:50\n clip run 1 loop\n . move 0:3,0\n", "walk");
        animator.Play("hit", 1);
        Assert.Equal((1, 50), (node.LocalPosition.X, node.Turn));
        animator.Player.Empty(1, 4 * Step);
        animator.Player.Play("run", mix: 4 * Step);
        scene.Step();
        // One of four mixing steps is done. The move is 1 + (3 - 1) / 4 = 1.5. The lower turn
        // falls from 10 to 7.5, and the upper layer still counts three quarters: 7.5 + (50 - 7.5)
        // * 0.75 = 39.375.
        Assert.Equal((1.5f, 39.375f), (node.LocalPosition.X, node.Turn));
        scene.Steps(4);
        Assert.Equal((3, 0), (node.LocalPosition.X, node.Turn));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void An_instance_of_a_pool_starts_afresh(bool hidden)
    {
        Give("clip idle 1 loop\n Lid move 0:0,0 1:5,0\n clip open 1\n Lid move 0:9,0\n", "idle");
        node.Destroy();
        // Despite its name, lid holds the whole chest made from the template; its first child is
        // the Lid.
        var lid = new Template("Chest", node.Copy()).Make(scene);
        var twin = lid.Get<Animator>()!;
        twin.Speed = 3;
        twin.Play("open");
        scene.Steps(3);
        // The reset must work the same whether the instance is hidden or still showing.
        lid.Active = !hidden;
        lid.ResetToTemplate();
        lid.Active = true;
        Assert.Equal((true, 0, 1f), (twin.IsIn("idle"), twin.Player.TimeOn(0), twin.Speed));
        scene.Step();
        // The Lid starts again from its resting x of 1 with the slow move of idle; a leftover of
        // open would put it near 10.
        Assert.InRange(lid.Children[0].LocalPosition.X, 1, 1.1f);
    }

    [Fact]
    public void A_flag_chooses_the_state()
    {
        // No entry state is given, so only the flag decides what plays.
        Give("clip hop 1 loop\n clip rest 1\n");
        animator.Flags.Add(new AnimatorFlag { Name = "Reward", On = "hop", Off = "rest" });
        animator.SetFlag("Reward", true);
        Assert.True(animator.IsIn("hop"));
        // The flag outlasts the node being switched off and on, and its state is chosen again.
        node.Active = false;
        node.Active = true;
        Assert.True(animator.IsIn("hop"));
        animator.SetFlag("Reward", false);
        Assert.True(animator.IsIn("rest"));
    }

    [Fact]
    public void A_panel_comes_in_keeps_moving_and_leaves()
    {
        var panel = scene.Add(new Panel("Bubble"));
        var group = panel.Add<PanelGroup>();
        var motion = panel.Add<PanelAnimator>();
        var said = new List<string>();
        // The first value delays the start: after 4 steps the panel still has its opening values,
        // alpha 0 and scale 0.8.
        motion.Intro(4 * Step, () => said.Add("in"));
        scene.Steps(4);
        Assert.Equal((0, 0.8f), (group.Alpha, panel.Scale.X));
        scene.Steps(12);
        Assert.Equal((1, 1), (group.Alpha, panel.Scale.X));
        motion.Outro(then: () => said.Add("never"));
        scene.Steps(3);
        // A second Outro replaces the first before it is done, so the end call of the first never
        // comes.
        motion.Outro(0, () => said.Add("out"));
        scene.Steps(12);
        Assert.Equal(0, group.Alpha);
        // Switching the panel off restores full alpha and scale, so that it does not come back
        // invisible.
        panel.Active = false;
        Assert.Equal((1, 1), (group.Alpha, panel.Scale.X));
        Assert.Equal(["in", "out"], said);
    }
}
