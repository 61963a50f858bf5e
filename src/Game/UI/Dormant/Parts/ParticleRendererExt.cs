using Vexa.Engine.Drawing;

namespace Vexa.Game.UI;

/// <summary>Starts particles from the beginning when they come into view.</summary>
public sealed class ParticleRendererExt : ViewWatcher
{
    protected override void OnSeen() => Node.GetBelow<Particles>()?.Restart();
}
