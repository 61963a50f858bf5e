using Vexa.Engine;

namespace Vexa.Game.Flow;

/// <summary>Puts pick-ups on the field.</summary>
public sealed class GenItemAsset : TimelineClipAsset
{
    [Setting] public GenItemData data { get; init; } = new();
}
