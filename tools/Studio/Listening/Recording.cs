/*
 * Does all its work in the constructor: it starts a game on a headless host, puts an Ear in place
 * of the mixer's device, and asks for sounds step by step while copying what is mixed into Sound.
 * Afterwards only the samples and the two counts remain. The game and its audio manager are
 * reached through statics, so make one recording after another.
 */
using Vexa.Engine;
using Vexa.Engine.Hosts;
using Vexa.Engine.Sound;
using Vexa.Framework;
using VexaAOT;

namespace Vexa.Studio;

/// <summary>Half a minute of a soundscape as the game's own channels and mixer play it.</summary>
internal sealed class Recording
{
    /// <summary>
    /// Counts single floats, two for each moment, as the channels alternate.
    /// </summary>
    private const int Seconds = 30, Frame = SoundRecorder.Rate / Clocks.StepsPerSecond * 2;

    public Recording(Soundscape scape, bool hasMusic = true, bool hasSounds = true)
    {
        using var host = new HeadlessHost(new HostSettings { PackagedFolder = Baked.Packs });
        GameRun.Begin(host);
        VexaResourcesLoader.SetResourceHelper(host.Scene.Add("Resources").Add<DefaultResLoaderHelper>());
        var ear = new Ear();
        // Comes before the first Play, so that no voice escapes the count.
        host.Scene.System<Mixer>().Device = ear;
        if (hasMusic)
            Play(AudioType.Music, scape.Music, true, scape.MusicVolume);
        for (var step = 0; step < Seconds * Clocks.StepsPerSecond; step++)
        {
            for (var i = 0; hasSounds && i < scape.Sounds.Length; i++)
            {
                var (path, rate) = scape.Sounds[i];
                if (!IsDue(step, rate, i))
                    continue;
                Play(AudioType.Sound, path, false, 1);
                Asked++;
            }
            // Sounds are asked for before the step, so that they can begin in it; its samples are
            // read right after and fill the slice that belongs to this step.
            host.Step();
            ear.Recorder.Read(Sound.AsSpan(step * Frame, Frame));
        }
        // The music is a voice too, and is taken off the count.
        Heard = ear.Voices - (hasMusic ? 1 : 0);
        GameRun.End();
    }

    public float[] Sound { get; } = new float[Seconds * SoundRecorder.Rate * 2];

    /// <summary>Sounds that were asked for, and those of them that began within the time.</summary>
    public int Asked { get; }
    public int Heard { get; }

    /// <summary>Spreads the sounds, so that they meet in ever new ways.</summary>
    private static bool IsDue(int step, float rate, int index)
    {
        // Gives each sound a different start within its turn. A sound is due in the step where its
        // turns pass a whole number: a rate of 2 does so twice a second, 0.5 every other second.
        // Index 0 is not due at step 0, because the cast cuts the slightly negative value to 0 as
        // well.
        const float golden = 0.618f;
        var turns = step * rate / Clocks.StepsPerSecond + index * golden;
        return (int)turns != (int)(turns - rate / Clocks.StepsPerSecond);
    }

    private static void Play(AudioType type, string path, bool loops, float volume) =>
        AudioMgr.Instance.Play(type, $"Sound/{path}{AssetEndings.Sound}", loops, volume, bInPool: true);

    private sealed class Ear : ISoundDevice
    {
        public SoundRecorder Recorder { get; } = new();

        public int Voices { get; private set; }

        /// <summary>
        /// Voices are counted here, when the mixer starts them, and not when the game asks, which
        /// lets Heard fall below Asked.
        /// </summary>
        public void Play(SoundVoice voice)
        {
            Voices++;
            Recorder.Play(voice);
        }

        public void Dispose() => Recorder.Dispose();
    }
}
