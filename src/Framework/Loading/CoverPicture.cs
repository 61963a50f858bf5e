using System.Numerics;
using Vexa.Engine;
using Vexa.Engine.UI;

namespace Vexa.Framework;

/// <summary>Keeps a picture as large as it must be to cover the panel above it, whatever the window's shape.</summary>
public sealed class CoverPicture : Component
{
    private Vector2 authored;

    protected override void OnCreated() => authored = ((Panel)Node).Size;

    protected override void OnShown() => Cover();

    protected override void OnLate() => Cover();

    private void Cover()
    {
        var panel = (Panel)Node;
        if (panel.Parent is Panel above)
            panel.Size = authored * Math.Max(above.Width / authored.X, above.Height / authored.Y);
    }
}
