using Vexa.Engine.Drawing;

namespace Vexa.Engine.UI;

/// <summary>Lets its panel and all below it fade, and shuts them off from pointers.</summary>
public sealed class PanelGroup : Component, IDrawScope
{
    /// <summary>How much shows through. At 0 everything keeps its room and still takes hits.</summary>
    [Setting] public float Alpha { get; set; } = 1;

    [Setting("hits")] public bool TakesHits { get; set; } = true;

    /// <summary>Controls that are not interactable take hits but do not answer to them.</summary>
    [Setting] public bool Interactable { get; set; } = true;

    void IDrawScope.Enter(ref DrawContext context) => context.Alpha *= Math.Clamp(Alpha, 0, 1);

    /// <summary>Whether all groups at and above a node let its controls work.</summary>
    internal static bool LetsWork(Node node)
    {
        for (var above = node; above is not null; above = above.Parent)
        {
            if (above.Get<PanelGroup>() is { On: true, Interactable: false })
                return false;
        }
        return true;
    }
}
