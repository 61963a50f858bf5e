/*
 * Covers the windows and marks that appear over the game: the waiting spinner, the loading
 * picture, the light under a touch, the red marks and the greyed button. The spinner tests count
 * requests through the static WaitHint calls and read the result from whether its window exists.
 * The others open a view, change its state and look at the nodes that are active afterwards.
 * Passing time matters in the spinner tests, since the circle shows late and the window closes
 * late.
 */
using System.Numerics;
using GameConfig.Enum;
using Vexa.Engine;
using Vexa.Engine.Drawing;
using Vexa.Engine.Text;
using Vexa.Engine.UI;
using Vexa.Framework;
using Vexa.Game.Lobby;
using Vexa.Game.Player;
using Vexa.Game.UI;

namespace Vexa.Game.Tests.UI;

/// <summary>What lies over the game without asking anything: spinner, loading picture, marks and touches.</summary>
public sealed class OverlayTests : UIFixture
{
    [Fact]
    public void The_spinner_stays_until_every_answer_has_come()
    {
        // A time of 0 sets no limit: such a request stays until it is hidden. Two requests need
        // two hides.
        WaitHint.Show(0);
        WaitHint.Show(0);
        // The circle is still hidden after 0.9 s and visible after 1.2 s, so short waits do not
        // flicker.
        Host.StepSeconds(0.9);
        Assert.False(Circle.Active);
        Host.StepSeconds(0.3);
        Assert.True(Circle.Active);
        WaitHint.Hide();
        Host.StepSeconds(2);
        Assert.True(IsWaiting);
        WaitHint.Hide();
        // One hide too many must not be carried over, or the next request would be cancelled by
        // it.
        WaitHint.Hide();
        Host.StepSeconds(1.1);
        Assert.False(IsWaiting);
        WaitHint.Show(0);
        Host.StepSeconds(2);
        Assert.True(IsWaiting);
    }

    [Fact]
    public void A_request_with_a_time_takes_itself_back()
    {
        WaitHint.Show(3);
        Host.StepSeconds(2.9);
        Assert.True(IsWaiting);
        // Adds up to 4.2 s: the three seconds asked for, and about one more for the window to
        // close.
        Host.StepSeconds(1.3);
        Assert.False(IsWaiting);
    }

    [Fact]
    public void A_request_that_another_part_of_the_game_made_does_not_count_any_more()
    {
        WaitHint.Show(5);
        Host.StepSeconds(1);
        // Closing the windows drops the old request. The six seconds below outlast its five, to
        // show that its end does not take back the new one.
        Manager.CloseAllWindows();
        WaitHint.Show(0);
        Host.StepSeconds(6);
        Assert.True(IsWaiting);
        WaitHint.Hide();
        Host.StepSeconds(1.1);
        Assert.False(IsWaiting);
    }

    /// <summary>
    /// The bar is held between 0.072 and 0.965, while the text follows the true progress, rounded:
    /// 0.456 reads 46%.
    /// </summary>
    [Theory]
    [InlineData(0, 0.072f, "0%")]
    [InlineData(0.01f, 0.072f, "1%")]
    [InlineData(0.456f, 0.456f, "46%")]
    [InlineData(1, 0.965f, "100%")]
    public void The_loading_view_shows_how_far_it_is(float progress, float bar, string text)
    {
        var view = Open<LandscapeBattleLoadingView>();
        view.OnTaskStart();
        view.OnTaskLoading(progress);
        Assert.Equal(bar, view.Node.FindDeep("m_img_progress")!.Get<Image>()!.FillAmount);
        Assert.Equal(text, view.Node.FindDeep("m_text_progress")!.Get<Label>()!.Text);
        view.OnTaskFinish();
        // A report that comes after the end must do no harm to the closed view.
        view.OnTaskLoading(1);
        Assert.True(view.IsDestroyed);
    }

    [Fact]
    public void Touches_leave_a_light_but_not_while_time_stands()
    {
        var marker = Open<Vexa.Game.UI.LandscapeScreenPointView>();
        Host.StepSeconds(1);
        var light = marker.Node.Find("m_go_Main")!;
        // While the engine clock stands, a tap leaves no light.
        Host.Scene.Clocks.Engine.Scale = 0;
        Tap(200, 100);
        Assert.False(light.Active);
        Host.Scene.Clocks.Engine.Scale = 1;
        Host.Scene.Input.Feed(new InputEvent(InputKind.PointerDown, Pointer.Mouse, new Vector2(10, 10)));
        // Mouse and touch go down in the same step and the light must follow the touch: (920, 460)
        // lies 200 and 100 from the middle at (720, 360).
        Host.Scene.Input.Feed(new InputEvent(InputKind.PointerDown, 0, new Vector2(920, 460)));
        Host.Step();
        Assert.True(light.Active);
        Assert.Equal(0, Vector3.Distance(new Vector3(200, 100, 0), light.LocalPosition), 0.01f);
    }

    [Theory]
    [InlineData(RedotType.ShowCount, 3, true, "m_tf_red,m_text_count")]
    [InlineData(RedotType.ShowIcon, 3, true, "m_tf_red")]
    [InlineData(RedotType.ShowExclamation, 1, true, "m_tf_Exclamation")]
    [InlineData(RedotType.ShowCount, 0, false, "")]
    public void A_mark_shows_what_its_kind_says(RedotType type, int count, bool isShown, string parts)
    {
        var view = Open<LandscapeCommonTipsView>();
        var mark = view.CreateWidgetByResPath<RedotWidget>("Prefab/UI/Lobby/Widget/RedotWidget" + AssetEndings.Template, view.Node)!;
        // The count is set before Init, so the mark has to take up the present value and not wait
        // for a change.
        var node = new RedotTreeNode(RedotPath.Shop) { Value = count };
        mark.Init(type, node);
        Assert.Equal(isShown, mark.Node.Active);
        if (isShown)
            Assert.Equal(parts, string.Join(',', mark.Node.Children.Where(static part => part.Active).Select(static part => part.Name)));
        // Reaches the mark without another Init, and shows it even in the row that began at 0. The
        // count is written even where the kind hides it.
        node.Value = 7;
        Assert.Equal((true, "7"), (mark.Node.Active, mark.Node.Find("m_text_count")!.Get<Label>()!.Text));
        view.Close();
        // The node outlives the view, so this change must not reach the closed mark and raise an
        // error.
        node.Value = 0;
        Assert.Empty(Complaints());
    }

    [Fact]
    public void A_button_that_cannot_be_used_is_grey_and_still()
    {
        var view = Open<LandscapeCommonOkCancelView>();
        var button = view.Node.FindDeep("m_btn_Confirm")!.Get<Button>()!;
        var effect = button.Get<ButtonEffect>()!;
        // One call has to switch three things together: the grey material, the clickability and
        // the press effect.
        button.SetButtonInteractable(false);
        Assert.Same(Material.Grey, button.Get<PanelGroup>()!.Material);
        Assert.Equal((false, false), (button.Interactable, effect.On));
        button.SetButtonInteractable(true);
        Assert.Null(button.Get<PanelGroup>()!.Material);
        Assert.Equal((true, true), (button.Interactable, effect.On));
    }

    /// <summary>
    /// True from the first request on, even before the circle can be seen.
    /// </summary>
    private static bool IsWaiting => Manager.GetWindow<WaitHint>() is not null;

    /// <summary>
    /// Only for use while a request is open; without the window the lookup fails.
    /// </summary>
    private static Node Circle => Manager.GetWindow<WaitHint>()!.Node.FindDeep("m_go_Circle")!;
}
