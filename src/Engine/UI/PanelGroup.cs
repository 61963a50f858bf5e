using Vexa.Engine.Drawing;

namespace Vexa.Engine.UI;

/// <summary>Lets its panel and all below it fade or change their look, and shuts them off from pointers.</summary>
public sealed class PanelGroup : Component, IDrawScope
{
    /// <summary>How much shows through. At 0 everything keeps its room and still takes hits.</summary>
    [Setting] public float Alpha { get; set; } = 1;

    /// <summary>The look of everything here that has none of its own, figures and nested parts too: "Grey" for what cannot be used now.</summary>
    [Setting] public Material? Material { get; set; }

    [Setting("hits")] public bool TakesHits { get; set; } = true;

    /// <summary>Controls that are not interactable take hits but do not answer to them.</summary>
    [Setting] public bool Interactable { get; set; } = true;

    void IDrawScope.Enter(ref DrawContext context)
    {
        context.Alpha *= Math.Clamp(Alpha, 0, 1);
        if (Material is { } material)
            context.Look = material.Values.Effects.Over(context.Look);
    }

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
