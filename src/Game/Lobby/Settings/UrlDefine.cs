namespace Vexa.Game.Lobby;

/// <summary>Pages outside the game, which whoever publishes it fills in; an empty one has no button.</summary>
public static class UrlDefine
{
    public static string Feedback { get; } = "";
    public static string Terms { get; } = "";
    public static string Privacy { get; } = "";

    /// <summary>The game's page in the store.</summary>
    public static string StorePage { get; } = "";
}
