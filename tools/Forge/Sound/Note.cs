namespace Vexa.Forge;

/// <summary>One tone of a voice, in seconds; a negative pitch means none, as for noise.</summary>
public readonly record struct Note(Timbre Timbre, float Start, float Length, float Frequency, float Loudness);
