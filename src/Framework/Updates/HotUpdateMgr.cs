using Vexa.Engine;

namespace Vexa.Framework;

/// <summary>Lets the launch scene name the service that knows the newest version. A game that never updates has none.</summary>
public sealed class HotUpdateMgr : SceneSingleton<HotUpdateMgr>
{
    [Setting("checkVersionUrl")] private string m_CheckVersionUrl = "";
    [Setting("checkDebugVersionUrl")] private string m_CheckDebugVersionUrl = "";

    /// <summary>An address with places for the platform {0}, the game's id {1} and its version {2}.</summary>
    public string CheckVersionUrl
    {
        get => m_CheckVersionUrl;
        set => m_CheckVersionUrl = value;
    }

    public string CheckDebugVersionUrl => m_CheckDebugVersionUrl;

    /// <summary>The service said that this version is under review.</summary>
    public bool Review { get; set; }

    /// <summary>The same for those who ask often and don't need the component.</summary>
    public static bool IsUnderReview => IsValid && Instance.Review;
}
