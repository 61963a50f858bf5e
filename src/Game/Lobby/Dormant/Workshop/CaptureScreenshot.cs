/*
 * Writes what a camera sees to a PNG file. The transparent way draws the scene twice through Draw
 * and lets Gen work out each pixel from the difference; the simple way draws once over black. Draw
 * borrows the scene's renderer and cameras, and puts their settings back afterwards.
 */
using Vexa.Engine.Drawing;

namespace Vexa.Game.Lobby;

/// <summary>Takes pictures of what one camera sees, with nothing where nothing is drawn.</summary>
public static class CaptureScreenshot
{
    /// <summary>Draws everything over black and over white: what differs is transparent.</summary>
    public static void CaptureTransparentScreenshot(Camera camera, int width, int height, string filePath) =>
        Gen(Draw(camera, width, height, Colour.White), Draw(camera, width, height, Colour.Black), width, height, filePath);

    /// <summary>Joins two pictures of the same thing; four bytes a pixel.</summary>
    public static void Gen(byte[] overWhite, byte[] overBlack, int width, int height, string filePath)
    {
        // Starts as all zeros, so pixels skipped below stay fully clear.
        var pixels = new byte[overBlack.Length];
        for (var i = 0; i < pixels.Length; i += 4)
        {
            // The more a pixel lets through, the more the backgrounds differ. (227, 127, 127) over
            // white and (100, 0, 0) over black differ by 127 on average, so alpha is 128.
            var alpha = 255 - (overWhite[i] + overWhite[i + 1] + overWhite[i + 2] - overBlack[i] - overBlack[i + 1] - overBlack[i + 2]) / 3;
            if (alpha <= 0)
                continue;
            // Over black, a colour is already dimmed by its alpha; dividing undoes that: 100 * 255
            // / 128 gives 199. The cap keeps the cast from wrapping round.
            for (var part = 0; part < 3; part++)
                pixels[i + part] = (byte)Math.Min(overBlack[i + part] * 255 / alpha, 255);
            pixels[i + 3] = (byte)Math.Min(alpha, 255);
        }
        SafeFile.WriteBytes(Path.GetFullPath(filePath), PictureFile.ToClearPng(pixels, width, height));
    }

    public static void SimpleCaptureTransparentScreenshot(Camera camera, int width, int height, string filePath) =>
        SafeFile.WriteBytes(Path.GetFullPath(filePath), PictureFile.ToPng(Draw(camera, width, height, Colour.Black), width, height));

    private static byte[] Draw(Camera camera, int width, int height, Colour background)
    {
        var renderer = camera.Scene.System<SceneRenderer>();
        var (wasOn, size, usual) = (renderer.IsOn, renderer.ScreenSize, camera.Background);
        // Lists only cameras that are on now, so that the finally block does not switch on one
        // that was off before.
        var others = camera.Scene.Roots.SelectMany(static node => node.GetAll<Camera>()).Where(other => other != camera && other.On).ToList();
        try
        {
            (renderer.IsOn, renderer.ScreenSize, camera.Background) = (true, new(width, height), background);
            others.ForEach(static other => other.On = false);
            renderer.Draw();
            var painter = new SoftwarePainter(width, height);
            painter.Paint(renderer.List);
            return painter.ToPixels();
        }
        finally
        {
            (renderer.IsOn, renderer.ScreenSize, camera.Background) = (wasOn, size, usual);
            others.ForEach(static other => other.On = true);
        }
    }
}
