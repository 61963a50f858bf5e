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

    private static Speaker? present;

    private readonly Lock gate = new();
    private readonly List<SoundVoice> voices = [];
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
            Task.Run(() => Decode(voice.Clip));
        lock (gate)
            voices.Add(voice);
    }

    public void Dispose()
    {
        if (present != this)
            return;
        present = null;
        Raylib.UnloadAudioStream(stream);
        Raylib.CloseAudioDevice();
    }

    private static void Decode(SoundClip clip)
    {
        lock (clip)
        {
            var file = clip.File;
            if (clip.Samples is not null || file.Length == 0)
                return;
            using var pinned = file.Pin();
            fixed (byte* ending = ".ogg\0"u8)
            {
                var wave = Raylib.LoadWaveFromMemory((sbyte*)ending, (byte*)pinned.Pointer, file.Length);
                if (wave.Data == null)
                    EngineLog.Error($"{clip} could not be decoded and stays silent.");
                clip.Samples = new ReadOnlySpan<short>(wave.Data, (int)(wave.SampleCount * wave.Channels)).ToArray();
                Raylib.UnloadWave(wave);
            }
        }
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static void Fill(void* buffer, uint frames)
    {
        var target = new Span<float>(buffer, (int)frames * 2);
        target.Clear();
        present?.Mix(target);
    }

    private void Mix(Span<float> target)
    {
        lock (gate)
        {
            for (var i = voices.Count - 1; i >= 0; i--)
            {
                if (!voices[i].Mix(target, Rate))
                    voices.RemoveAt(i);
            }
        }
    }
}
