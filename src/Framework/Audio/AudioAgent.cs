namespace Vexa.Framework;

/// <summary>The channels of one kind of audio.</summary>
public sealed class AudioAgent(AudioMgr owner, string group, int maxChannel)
{
    private readonly TAudio[] _audioObjects = [.. Enumerable.Range(0, maxChannel).Select(_ => new TAudio(owner, group))];
    private bool _bEnable = true;

    /// <summary>Switched off, the kind is silent at once and takes nothing new.</summary>
    public bool Enable
    {
        get => _bEnable;
        set
        {
            _bEnable = value;
            if (!value)
                Stop(fadeout: false);
        }
    }

    /// <summary>The first free channel, or the one whose sound was asked for longest ago.</summary>
    public TAudio? Play(string path, bool bAsync, bool bInPool)
    {
        if (!_bEnable)
            return null;
        var chosen = _audioObjects[0];
        foreach (var audio in _audioObjects)
        {
            if (audio.IsFinish)
            {
                chosen = audio;
                break;
            }
            if (audio.Duration > chosen.Duration)
                chosen = audio;
        }
        chosen.Load(path, bAsync, bInPool);
        return chosen;
    }

    public void Stop(bool fadeout)
    {
        foreach (var audio in _audioObjects)
            audio.Stop(fadeout);
    }

    public void Pause()
    {
        foreach (var audio in _audioObjects)
            audio.Pause();
    }

    public void UnPause()
    {
        foreach (var audio in _audioObjects)
            audio.UnPause();
    }

    public void SetVolume(float volume)
    {
        foreach (var audio in _audioObjects)
            audio.SetVolume(volume);
    }

    public void Update(float delta)
    {
        foreach (var audio in _audioObjects)
            audio.Update(delta);
    }
}
