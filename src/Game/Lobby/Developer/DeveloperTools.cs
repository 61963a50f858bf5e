namespace Vexa.Game.Lobby;

/// <summary>Helps for whoever builds the game. Players never see them: they are only in debug builds, and there only when VEXA_DEVELOPER is set.</summary>
public static class DeveloperTools
{
#if DEBUG
    public static bool IsOn => !string.IsNullOrEmpty(Password);
#else
    public const bool IsOn = false;
#endif

    /// <summary>What VEXA_DEVELOPER says; whoever overwrites a save has to say it again.</summary>
    public static string? Password => Environment.GetEnvironmentVariable("VEXA_DEVELOPER");
}
