namespace Vexa.Game.Player;

/// <summary>The saved climb through the endless towers, by tower.</summary>
public sealed class EndlessChallengeData : IModuleData
{
    /// <summary>The layer that comes next.</summary>
    public Dictionary<int, int> layer { get; set; } = [];

    public Dictionary<int, bool> isAuto { get; set; } = [];

    /// <summary>The layer of the last chest taken.</summary>
    public Dictionary<int, int> rewarded { get; set; } = [];

    /// <summary>When this week's climb began, in seconds since 1970.</summary>
    public long lastTime { get; set; }
}
