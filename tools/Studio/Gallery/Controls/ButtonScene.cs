/*
 * Lets all the buttons of the template report to one label, which shows who was clicked last and
 * how often.
 */
using Vexa.Engine;
using Vexa.Engine.Text;
using Vexa.Engine.UI;

namespace Vexa.Studio;

internal sealed class ButtonScene : ControlScene
{
    public override string Name => "buttons";

    protected override string Template => "Buttons";

    protected override void Start(Node top)
    {
        var said = Part<Label>(top, "Window/Said");
        foreach (var button in top.GetAll<Button>())
        {
            // Declared inside the loop, so that each button's handler counts for itself.
            var taps = 0;
            button.Clicked.Add(() => said.Text = $"{button.Node.Name}: {++taps}");
        }
    }
}
