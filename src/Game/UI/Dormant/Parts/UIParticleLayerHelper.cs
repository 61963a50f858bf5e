using System.Collections;
using Vexa.Engine.Drawing;
using Vexa.Engine.UI;

namespace Vexa.Game.UI;

/// <summary>Lifts an effect over the canvas in which it stands, each time it shows.</summary>
public sealed class UIParticleLayerHelper : Component
{
    /// <summary>How far above the canvas.</summary>
    [Setting] public int order { get; set; }

    protected override void OnShown() => Start(Lift());

    private IEnumerator Lift()
    {
        yield return Wait.EndOfFrame;
        var canvas = Node.GetAbove<Canvas>();
        while (canvas is { Order: null, Node.Parent: { } above })
            canvas = above.GetAbove<Canvas>();
        if (canvas.Exists())
            Node.GetOrAdd<SortGroup>().Order = (canvas.Order ?? 0) + order;
    }
}
