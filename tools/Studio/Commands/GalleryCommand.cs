/*
 * Shows gallery scenes to a person or takes a picture of one. Run picks the first scene that fits
 * the arguments; without a picture path Play opens a window and goes round the scenes, and with
 * one the picture comes from a headless host or, with --window, from a real window. Both ways of
 * taking it build the scene first and let it run for its StepsBeforePicture.
 */
using Vexa.Engine;
using Vexa.Engine.Hosts;

namespace Vexa.Studio;

/// <summary>Shows the gallery in a window, or writes the picture of one scene.</summary>
internal sealed class GalleryCommand : ICommand
{
    public string Name => "gallery";

    public string Arguments => "[SCENE [PICTURE.png [--window] [WIDTHxHEIGHT]]]";

    public string Help => "opens the gallery (left and right change the scene), or writes a picture";

    public int Run(string[] arguments)
    {
        if (Found.Chosen<IGalleryScene>(arguments, static scene => scene.Name) is not [var first, ..])
            return 2;
        if (arguments.Length < 2)
            Play(first);
        else
            File.WriteAllBytes(arguments[1], arguments.Contains("--window") ? TakeFromWindow(first, Settings(arguments)) : TakeWithoutWindow(first, Settings(arguments)));
        return 0;
    }

    private static void Play(IGalleryScene first)
    {
        var scenes = Found.All<IGalleryScene>(static scene => scene.Name).ToList();
        var index = scenes.FindIndex(scene => scene.Name == first.Name);
        using var host = new WindowHost(new HostSettings { Title = "Vexa gallery" });
        scenes[index].Build(host.Scene);
        while (!host.IsOver)
        {
            host.Turn();
            // Both keys in the same turn cancel each other out, and the scene stays.
            var way = (host.Scene.Input.WasPressed(Key.Right) ? 1 : 0) - (host.Scene.Input.WasPressed(Key.Left) ? 1 : 0);
            if (way == 0)
                continue;
            // The count is added because % keeps the sign in C#: with 5 scenes, left from 0 gives
            // (0 - 1 + 5) % 5 = 4, the last one.
            index = (index + way + scenes.Count) % scenes.Count;
            host.Scene.Clear();
            scenes[index].Build(host.Scene);
        }
    }

    private static HostSettings Settings(string[] arguments)
    {
        var settings = new HostSettings { Title = "Vexa gallery" };
        // The size is looked for in the last argument alone. "800x600" gives 800 and 600; a
        // picture path or --window in that place does not parse, and the settings keep their usual
        // size.
        var size = arguments[^1].Split('x');
        return size.Length == 2 && int.TryParse(size[0], out var width) && int.TryParse(size[1], out var height)
            ? settings with { Width = width, Height = height } : settings;
    }

    private static byte[] TakeWithoutWindow(IGalleryScene scene, HostSettings settings)
    {
        using var host = new HeadlessHost(settings);
        host.Drawing.IsOn = true;
        scene.Build(host.Scene);
        host.Step(scene.StepsBeforePicture);
        return host.TakePicture();
    }

    private static byte[] TakeFromWindow(IGalleryScene scene, HostSettings settings)
    {
        using var host = new WindowHost(settings);
        scene.Build(host.Scene);
        // Goes by the step number of the scene, not by turns. Closing the window ends the wait
        // early, and the picture shows what has been reached.
        while (host.Scene.StepNumber < scene.StepsBeforePicture && !host.IsOver)
            host.Turn();
        return host.TakePicture();
    }
}
