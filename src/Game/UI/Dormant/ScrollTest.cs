using Vexa.Engine.UI;

namespace Vexa.Game.UI;

/// <summary>Fills the list beside it, to see how it scrolls.</summary>
public sealed class ScrollTest : Component
{
    private const int Rows = 20;

    protected override void OnStarted() => Get<ListView>()!.Show(Rows);
}
