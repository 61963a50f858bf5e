namespace Vexa.Framework;

/// <summary>The channels of one kind of audio.</summary>
public sealed class AudioAgent(AudioMgr owner, string group, int maxChannel)
{
    private readonly List<TAudio> _audioObjects = [.. Enumerable.Range(0, maxChannel).Select(_ => new TAudio(owner, group))];
    private bool _bEnable = true;
    private int requests;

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

    /// <summary>The first free channel, or the one whose last sound was asked for longest ago; one that waits for a fade counts as new.</summary>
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
            if (audio.LastRequest < chosen.LastRequest)
                chosen = audio;
        }
        chosen.LastRequest = ++requests;
        chosen.Load(path, bAsync, bInPool);
        return chosen;
    }

    /// <summary>Lets so many more sounds play side by side.</summary>
    public void AddAudio(int Num)
    {
        for (; Num > 0; Num--)
            _audioObjects.Add(new TAudio(owner, group));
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

    /// <summary>Makes what plays now that much louder or quieter than it was asked for.</summary>
    public void SetVolume(float factor)
    {
        foreach (var audio in _audioObjects)
            audio.SetVolume(audio.Volume * factor);
    }

    public void Update(float delta)
    {
        foreach (var audio in _audioObjects)
            audio.Update(delta);
    }

    internal void Destroy()
    {
        foreach (var audio in _audioObjects)
            audio.Destroy();
    }
}
