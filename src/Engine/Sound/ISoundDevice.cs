namespace Vexa.Engine.Sound;

/// <summary>What makes voices heard.</summary>
public interface ISoundDevice : IDisposable
{
    /// <summary>Takes a voice on until it has ended.</summary>
    void Play(SoundVoice voice);
}

/// <summary>Plays nothing: for machines without a sound card and for runs without a window.</summary>
public sealed class SilentDevice : ISoundDevice
{
    public void Play(SoundVoice voice) { }

    public void Dispose() { }
}
