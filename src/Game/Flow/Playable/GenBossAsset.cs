using Vexa.Engine;

namespace Vexa.Game.Flow;

/// <summary>Clears the field and brings in the bosses.</summary>
public sealed class GenBossAsset : TimelineClipAsset
{
    [Setting] public GenBossData data { get; init; } = new();
}
