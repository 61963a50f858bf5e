using Vexa.Engine.Sound;

namespace Vexa.Framework;

/// <summary>Plays sounds, music and voices by path, each kind on its own few channels.</summary>
public sealed class AudioMgr : SceneSingleton<AudioMgr>
{
    private const float LeastVolume = 0.0001f;

    private static readonly int[] ChannelCounts = [10, 1, 1];

    private readonly AudioAgent[] _audioAgents = new AudioAgent[(int)AudioType.Max];
    private readonly float[] _agentVolume = [1, 1, 1];
    private readonly float[] _agentVolumeRate = [1, 1, 1];
    private float _volume = 1;
    private bool _enable = true;

    /// <summary>Clips that stay loaded; the pool holds a reference on each.</summary>
    public Dictionary<string, AssetData> AudioClipPool { get; } = [];

    /// <summary>Of everything, from 0 to 1.</summary>
    public float Volume
    {
        get => _volume;
        set
        {
            _volume = value;
            Mixer.Volume = value;
        }
    }

    public bool Enable
    {
        get => _enable;
        set
        {
            _enable = value;
            Mixer.Volume = value ? _volume : 0;
        }
    }

    /// <summary>Setting it makes music heard again that was switched off.</summary>
    public float MusicVolume
    {
        get => _agentVolume[(int)AudioType.Music];
        set => SetVolume(AudioType.Music, value);
    }

    public float SoundVolume
    {
        get => _agentVolume[(int)AudioType.Sound];
        set => SetVolume(AudioType.Sound, value);
    }

    public float VoiceVolume
    {
        get => _agentVolume[(int)AudioType.Voice];
        set => SetVolume(AudioType.Voice, value);
    }

    /// <summary>Music that is switched off runs on unheard.</summary>
    public bool MusicEnable
    {
        get => Group(AudioType.Music).Decibels > SoundGroup.Silence;
        set => Group(AudioType.Music).Decibels = value ? DecibelsOf(MusicVolume) : SoundGroup.Silence;
    }

    /// <summary>Films have sounds of their own, which only their group can silence.</summary>
    public bool SoundEnable
    {
        get => _audioAgents[(int)AudioType.Sound].Enable;
        set
        {
            _audioAgents[(int)AudioType.Sound].Enable = value;
            Group(AudioType.Sound).Decibels = value ? DecibelsOf(SoundVolume) : SoundGroup.Silence;
        }
    }

    public bool VoiceEnable
    {
        get => _audioAgents[(int)AudioType.Voice].Enable;
        set => _audioAgents[(int)AudioType.Voice].Enable = value;
    }

    private Mixer Mixer => Scene.System<Mixer>();

    /// <summary>Plays a file and answers with its channel; none while the kind is switched off. The oldest sound makes room.</summary>
    public TAudio? Play(AudioType type, string path, bool bLoop = false, float volume = 1, bool bAsync = false, bool bInPool = false)
    {
        var audio = _audioAgents[(int)type].Play(path, bAsync, bInPool);
        if (audio is null)
            return null;
        audio.IsLoop = bLoop;
        audio.Volume = volume;
        return audio;
    }

    public void Stop(AudioType type, bool fadeout) => _audioAgents[(int)type].Stop(fadeout);

    public void StopAll(bool fadeout)
    {
        foreach (var agent in _audioAgents)
            agent.Stop(fadeout);
    }

    public void Pause(AudioType type) => _audioAgents[(int)type].Pause();

    public void UnPause(AudioType type) => _audioAgents[(int)type].UnPause();

    /// <summary>A further factor on what plays now; the kind's own volume lies on its group already.</summary>
    public void SetVolumeRate(AudioType type, float rate)
    {
        _agentVolumeRate[(int)type] = rate;
        _audioAgents[(int)type].SetVolume(rate);
    }

    public float GetVoluemRate(AudioType type) => _agentVolumeRate[(int)type];

    /// <summary>Loads clips ahead and keeps them.</summary>
    public void PutInAudioPool(IEnumerable<string> list)
    {
        foreach (var path in list)
        {
            if (!AudioClipPool.ContainsKey(path) && ResMgr.Instance.GetAsset(path, false) is { } asset)
                Keep(asset);
        }
    }

    public void RemoveClipFromPool(IEnumerable<string> list)
    {
        foreach (var path in list)
        {
            if (AudioClipPool.Remove(path, out var asset))
                asset.DecRef();
        }
    }

    public void CleanSoundPool() => RemoveClipFromPool([.. AudioClipPool.Keys]);

    /// <summary>Ends all sounds, forgets the clips that were kept, and begins with new channels.</summary>
    public void Restart()
    {
        CleanSoundPool();
        foreach (var agent in _audioAgents)
            agent.Destroy();
        OnLoad();
        SoundEnable = true;
    }

    public override void OnUpdate(float elapseSeconds, float realElapseSeconds)
    {
        foreach (var agent in _audioAgents)
            agent.Update(realElapseSeconds);
    }

    internal void Keep(AssetData asset)
    {
        if (AudioClipPool.TryAdd(asset.Path, asset))
            asset.AddRef();
    }

    protected override void OnLoad()
    {
        for (var type = AudioType.Sound; type < AudioType.Max; type++)
            _audioAgents[(int)type] = new AudioAgent(this, type.ToString(), ChannelCounts[(int)type]);
    }

    private static float DecibelsOf(float volume) => 20 * MathF.Log10(volume);

    private SoundGroup Group(AudioType type) => Mixer.Find(type.ToString())!;

    private void SetVolume(AudioType type, float value)
    {
        value = Math.Clamp(value, LeastVolume, 1);
        _agentVolume[(int)type] = value;
        Group(type).Decibels = DecibelsOf(value);
    }
}
