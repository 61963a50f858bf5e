/*
 * Lets all the toggles report to one label, which names the one that changed last and its new
 * state.
 */
using Vexa.Engine;
using Vexa.Engine.Text;
using Vexa.Engine.UI;

namespace Vexa.Studio;

internal sealed class ToggleScene : ControlScene
{
    public override string Name => "toggles";

    protected override string Template => "Toggles";

    protected override void Start(Node top)
    {
        var said = Part<Label>(top, "Window/Said");
        foreach (var toggle in top.GetAll<Toggle>())
            toggle.Changed.Add(isOn => said.Text = $"{toggle.Node.Name} is {(isOn ? "on" : "off")}");
    }
}
