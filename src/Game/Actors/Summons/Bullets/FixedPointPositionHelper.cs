namespace Vexa.Game.Actors;

/// <summary>More places at which a standing bullet looks round.</summary>
public sealed class FixedPointPositionHelper : Component
{
    [Setting("points")] public List<Node> fixedPointCheckPositionObjs { get; set; } = [];

    /// <summary>Seconds after each place; they count only when there are as many.</summary>
    [Setting("delays")] public List<float> delayTimes { get; set; } = [];
}
