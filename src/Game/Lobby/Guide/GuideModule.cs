using GameConfig.Enum;
using Vexa.Framework;

namespace Vexa.Game.Lobby;

/// <summary>Leads new players through the game.</summary>
public sealed partial class GuideModule
{
    /// <summary>The player turned away from what a lesson asked for; it comes again later.</summary>
    public const int ReSetCurrentGuideEvent = 110111;

    /// <summary>A chapter was passed for the first time.</summary>
    public const int UpChapterEventID = 1111113;

    /// <summary>Asks the lobby to lead to a place.</summary>
    public static readonly EventId<NavigateType> NavigateEvent = new("GuideModule.NavigateEvent");

    /// <summary>The player has seen all his new levels.</summary>
    public static readonly EventId GuidePalyerLvEvent = new("GuidePalyerLvEvent");

    /// <summary>The player has a common key, and a shop that takes it.</summary>
    public const int GetCommonKey = 1111114;
}
