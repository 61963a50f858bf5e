using System.Numerics;
using Vexa.Engine.Drawing;
using Vexa.Engine.Text;
using Vexa.Engine.UI;

namespace Vexa.Engine.Hosts;

/// <summary>
/// Draws a small window that nobody sees. Fonts are opened and code is compiled by this, so it can run on another thread while
/// the machine opens the screen, and the first real window is as quick as all others.
/// </summary>
public static class WarmUp
{
    public static void Run()
    {
        using var scene = new Scene();
        scene.Add("Camera").Add<Camera>().IsForInterface = true;
        var window = new Panel("Window");
        window.Add<Canvas>();
        window.Add<Arrange>();
        for (byte face = 0; face <= Fonts.Chinese; face++)
        {
            var button = new Panel("Button", window) { Size = new Vector2(200, 60) };
            button.Add<Image>().Colour = Colour.Black;
            button.Add<Button>();
            var label = new Panel("Text", button).Add<Label>();
            (label.Text, label.OutlineWidth) = ("Aa 0 Яя عر 中", 2);
        }
        new Template("Window", window).Make(scene);
        scene.System<SceneRenderer>();
        scene.Step();
        scene.Step();
    }
}
