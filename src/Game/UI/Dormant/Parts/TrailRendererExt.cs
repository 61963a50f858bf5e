using Vexa.Engine.Drawing;

namespace Vexa.Game.UI;

/// <summary>Lets a trail begin where it comes into view.</summary>
public sealed class TrailRendererExt : ViewWatcher
{
    protected override void OnSeen() => Get<Trail>()?.Clear();
}
