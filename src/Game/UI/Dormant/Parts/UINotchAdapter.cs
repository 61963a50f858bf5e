using Vexa.Engine.Hosts;
using Vexa.Engine.UI;

namespace Vexa.Game.UI;

/// <summary>Keeps the top of a panel clear of what covers the edge of the screen.</summary>
public sealed class UINotchAdapter : Component
{
    private float adapaterY;

    /// <summary>The content is centred, so half the way is enough.</summary>
    [Setting] public bool IsFillLayout { get; set; }

    protected override void OnCreated()
    {
        adapaterY = Host.Current.ScreenSize.Y - Host.Current.SafeArea.Height;
        if (IsFillLayout)
            adapaterY /= 2;
    }

    protected override void OnStarted() => ((Panel)Node).OffsetMax -= new Vector2(0, adapaterY);
}
