/*
 * Checks components that place, shape, order or animate pictures, each built from a template on a
 * PartStage that the test steps by hand. Expected positions and orders are worked out from the
 * numbers in the template, so changing one means changing the other. Input goes through the
 * stage's Drag, where a drag without distance serves as a tap. Some results appear only after a
 * step or a draw, which is why tests step before they look.
 */
using System.Numerics;
using Vexa.Engine.Drawing;
using Vexa.Engine.UI;
using Vexa.Game.Lobby;
using Vexa.Game.UI;

namespace Vexa.Game.Tests.UI;

/// <summary>Places, shapes and orders that templates ask for.</summary>
public sealed class PictureTests : IDisposable
{
    private readonly PartStage stage = new();

    public void Dispose() => stage.Dispose();

    /// <summary>
    /// The view is 200 high, so the number is how far the content sticks out. Three units are too
    /// few for a hint, six are enough.
    /// </summary>
    [Theory]
    [InlineData(0, false, false)]
    [InlineData(3, false, false)]
    [InlineData(6, false, true)]
    public void Hints_tell_of_content_beyond_the_edges(int hidden, bool before, bool after)
    {
        var view = AddList(200 + hidden);
        stage.Steps(3);
        Assert.Equal((before, after), Hints(view));
        // Zero is the lower end of the list, so the two hints change places.
        view.VerticalPosition = 0;
        stage.Steps(2);
        Assert.Equal((after, before), Hints(view));
    }

    [Fact]
    public void Hints_follow_content_that_grows_once_they_are_told()
    {
        var view = AddList(100);
        stage.Steps(3);
        ((Panel)view.Content!).Height = 500;
        // The helper has to be told that the content has grown; only then is the hint below
        // expected.
        view.Get<ScrollPageHelper>()!.UpdateRect();
        stage.Steps(2);
        Assert.True(Hints(view).After);
    }

    [Fact]
    public void A_drag_is_reported_while_the_list_may_still_glide()
    {
        var view = AddList(2000);
        var calls = 0;
        view.Node.Add<ScrollViewDragHandler>().InitEvent(() => calls++);
        stage.Steps(2);
        stage.Drag(new Vector2(0, -50), new Vector2(0, 50));
        var dragged = calls;
        // A drag takes six steps: one for the press, four for the moves and one for the release.
        Assert.InRange(dragged, 3, 6);
        stage.Seconds(3);
        stage.Drag(new Vector2(0, -50), new Vector2(0, 50));
        stage.Seconds(3.5);
        // Far more than the twelve steps of both drags: the reports go on for a while after
        // release. The checks below make sure that they stop.
        Assert.InRange(calls, 300, 330);
        stage.Seconds(5);
        var last = calls;
        stage.Seconds(1);
        Assert.Equal(last, calls);
    }

    /// <summary>
    /// The angle between corners is cut to whole degrees: 360 / 7 gives 51, so the last corner
    /// stands at 357. The first corner lies one such angle past the top.
    /// </summary>
    [Theory]
    [InlineData(6, 60, 360)]
    [InlineData(7, 51, 357)]
    public void A_radar_chart_runs_clockwise_from_the_top(int count, float first, float last)
    {
        // Only the first corner has a length, 0.5 of the radius of 100. The last has none and
        // reaches the full 100.
        var chart = stage.Add<PolygonChartImage>($"""
            <Panel size='200 200'><+PolygonChartImage polygonCount='{count}'><allPolygonPointLength><Point polygonLength='0.5'/></allPolygonPointLength></+PolygonChartImage></Panel>
            """);
        // The corners are worked out while drawing, so the list is read after it.
        stage.Scene.System<SceneRenderer>().Draw();
        Assert.Equal(count, chart.vertPostionArr.Count);
        AssertAt(chart.vertPostionArr[0], first, 50);
        AssertAt(chart.vertPostionArr[^1], last, 100);

        static void AssertAt(Vector2 corner, float degrees, float radius)
        {
            // Sine for x and cosine for y put zero degrees at the top and count clockwise.
            var (sine, cosine) = MathF.SinCos(float.DegreesToRadians(degrees));
            Assert.Equal(0, Vector2.Distance(new Vector2(sine, cosine) * radius, corner), 0.01f);
        }
    }

    /// <summary>
    /// Two seconds to 40 and two back: 0.5 s gives 10, 2.5 s is on the way back at 30, and 4.5 s is
    /// 0.5 s into the next round.
    /// </summary>
    [Theory]
    [InlineData(0, 0)]
    [InlineData(0.5, 10)]
    [InlineData(1.5, 30)]
    [InlineData(2.5, 30)]
    [InlineData(4.5, 10)]
    public void A_curve_tween_goes_there_and_back(double seconds, float place)
    {
        var tween = stage.Add<TweenUtil>("<Panel><+TweenUtil isLocal='true' to='40 0 0' duration='2' isLoop='true' isPingPong='true'/></Panel>");
        stage.Seconds(seconds);
        Assert.Equal(place, tween.Node.LocalPosition.X, 0.5f);
    }

