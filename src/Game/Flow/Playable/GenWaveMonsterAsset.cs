using Vexa.Engine;

namespace Vexa.Game.Flow;

/// <summary>Brings a wave; the level goes on when it is beaten.</summary>
public sealed class GenWaveMonsterAsset : TimelineClipAsset
{
    [Setting] public GenWaveMonsterData data { get; init; } = new();
}
