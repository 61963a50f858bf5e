using Vexa.Engine;

namespace Vexa.Game.Flow;

/// <summary>Widens or narrows the view as long as it lasts.</summary>
public sealed class CameraAsset : TimelineClipAsset
{
    /// <summary>How much the view grows in a second.</summary>
    [Setting] public float sizeSpeed { get; init; }
}
