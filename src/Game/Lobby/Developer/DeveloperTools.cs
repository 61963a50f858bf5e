namespace Vexa.Game.Lobby;

/// <summary>Helps for whoever builds the game. Players never see them: they are only in debug builds, and there only when VEXA_DEVELOPER is set.</summary>
public static class DeveloperTools
{
#if DEBUG
    public static bool IsOn => !string.IsNullOrEmpty(Environment.GetEnvironmentVariable("VEXA_DEVELOPER"));
#else
    public const bool IsOn = false;
#endif
}
