/*
 * Each run writes the four colour values of an entity into its renderer, changed or not, so other
 * code only has to alter ColorComponent.
 */
using Vexa.Engine.Entities;

namespace Vexa.Game.Battle;

/// <summary>Shows on figures what their colours say: tint, flash, ghost.</summary>
public sealed class SkeletonTintColorSystem : IRunSystem
{
    private readonly Filter<ColorComponent, MaterialBlockComponent> tinted = new();

    public void Run()
    {
        foreach (var entity in tinted)
        {
            // The renderer may be unset or already destroyed; such entities are passed over.
            if (tinted.Second(entity).renderer.OrNone() is not { } renderer)
                continue;
            ref var colours = ref tinted.First(entity);
            ref var values = ref renderer.Values;
            values.Set("_Color", colours.mainColor);
            values.Set("_LerpColor", colours.lerpColor);
            values.Set("_GhostBlend", colours._GhostBlend);
            values.Set("_ChromAberrAmount", colours._ChromAberrAmount);
        }
    }
}
