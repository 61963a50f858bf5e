namespace Vexa.Framework;

/// <summary>What the framework has to know about the installed game and the machine it runs on.</summary>
public sealed record GameFacts
{
    /// <summary>Digits and dots.</summary>
    public string Version { get; init; } = "1.0.0";

    public string ApplicationId { get; init; } = "vexa.game";

    /// <summary>The folder in which this player's files lie.</summary>
    public required string DataFolder { get; init; }

    /// <summary>The folder of the files that were installed with the game.</summary>
    public required string PackagedFolder { get; init; }

    public string CacheFolder { get; init; } = Path.GetTempPath();

    /// <summary>Dots per inch; 0 when the machine does not tell.</summary>
    public float ScreenDensity { get; init; }

    public bool IsDevelopment { get; init; }

    /// <summary>The secret that client and back end share.</summary>
    public string EnvelopeKey { get; init; } = "";
}
