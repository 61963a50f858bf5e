namespace Vexa.Forge;

/// <summary>How a voice sounds: its wave, how it swells and fades, and what shapes it.</summary>
public sealed record Timbre
{
    public Wave Wave { get; init; }

    public float Gain { get; init; } = 1;

    /// <summary>-1 is left, 1 right.</summary>
    public float Pan { get; init; }

    /// <summary>Seconds until it is loud; then to its sustained level; then to silence once the note ends.</summary>
    public float Attack { get; init; } = 0.003f;
    public float Decay { get; init; } = 0.2f;
    public float Sustain { get; init; }
    public float Release { get; init; } = 0.08f;

    /// <summary>Semitones from which the note slides to its pitch, and the seconds that takes.</summary>
    public float Bend { get; init; }
    public float BendTime { get; init; } = 0.1f;

    /// <summary>Waves a second, and semitones.</summary>
    public float VibratoRate { get; init; }
    public float VibratoDepth { get; init; }

    /// <summary>Cents between two equal waves, one on each side.</summary>
    public float Detune { get; init; }

    /// <summary>A second sine that bends the first: its pitch as a multiple, and how strongly it begins.</summary>
    public float FmRatio { get; init; }
    public float FmDepth { get; init; }

    /// <summary>Cuts what lies above; from the first to the second frequency while the note decays.</summary>
    public float Lowpass { get; init; }
    public float LowpassEnd { get; init; }

    /// <summary>How much the edge of the lowpass rings, from 0 to 1.</summary>
    public float Resonance { get; init; }

    /// <summary>How much of the voice reaches the room, and the echo that goes from side to side.</summary>
    public float Room { get; init; } = 1;
    public float Echo { get; init; }

    /// <summary>Cuts what lies below.</summary>
    public float Highpass { get; init; }

    /// <summary>Roughness by overdriving.</summary>
    public float Drive { get; init; }
}

public enum Wave { Sine, Triangle, Square, Saw, Noise, Pluck }
