/*
 * Turns the words after a voice's name into a Timbre. Read takes the first word as the wave and
 * then goes through the rest from left to right, a name followed by one or two numbers, replacing
 * the timbre with a changed copy each time. Settings left out keep the defaults of Timbre, and a
 * repeated one overrides the earlier.
 */
using Vexa.Engine;

namespace Vexa.Forge;

/// <summary>Reads a timbre: its wave, then settings with their numbers.</summary>
internal static class VoiceText
{
    public static Timbre Read(string[] words)
    {
        if (!Enum.TryParse<Wave>(words[0], true, out var wave))
            throw new FormatException($"\"{words[0]}\" is none of {string.Join(", ", Enum.GetNames<Wave>()).ToLowerInvariant()}");
        var timbre = new Timbre { Wave = wave };
        var at = 1;
        while (at < words.Length)
        {
            var name = words[at++];
            var first = AuthoredNumber.Read(words[at++]);
            // A second number is known by not beginning with a letter: in "lowpass 4000 800 gain
            // 0.5" the 800 belongs to lowpass, while "gain" starts the next setting. Without one
            // it is 0, which leaves BendTime as it was and makes Tone hold the lowpass still.
            var second = at < words.Length && !char.IsLetter(words[at][0]) ? AuthoredNumber.Read(words[at++]) : 0;
            timbre = name switch
            {
                "gain" => timbre with { Gain = first },
                "pan" => timbre with { Pan = first },
                "attack" => timbre with { Attack = first },
                "decay" => timbre with { Decay = first },
                "sustain" => timbre with { Sustain = first },
                "release" => timbre with { Release = first },
                "bend" => timbre with { Bend = first, BendTime = second > 0 ? second : timbre.BendTime },
                "vibrato" => timbre with { VibratoRate = first, VibratoDepth = second },
                "detune" => timbre with { Detune = first },
                "fm" => timbre with { FmRatio = first, FmDepth = second },
                "lowpass" => timbre with { Lowpass = first, LowpassEnd = second },
                "highpass" => timbre with { Highpass = first },
                "resonance" => timbre with { Resonance = first },
                "room" => timbre with { Room = first },
                "echo" => timbre with { Echo = first },
                "drive" => timbre with { Drive = first },
                _ => throw new FormatException($"a voice has no \"{name}\"; it has gain, pan, attack, decay, sustain, release, bend, vibrato, detune, fm, lowpass, highpass, resonance, room, echo, drive"),
            };
        }
        return timbre;
    }
}
