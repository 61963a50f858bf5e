/*
 * Fills a scroll view with the story six times over, so that there is plenty to scroll, and gives
 * the button in its content a jump to a fixed position.
 */
using Vexa.Engine;
using Vexa.Engine.Text;
using Vexa.Engine.UI;

namespace Vexa.Studio;

internal sealed class ScrollScene : ControlScene
{
    private const string Story =
        "The road had forgotten where it led, so the hero asked a snail. \"Forward,\" said the snail, \"but not too fast.\" "
        + "Behind the hill stood a castle, behind the castle a king, and behind the king a door that nobody had ever opened. ";

    public override string Name => "scrolling";

    protected override string Template => "Scrolling";

    protected override void Start(Node top)
    {
        var view = Part<ScrollView>(top, "Story/View");
        Part<Label>(top, "Story/View/Content/Text").Text = string.Concat(Enumerable.Repeat(Story, 6));
        // Brings the view back to the position at which it opens.
        Part<Button>(top, "Story/View/Content/End").Clicked.Add(() => view.VerticalPosition = 1);
        view.VerticalPosition = 1;
    }
}
