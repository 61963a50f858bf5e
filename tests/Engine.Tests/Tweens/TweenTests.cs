/*
 * Runs tweens in a scene whose time passes through StepSeconds, and checks node values and the
 * order of callbacks. Tween.Of names the owner, whose clock drives the tween and whose end
 * silences it, while each part names the node it changes, which may be another one. Parts follow
 * each other unless Together or At places them. Callbacks write into said, which shows what was
 * called and what was not.
 */
using System.Numerics;
using Vexa.Tests;

namespace Vexa.Engine.Tests;

public sealed class TweenTests : IDisposable
{
    private readonly Scene scene = new();
    private readonly Node node;
    private readonly List<string> said = [];

    public TweenTests() => node = scene.Add("Icon");

    public void Dispose() => scene.Dispose();

    /// <summary>
    /// An empty component that can own a tween and be destroyed while its node lives on.
    /// </summary>
    private sealed class View : Component;

    [Fact]
    public void Parts_follow_each_other_or_start_where_they_are_told()
    {
        node.Scale = Vector2.Zero;
        // Scale and MoveBy run side by side from 0 to 1, the call comes at 1, nothing happens
        // until 3, and Move runs from 3 to 4, followed by "done".
        Tween.Of(node)
            .Scale(node, 1, 1, Ease.Linear).Together().MoveBy(node, new Vector2(4, 0), 1, Ease.Linear)
            .Call(() => said.Add("there"))
            .At(3).Move(node, new Vector2(0, 8), 1, Ease.Linear)
            .Then(() => said.Add("done"));
        scene.StepSeconds(0.5);
        Assert.Equal(0.5f, node.Scale.X, 4);
        Assert.Equal(2, node.LocalPosition.X, 4);
        scene.StepSeconds(0.5);
        Assert.Equal((1, 4), (node.Scale.X, MathF.Round(node.LocalPosition.X, 4)));
        Assert.Equal("there", Assert.Single(said));
        // Set during the pause, at time 1. Move takes its start when it begins, not when it was
        // written down, so at 3.5 it is halfway from (6, 0) to (0, 8), at (3, 4). The depth of 5
        // is left as it is.
        node.LocalPosition = new Vector3(6, 0, 5);
        scene.StepSeconds(2.5);
        Assert.Equal(new Vector3(3, 4, 5), Vector3.Round(node.LocalPosition, MidpointRounding.ToEven));
        scene.StepSeconds(0.5);
        Assert.Equal(new Vector3(0, 8, 5), node.LocalPosition);
        Assert.Equal(["there", "done"], said);
    }

    [Fact]
    public void What_lasts_no_time_and_is_due_acts_inside_the_call()
    {
        // The first part is due and lasts no time, so it acts before Of's chain returns. The last
        // one lasts no time either, but must wait for the part of 0.1 before it.
        Tween.Of(node).Scale(node, 1.5f, 0).Scale(node, 3, 0.1).Scale(node, 4, 0);
        Assert.Equal(1.5f, node.Scale.X);
        scene.StepSeconds(0.2);
        Assert.Equal(4, node.Scale.X);
    }

    [Theory]
    [InlineData(3, 0.25, 2.0, "each each each end")]
    [InlineData(-1, 0.5, 2.0, "each each each each")]
    [InlineData(1, 0.5, 0.25, "")]
    [InlineData(-1, 0.0, 0.0625, "each each each")]
    public void Repeats_call_after_each_time(int times, double length, double seconds, string calls)
    {
        // Three rounds of 0.25 are over at 0.75, and then the end is called. With -1 the rounds go
        // on without an end, so Then stays silent. An endless repeat of no length must not hang a
        // step: it calls three times in 0.0625 seconds.
        Tween.Of(node).Wait(length).Repeat(times, () => said.Add("each")).Then(() => said.Add("end"));
        scene.StepSeconds(seconds);
        Assert.Equal(calls, string.Join(' ', said));
    }

    [Fact]
    public void A_lost_target_is_skipped_and_a_lost_owner_ends_all_in_silence()
    {
        var other = scene.Add("Coin");
        var view = node.Add<View>();
        Tween.Of(view).Scale(other, 2, 0.1).Scale(node, 2, 0.1).Then(() => said.Add("kept"));
        // The part aimed at the lost coin is passed over, and the tween goes on to the next part
        // and its Then.
        other.Destroy();
        scene.StepSeconds(0.25);
        Assert.Equal(2, node.Scale.X);
        Assert.Equal("kept", Assert.Single(said));
        var lost = Tween.Of(view).Scale(node, 3, 0.1).Then(() => said.Add("lost"));
        // The owner goes while the target lives. The node could still be scaled, but the tween
        // must stop at once, without its Then.
        view.Destroy();
        scene.StepSeconds(0.25);
        Assert.True(lost.IsOver);
        Assert.Equal(2, node.Scale.X);
        Assert.Single(said);
    }

