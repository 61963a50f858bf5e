namespace Vexa.Server;

/// <summary>What a back end needs to run.</summary>
public sealed record BackEndOptions
{
    /// <summary>Where the players' data lies.</summary>
    public required string DataFolder { get; init; }

    /// <summary>Seals requests and answers; the clients have the same.</summary>
    public required string EnvelopeKey { get; init; }

    /// <summary>It serves one player, whom it knows again when his identity is lost.</summary>
    public bool HasOnePlayer { get; init; }

    /// <summary>What it takes for the time; the game follows it.</summary>
    public TimeProvider Time { get; init; } = TimeProvider.System;

    /// <summary>Port on this machine; 0 takes a free one.</summary>
    public int Port { get; init; }

    /// <summary>Larger requests are refused unread. An archive of 200 KB travels in about 500 KB.</summary>
    public int MaxRequestBytes { get; init; } = 8 << 20;
}
