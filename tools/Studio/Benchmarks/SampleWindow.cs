using Vexa.Engine;
using Vexa.Engine.Drawing;
using Vexa.Engine.UI;

namespace Vexa.Studio;

/// <summary>A window of some 300 nodes with buttons, pictures and texts, as large screens have them.</summary>
internal static class SampleWindow
{
    private const int LeastNodes = 300;

    public static Template Make()
    {
        var top = new Panel("Window");
        top.Add<Canvas>();
        top.FillParent();
        string[] parts = ["Buttons", "Toggles", "Values", "Arrangements"];
        for (var i = 0; top.AllBelow().Count() < LeastNodes; i++)
            Baked.Find<Template>($"Gallery/{parts[i % parts.Length]}").Top.Copy(top);
        return new Template("Window", top);
    }

    /// <summary>A scene with a root canvas, in which windows open.</summary>
    public static Panel AddCanvas(Scene scene)
    {
        scene.Add("Camera").Add<Camera>().IsForInterface = true;
        var canvas = scene.Add(new Panel("Canvas"));
        canvas.Add<Canvas>();
        return canvas;
    }
}
