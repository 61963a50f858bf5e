using System.Collections.Immutable;

namespace Vexa.Engine;

/// <summary>Key frames that move a figure's bones and slots, or the nodes of a template, with the events among them.</summary>
public sealed record Clip
{
    public required string Name { get; init; }

    /// <summary>Seconds.</summary>
    public required float Length { get; init; }

    public bool Loops { get; init; }
    public ImmutableArray<ClipTrack> Tracks { get; init; } = [];

    /// <summary>By rising time.</summary>
    public ImmutableArray<ClipEvent> Events { get; init; } = [];
}

/// <summary>Calls a method by name at a time, with a number or a text.</summary>
public sealed record ClipEvent(float Time, string Name, float Number = 0, string Text = "");