    [Fact]
    public void Only_taps_in_the_hole_of_a_mask_reach_what_lies_beneath()
    {
        var clicks = 0;
        var button = stage.Add<Button>("<Panel size='100 100' position='200 0'><+Image/><+Button/></Panel>");
        button.Clicked.Add(() => clicks++);
        var mask = stage.Add<GuideMask>("<Panel size='1400 700'><+GuideMask/></Panel>");
        // The button reaches from 150 to 250, but the hole is smaller: a tap at 210 gets through,
        // one at 240 does not.
        mask.Play((Panel)button.Node, new Vector2(0.5f));
        Assert.Equal((1, 1), (Tap(210), Tap(240)));
        // The hole follows the button, so the same tap at 240 now counts.
        button.Node.LocalPosition = new Vector3(240, 0, 0);
        Assert.Equal(2, Tap(240));
        // Clearing closes the hole but leaves the mask, so nothing gets through; only Close lets
        // taps pass again.
        mask.Clear();
        Assert.Equal(2, Tap(240));
        mask.Close();
        Assert.Equal(3, Tap(240));

        // Gives the running total of clicks, so an unchanged number means that the tap was held
        // back.
        int Tap(float x)
        {
            stage.Seconds(1);
            stage.Drag(new Vector2(x, 0), new Vector2(x, 0));
            return clicks;
        }
    }

    [Fact]
    public void Parts_of_an_effect_get_orders_of_their_own()
    {
        // Counting starts above the order of 10 and goes down into children first: A gets 11, C 12
        // and B 13, which is also the final order. C lies two levels below the root.
        var depth = stage.Add<UIEffectDepth>("""
            <Panel><+UIEffectDepth order='10'/><Node name='A'><+SpriteView/><Node name='C'><+SpriteView/></Node></Node><Node name='B'><+SortGroup/></Node></Panel>
            """);
        depth.SetDepth();
        Assert.Equal([11, 12], depth.Node.GetAll<SpriteView>().Select(static sprite => sprite.Order));
        Assert.Equal((13, 13), (depth.Node.GetBelow<SortGroup>()!.Order, depth.GetFinalOrder()));
        Assert.Equal(2, depth.GetNodeLevel(depth.Node.FindDeep("C")));
    }

    /// <summary>
    /// The order is -10 times the height, cut towards zero: 1.25 gives -12 and -0.35 gives 3.
    /// </summary>
    [Theory]
    [InlineData(1.25f, -12)]
    [InlineData(-0.35f, 3)]
    public void Lower_things_stand_in_front(float y, int order)
    {
        var node = stage.Scene.Add("Bush");
        node.Add<SpriteView>();
        node.Add<SortingOrderByY>();
        node.Position = new Vector3(0, y, 0);
        stage.Steps(1);
        Assert.Equal(order, node.Get<SpriteView>()!.Order);
    }

    /// <summary>
    /// Playing backwards goes on from the picture that was reached, 1 with a loop and 2 without.
    /// Without a loop each way stops at its end.
    /// </summary>
    [Theory]
    [InlineData(true, "1,2,0,1", "0,2,1,0")]
    [InlineData(false, "1,2,2,2", "1,0,0,0")]
    public void Pictures_follow_each_other_both_ways(bool loops, string forward, string backward)
    {
        var frames = stage.Add<ImageFrameAnimation>($"<Panel><+Image/><+ImageFrameAnimation loop='{loops}' fps='24'/></Panel>");
        for (var i = 0; i < 3; i++)
            frames.SpriteFrames.Add(new Sprite(new Texture($"{i}", 10 + i, 10)));
        stage.Steps(1);
        frames.Play();
        Assert.Equal(forward, Next4());
        frames.PlayReverse();
        Assert.Equal(backward, Next4());

        string Next4() => string.Join(',', Enumerable.Range(0, 4).Select(_ =>
        {
            // Three steps move the animation on by one picture at this speed.
            stage.Steps(3);
            return frames.Get<Image>()!.Sprite!.Name;
        }));
    }

    [Fact]
    public void An_effect_lies_over_its_window_wherever_that_moves()
    {
        var helper = stage.Add<UIParticleLayerHelper>("<Panel><+Canvas order='1050'/><Panel name='Effect'><+UIParticleLayerHelper order='3'/></Panel></Panel>");
        stage.Steps(1);
        var group = helper.Get<SortGroup>()!;
        Assert.Equal(1053, group.Order);
        // No step follows, so the group has to take up the new order at once: 1100 + 3.
        helper.Node.GetAbove<Canvas>()!.Order = 1100;
        Assert.Equal(1103, group.Order);
    }

    [Fact]
    public void Particles_start_when_they_come_into_view()
    {
        var node = stage.Scene.Add("Sparks");
        // Out of view at first. Had the burst started here, its particles would be gone after the
        // second that follows, and none could be counted later.
        node.Position = new Vector3(100, 0, 0);
        var particles = node.Add<Particles>();
        (particles.Burst, particles.Length) = (5, 0.1f);
        particles.Life = 0.2f;
        node.Add<ParticleRendererExt>();
        stage.Seconds(1);
        Assert.Equal(0, particles.Count);
        node.Position = Vector3.Zero;
        stage.Steps(2);
        Assert.Equal(5, particles.Count);
        stage.Seconds(1);
        Assert.Equal(0, particles.Count);
    }

    private static (bool Before, bool After) Hints(ScrollView view) => (view.Node.Find("Up")!.Active, view.Node.Find("Down")!.Active);

    /// <summary>
    /// The list is 200 high and its content hangs from the top edge with the given height. Hints
    /// finds the two marks by the names Up and Down.
    /// </summary>
    private ScrollView AddList(int height) => stage.Add<ScrollView>($"""
        <Panel size='300 200'>
          <+Image/><+ScrollView content='Content'/><+ScrollPageHelper leftOrUp='Up' rightOrDown='Down'/>
          <Panel name='Content' anchors='TopEdge' pivot='0.5 1' size='0 {height}'/>
          <Panel name='Up'/><Panel name='Down'/>
        </Panel>
        """);
}
