using Vexa.Engine;

namespace Vexa.Game.Flow;

/// <summary>Makes monsters as long as it lasts.</summary>
public sealed class GenMonsterAsset : TimelineClipAsset
{
    [Setting] public GenMonsterData data { get; init; } = new();
}
