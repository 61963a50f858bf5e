/*
 * Sets a caption as a wrapped, centred label on a panel of fixed size, which MovieClipAsset then
 * places and fades like any other clip.
 */
using System.Numerics;
using Vexa.Engine.Text;
using Vexa.Engine.UI;

namespace Vexa.Engine;

/// <summary>Words in front of the film.</summary>
public sealed class MovieCaptionAsset : MovieClipAsset
{
    private static readonly Vector2 Room = new(1200, 160);

    /// <summary>
    /// With these fades a caption of 0.4 s peaks at an alpha of 0.2 / 0.3, about 0.67.
    /// </summary>
    public MovieCaptionAsset() => (From, FadeIn, FadeOut) = (new Vector2(0, -270), 0.3f, 0.3f);

    [Setting] public string Text { get; set; } = "";

    [Setting] public float Size { get; set; } = 36;

    protected internal override bool IsInFront => true;

    protected internal override void Furnish(Panel panel)
    {
        panel.Size = Room;
        var label = panel.Add<Label>();
        (label.Text, label.Size, label.Align, label.Wraps, label.OutlineWidth) = (MoviePlayer.Translate(Text), Size, TextAlign.Centre, true, 3);
    }
}
