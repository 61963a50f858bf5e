using Vexa.Engine;

namespace Vexa.Game.Flow;

/// <summary>Opens scene triggers.</summary>
public sealed class GenSceneEventAsset : TimelineClipAsset
{
    [Setting] public GenSceneEventData data { get; init; } = new();
}
