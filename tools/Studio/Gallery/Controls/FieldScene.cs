/*
 * Lets all the input fields report to one label: the number of letters while a text changes, and
 * the field's name too when it is finished.
 */
using Vexa.Engine;
using Vexa.Engine.Text;
using Vexa.Engine.UI;

namespace Vexa.Studio;

internal sealed class FieldScene : ControlScene
{
    public override string Name => "fields";

    protected override string Template => "Fields";

    protected override void Start(Node top)
    {
        var said = Part<Label>(top, "Window/Said");
        foreach (var field in top.GetAll<InputField>())
        {
            // Both handlers write to the same label, so the later one wins.
            field.Changed.Add(text => said.Text = $"Letters: {text.Length}");
            field.Finished.Add(text => said.Text = $"{field.Node.Name} has {text.Length} letters");
        }
        top.Scene.System<Pointers>().Select(top.Find("Window/Name"));
        Part<InputField>(top, "Window/Name").Value = "Ada";
    }
}
