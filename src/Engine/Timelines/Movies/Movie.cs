namespace Vexa.Engine;

/// <summary>An authored film: pictures, figures, captions, sounds and a camera on a timeline.</summary>
public sealed class Movie(Timeline timeline) : IAsset
{
    public Timeline Timeline { get; } = timeline;

    /// <summary>Seconds.</summary>
    public double Length => Timeline.Duration;
}
