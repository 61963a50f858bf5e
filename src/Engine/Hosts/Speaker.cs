using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Raylib_cs;
using Vexa.Engine.Sound;

namespace Vexa.Engine.Hosts;

/// <summary>Plays voices on the machine's sound card, on a thread of its own, so that no pause of the game is heard.</summary>
internal sealed unsafe class Speaker : ISoundDevice
{
    private const int Rate = 48000;

    /// <summary>Makes up for what the library takes from a stream that stands in the middle.</summary>
    private const float FullVolume = 1 / 0.6875f;

    private static readonly TimeSpan LongestClose = TimeSpan.FromSeconds(2);
    private static Speaker? present;

    private readonly VoiceMix mix = new(Rate);
    private readonly AudioStream stream;

    private Speaker()
    {
        Raylib.SetAudioStreamBufferSizeDefault(1024);
        stream = Raylib.LoadAudioStream(Rate, 32, 2);
        present = this;
        Raylib.SetAudioStreamCallback(stream, &Fill);
        Raylib.SetAudioStreamVolume(stream, FullVolume);
        Raylib.PlayAudioStream(stream);
    }

    /// <summary>Asking for a sound card where there is none fills the terminal with complaints.</summary>
    private static bool MayHaveCard =>
        !OperatingSystem.IsLinux() || Directory.Exists("/dev/snd") || Environment.GetEnvironmentVariable("PULSE_SERVER") is not null;

    /// <summary>The sound card, or silence where there is none.</summary>
    public static ISoundDevice Open()
    {
        if (MayHaveCard)
            Raylib.InitAudioDevice();
        if (Raylib.IsAudioDeviceReady())
            return new Speaker();
        EngineLog.Log("There is no sound card; the game plays on in silence.");
        return new SilentDevice();
    }

    /// <summary>Decodes the clip first where that is still to be done; the voice waits for it without holding anybody up.</summary>
    public void Play(SoundVoice voice)
    {
        if (voice.Clip.Samples is null)
            Task.Run(() => SoundDecoder.Decode(voice.Clip));
        mix.Add(voice);
    }

    public void Dispose()
    {
        if (present != this)
            return;
        present = null;
        // The library waits for ever on a sound server that has died, and the game would never end.
        Task.Run(Close).Wait(LongestClose);
    }

    private void Close()
    {
        Raylib.UnloadAudioStream(stream);
        Raylib.CloseAudioDevice();
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static void Fill(void* buffer, uint frames)
    {
        var target = new Span<float>(buffer, (int)frames * 2);
        if (present is { } speaker)
            speaker.mix.Fill(target);
        else
            target.Clear();
    }
}
