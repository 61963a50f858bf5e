using Raylib_cs;
using Vexa.Engine.Sound;

namespace Vexa.Engine.Hosts;

/// <summary>Mixes voices when asked instead of when a sound card is ready, so that a game stepped by hand can be listened to.</summary>
public sealed class SoundRecorder : ISoundDevice
{
    public const int Rate = 48000;

    private readonly VoiceMix mix = new(Rate);

    public SoundRecorder() => Raylib.SetTraceLogLevel(TraceLogLevel.Warning);

    public void Play(SoundVoice voice)
    {
        SoundDecoder.Decode(voice.Clip);
        mix.Add(voice);
    }

    /// <summary>What sounds next, in stereo.</summary>
    public void Read(Span<float> target) => mix.Fill(target);

    public void Dispose() { }
}
