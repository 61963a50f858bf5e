using Vexa.Engine;

namespace Vexa.Framework;

/// <summary>Lets the launch scene name the service that knows the newest version. A game that never updates has none.</summary>
public sealed class HotUpdateMgr : SceneSingleton<HotUpdateMgr>
{
    /// <summary>An address with places for the platform {0}, the game's id {1} and its version {2}.</summary>
    [Setting("checkVersionUrl")] public string CheckVersionUrl { get; set; } = "";

    [Setting("checkDebugVersionUrl")] public string CheckDebugVersionUrl { get; set; } = "";

    /// <summary>The service said that this version is under review.</summary>
    public bool Review { get; set; }

    /// <summary>The same for those who ask often and don't need the component.</summary>
    public static bool IsUnderReview => IsValid && Instance.Review;
}
