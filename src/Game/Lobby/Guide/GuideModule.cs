namespace Vexa.Game.Lobby;

/// <summary>Leads new players through the game.</summary>
public sealed partial class GuideModule
{
    /// <summary>The player turned away from what a lesson asked for; it comes again later.</summary>
    public const int ReSetCurrentGuideEvent = 110111;
}
