using System.Numerics;
using Vexa.Engine;
using Vexa.Engine.UI;

namespace Vexa.Framework;

/// <summary>Keeps a picture, with all that stands on it, as large as it must be to cover the panel above it, whatever the window's shape.</summary>
public sealed class CoverPicture : Component
{
    protected override void OnShown() => Cover();

    protected override void OnLate() => Cover();

    private void Cover()
    {
        var panel = (Panel)Node;
        if (panel.Parent is Panel above)
            panel.Scale = new Vector2(Math.Max(above.Width / panel.Width, above.Height / panel.Height));
    }
}
