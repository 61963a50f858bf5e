using System.Numerics;
using Vexa.Engine;
using Vexa.Engine.UI;

namespace Vexa.Framework;

/// <summary>
/// Keeps a picture, with all that stands on it, as large as it must be to cover the panel above it, whatever the window's shape.
/// It stands still while that panel grows into place or shrinks out of it.
/// </summary>
public sealed class CoverPicture : Component
{
    protected override void OnShown() => Cover();

    protected override void OnLate() => Cover();

    private void Cover()
    {
        var panel = (Panel)Node;
        if (panel.Parent is not Panel { Scale: { X: > 0, Y: > 0 } grown } above)
            return;
        panel.Scale = new Vector2(Math.Max(above.Width / panel.Width, above.Height / panel.Height)) / grown;
        var anchor = Vector2.Lerp(panel.AnchorMin, panel.AnchorMax, panel.Pivot) - above.Pivot;
        panel.AnchoredPosition = anchor * above.Size * (Vector2.One / grown - Vector2.One);
    }
}
