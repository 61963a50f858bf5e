using Vexa.Engine.Drawing;
using Vexa.Engine.UI;

namespace Vexa.Game.UI;

/// <summary>Shows by the colours of buttons and pictures whether they can be used.</summary>
public static class ButtonExtension
{
    /// <summary>What cannot be used now is grey, does not sink and does not answer.</summary>
    public static void SetButtonInteractable(this Button button, bool interactable)
    {
        button.Interactable = interactable;
        button.SetButtonWithChildGray(interactable);
        if (button.Get<ButtonEffect>() is { } effect)
            effect.On = interactable;
    }

    /// <summary>Gives all that shows on the button its colours, or takes them away.</summary>
    public static void SetButtonWithChildGray(this Button button, bool enable) => button.Node.SetChildGray(enable);

    /// <summary>The same for a whole tree, with its figures and what comes into it later.</summary>
    public static void SetChildGray(this Node node, bool showDefault) =>
        node.GetOrAdd<PanelGroup>().Material = showDefault ? null : GetGrayMat();

    public static void SetButtonWithChildColor(this Button button, Colour colour)
    {
        foreach (var graphic in button.Node.GetAll<Graphic>(includeHidden: false))
            graphic.Colour = colour;
    }

    /// <summary>The first child of a button is its frame when it is chosen.</summary>
    public static void SetButtonWithChildHeighlight(this Button button, bool enable) => button.Node.Children[0].Active = enable;

    public static Material GetGrayMat() => Material.Grey;
}
