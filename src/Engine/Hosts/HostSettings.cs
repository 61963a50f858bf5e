using System.Reflection;

namespace Vexa.Engine.Hosts;

/// <summary>What a program tells its host about itself.</summary>
public sealed record HostSettings
{
    public string Title { get; init; } = "Vexa";

    /// <summary>Names the game towards the machine and the back end.</summary>
    public string ApplicationId { get; init; } = "vexa";

    public string Version { get; init; } = Assembly.GetEntryAssembly()?.GetName().Version?.ToString(3) ?? "1.0.0";

    /// <summary>A two-letter language, with a script or country where it matters; none takes the machine's.</summary>
    public string? Language { get; init; }

    /// <summary>Where the player's data goes; none takes the machine's usual place.</summary>
    public string? WritableFolder { get; init; }

    /// <summary>The folder for the player's data that these settings lead to.</summary>
    public string PlayerFolder => WritableFolder
        ?? Path.Combine(Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify), Title);

    /// <summary>Where the game's own files lie.</summary>
    public string PackagedFolder { get; init; } = Path.Combine(AppContext.BaseDirectory, "Content");

    /// <summary>The window's size in pixels at the start.</summary>
    public int Width { get; init; } = 1440;

    public int Height { get; init; } = 720;

    /// <summary>The player's secrets, for those who need them before there is a host.</summary>
    public Secrets OpenSecrets() => new(Path.Combine(PlayerFolder, "Secrets"));
}
