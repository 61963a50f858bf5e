/*
 * Runs the preview command as the command line would, with a list of arguments, and judges its
 * exit code and the picture it writes. Each test gets a temporary file for that picture, which
 * Dispose deletes.
 */
using SkiaSharp;
using Vexa.Engine;

namespace Vexa.Studio.Tests;

/// <summary>Windows and other templates can be looked at without playing up to them.</summary>
[Collection("Assets")]
public sealed class PreviewTests : IDisposable
{
    private readonly string picture = Path.GetTempFileName();

    public void Dispose() => File.Delete(picture);

    [Fact]
    public void Texts_of_all_windows_fit_in_every_language() => Assert.DoesNotContain(TextFit.Find(), static misfit => misfit.Contains("has no room for", StringComparison.Ordinal));

    [Theory]
    [InlineData("LandscapeLanguageView", 0)]
    [InlineData("RedotWidget", 0)]
    [InlineData("Loading/LandscapeUILoading", 0)]
    [InlineData("Loading/Nothing", 1)]
    public void A_preview_has_the_size_that_was_asked_for(string template, int expected)
    {
        var complaints = new List<string>();
        EngineLog.Written += Take;
        var result = new PreviewCommand().Run([template, picture, "--language", "de", "--size", "480x360"]);
        EngineLog.Written -= Take;

        Assert.Equal(expected, result);
        // This holds for the missing template too: it is told by the exit code of 1, not by a
        // warning in the log.
        Assert.Empty(complaints);
        // Without a template there is no picture to decode.
        if (expected != 0)
            return;
        using var bitmap = SKBitmap.Decode(picture);
        Assert.Equal((480, 360), (bitmap.Width, bitmap.Height));
        // Corner and middle must differ, or an empty picture of the right size would pass.
        Assert.NotEqual(bitmap.GetPixel(0, 0), bitmap.GetPixel(240, 180));

        void Take(LogKind kind, string text, string stack)
        {
            if (kind != LogKind.Log)
                complaints.Add(text);
        }
    }

    /// <summary>
    /// A button that the window does not have has to end in exit code 1.
    /// </summary>
    [Theory]
    [InlineData("m_btn_language", 0)]
    [InlineData("m_btn_nobody", 1)]
    public void Buttons_of_a_preview_can_be_pressed(string button, int expected) =>
        Assert.Equal(expected, new PreviewCommand().Run(["LandscapeSetupView", picture, "--press", button]));
}
