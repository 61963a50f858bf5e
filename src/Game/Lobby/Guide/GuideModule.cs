namespace Vexa.Game.Lobby;

/// <summary>Leads new players through the game.</summary>
public sealed partial class GuideModule
{
    /// <summary>What a lesson points at is not to be seen; it ends for good.</summary>
    public const int CurrenGuideGroupErrorEventID = 110110;

    /// <summary>The player turned away from what a lesson asked for; it comes again later.</summary>
    public const int ReSetCurrentGuideEvent = 110111;

    /// <summary>The player wants none of this lesson.</summary>
    public const int SkipCurrentGuideGroupEventID = 110112;

    /// <summary>The first chapter's battle has begun.</summary>
    public const int BattleGuideWinTip = 1111111;

    /// <summary>The player is in the lobby.</summary>
    public const int BackToHomeEventID = 1111112;

    /// <summary>A chapter was passed for the first time.</summary>
    public const int UpChapterEventID = 1111113;

    /// <summary>Asks the lobby to lead to a place.</summary>
    public static readonly EventId<NavigateType> NavigateEvent = new("GuideModule.NavigateEvent");

    /// <summary>The player has seen all his new levels.</summary>
    public static readonly EventId GuidePalyerLvEvent = new("GuidePalyerLvEvent");

    /// <summary>Has the display over a fight show its hint for a moment.</summary>
    public static readonly EventId BattlePopEventID = new("GuideModule.BattlePopEventID");

    /// <summary>The player has a common key, and a shop that takes it.</summary>
    public const int GetCommonKey = 1111114;

    /// <summary>The player has opened his talents.</summary>
    public const int NavigateTalentEventID = 2222224;

    /// <summary>The player has opened the shop.</summary>
    public const int NavigateShopEventID = 2222238;

    /// <summary>The player has seen what he has drawn.</summary>
    public const int DrawResultCloseEvnetID = 2222239;

    /// <summary>The player has opened his bag.</summary>
    public const int NavigateEquipmentID = 2222411;

    /// <summary>The player looks at a piece of equipment.</summary>
    public const int NavigateEquipmentDescID = 2222412;

    /// <summary>The player is asked where a weapon goes.</summary>
    public const int NavigateEquipmentWeaponSlotID = 2222413;

    /// <summary>The player has opened the card shop.</summary>
    public const int NavigateLandscapeMagicCardShopViewEventID = 2222414;

    /// <summary>The player has left the card shop.</summary>
    public const int NavigateLandscapeMagicCardShopViewCloseEventID = 2222415;

    /// <summary>The player has drawn a talent.</summary>
    public const int TalentCoinUpgrade = 1010001;
}