    [Fact]
    public void All_that_moves_a_node_can_be_stopped_or_finished()
    {
        var owner = scene.Add("Window");
        Tween.Of(owner).Scale(node, 2, 1).Then(() => said.Add("scaled"));
        Tween.Of(node).Wait(1).Then(() => said.Add("waited"));
        scene.StepSeconds(0.1);
        // Finishing goes by the node that is changed, not by the owner: the scaling owned by
        // Window jumps to its end and calls Then. The tween that merely waits on behalf of the
        // node is not touched, and neither is it by StopAll below, so "waited" comes later.
        Tween.FinishAll(node);
        Assert.Equal(2, node.Scale.X);
        Assert.Equal("scaled", Assert.Single(said));
        Tween.Of(owner).Scale(node, 5, 1).Then(() => said.Add("never"));
        scene.StepSeconds(0.1);
        Tween.StopAll(node);
        // Somewhere between 2 and 5; it has to stay there, as stopping neither finishes the part
        // nor calls Then.
        var stopped = node.Scale.X;
        scene.StepSeconds(1);
        Assert.Equal(stopped, node.Scale.X);
        Assert.Equal(["scaled", "waited"], said);
    }

    [Theory]
    [InlineData("Engine", 0.5f)]
    [InlineData("Fixed", 0.5f)]
    [InlineData("Battle", 1f)]
    [InlineData("Real", 1f)]
    public void A_tween_takes_the_clock_of_its_owner(string clock, float expected)
    {
        scene.Clocks.Engine.Scale = 0.5;
        scene.Clocks.Battle.Scale = 2;
        node.ClockName = clock;
        // The owner is a child with no clock name of its own, so it must take the clock named on
        // the node above. Engine at half speed slows Fixed as well, and both reach 0.5 in a
        // second; on Battle and Real the tween gets to its end, 1.
        Tween.Of(new Node("Below", node)).Value(0, 1, 1, value => node.Tag = value.ToString("0.00"), Ease.Linear);
        scene.StepSeconds(1);
        Assert.Equal(expected.ToString("0.00"), node.Tag);
    }

    [Fact]
    public void Tweens_may_start_and_stop_others_while_they_run()
    {
        Tween? later = null;
        Tween.Of(node).Wait(0.1).Then(() =>
        {
            // Both tweens are due at the same moment, and the first one stops the second before
            // its Then is called. The wait of 0.1 makes sure that later is set by the time this
            // runs.
            later!.Stop();
            Tween.Of(node).Call(() => said.Add("next"));
            Tween.FinishAll(node);
        });
        later = Tween.Of(node).Scale(node, 9, 0.1).Then(() => said.Add("stopped"));
        scene.StepSeconds(0.5);
        Assert.Equal("next", Assert.Single(said));
    }

    [Fact]
    public void An_instance_back_in_its_pool_is_left_alone()
    {
        var item = new Template("Icon", new Node("Icon")).Make(scene);
        Tween.Of(node).Scale(item, 9, 1).Then(() => said.Add("end"));
        Tween.Of(item).Scale(item, 9, 1).Then(() => said.Add("own"));
        scene.StepSeconds(0.5);
        // One tween belongs to another node and one to the item itself. After the reset the first
        // passes over the item and still ends with its Then, while the second is gone without a
        // word.
        item.ResetToTemplate();
        // Set after the reset, so a tween still writing to the item would show in the check below.
        item.Scale = Vector2.One;
        scene.StepSeconds(1);
        Assert.Equal(Vector2.One, item.Scale);
        Assert.Equal("end", Assert.Single(said));
    }

    [Fact]
    public void A_thousand_running_tweens_allocate_nothing()
    {
        for (var i = 0; i < 1000; i++)
        {
            var icon = scene.Add("Icon");
            Tween.Of(icon).Move(icon, new Vector2(i, 1), 5).Together().Scale(icon, 2, 5, Ease.InOutBack).Repeat(-1);
        }
        // A first stretch outside the measurement, so that what is allocated once at the start
        // does not count. Parts of 5 seconds keep all tweens running through both stretches.
        scene.StepSeconds(0.1);
        Assert.Equal(0, Memory.AllocatedBy(() => scene.StepSeconds(0.1)));
    }
}
