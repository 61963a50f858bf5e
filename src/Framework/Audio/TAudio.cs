/*
 * Drives one sound source as a small state machine whose state decides what each request may do.
 * Load starts a clip only on a free channel; otherwise the request waits, and a playing sound
 * begins to fade. A pooled, loaded or failed clip ends up in OnAssetLoadComplete, which either
 * plays it or hands over to the waiting request. Update must run regularly, since it advances the
 * fade, notices that a sound has ended and frees a channel whose load came to nothing.
 */
using System.Numerics;
using Vexa.Engine;
using Vexa.Engine.Sound;

namespace Vexa.Framework;

/// <summary>One channel: a new sound waits until the present one has faded out or the load under way has ended.</summary>
public sealed class TAudio
{
    private const float FadeoutDuration = 0.2f;

    private readonly AudioMgr owner;
    private readonly SoundSource _source;
    /// <summary>
    /// The channel holds one reference on this asset, even after the sound has ended, until another
    /// asset replaces it or Destroy runs.
    /// </summary>
    private AssetData? _assetData;
    private Answer? loading;
    private LoadRequest? _pendingLoad;
    private State _state;
    private float _volume = 1;
    private float _nextVolume = 1;
    private float _fadeoutVolume;
    private float _fadeoutTimer;
    private bool _inPool;

    internal TAudio(AudioMgr owner, string group)
    {
        this.owner = owner;
        _source = new Node("Audio", owner.Node).Add<SoundSource>();
        _source.GroupName = group;
    }

    public enum State { None = 0, Loading = 1, Playing = 2, FadingOut = 3, End = 4 }

    public int ID => _source.Id;

    public SoundSource AudioResource => _source;

    /// <summary>
    /// Gives back what was last assigned here; a direct call of SetVolume changes what is heard but
    /// not this value.
    /// </summary>
    public float Volume
    {
        get => _volume;
        set
        {
            _volume = value;
            SetVolume(value);
        }
    }

    /// <summary>
    /// During a fade the new value is only remembered, because it is meant for the follower; Fade
    /// passes it to the source at the end.
    /// </summary>
    public bool IsLoop
    {
        get;
        set
        {
            field = value;
            if (_state != State.FadingOut)
                _source.Loops = value;
        }
    }

    public bool IsPlaying => _source.IsPlaying;

    /// <summary>Free for the next sound.</summary>
    public bool IsFinish => _state is State.None or State.End;

    /// <summary>Seconds since the present sound was asked for.</summary>
    public float Duration { get; private set; }

    /// <summary>Rises with each request on any channel of the kind, waiting ones included.</summary>
    internal int LastRequest { get; set; }

    public float Length => _source.Length;

    public Vector3 Position => _source.Node.Position;

    public void Load(string path, bool bAsync, bool bInPool)
    {
        _inPool = bInPool;
        if (!IsFinish)
        {
            // Only one request can wait: if B and then C are asked for while A plays, B is dropped
            // and C follows A.
            _pendingLoad = new LoadRequest(path, bAsync);
            if (_state == State.Playing)
                FadeOut();
            return;
        }
        Duration = 0;
        // An empty path starts nothing, so asking for one during a sound just fades that sound
        // out.
        if (string.IsNullOrEmpty(path))
            return;
        if (owner.AudioClipPool.TryGetValue(path, out var pooled))
        {
            OnAssetLoadComplete(pooled);
        }
        else if (bAsync)
        {
            _state = State.Loading;
            loading = ResMgr.Instance.GetAssetAsync(path, false, OnAssetLoadComplete, _source);
        }
        else
        {
            OnAssetLoadComplete(ResMgr.Instance.GetAsset(path, false));
        }
    }

    /// <summary>Ends the sound, and whatever was about to follow it.</summary>
    public void Stop(bool fadeout)
    {
        // Cleared first, so that a fade which ends later finds nothing to start.
        _pendingLoad = null;
        if (_state == State.Loading)
            loading?.Cancel();
        if (fadeout && _state == State.Playing)
        {
            FadeOut();
            return;
        }
        if (fadeout && _state == State.FadingOut)
            return;
        _source.Stop();
        if (_state != State.None)
            _state = State.End;
    }

    public void Pause() => _source.Pause();

    public void UnPause() => _source.Resume();

    /// <summary>Changes what is heard until the next sound is asked for. What fades out is left to fade; the change waits for its follower.</summary>
    public void SetVolume(float volume)
    {
        _nextVolume = volume;
        if (_state != State.FadingOut)
            _source.Volume = volume;
    }

    internal void Destroy()
    {
        // Stopping first also cancels a load under way, before the reference and the node are
        // given up.
        Stop(fadeout: false);
        _assetData?.DecRef();
        _assetData = null;
        _source.Node.Destroy();
    }

    internal void Update(float delta)
    {
        Duration += delta;
        switch (_state)
        {
            // The load is over but no completion has changed the state; completing with null frees
            // the channel and starts what waits.
            case State.Loading when loading is { IsOver: true }:
                OnAssetLoadComplete(null);
                break;
            case State.FadingOut:
                Fade(delta);
                break;
            case State.Playing when !_source.IsPlaying:
                _state = State.End;
                break;
        }
    }

    private void FadeOut()
    {
        _fadeoutTimer = FadeoutDuration;
        // Fades from the volume heard now, which may differ from Volume.
        _fadeoutVolume = _source.Volume;
        _state = State.FadingOut;
    }

    private void Fade(float delta)
    {
        _fadeoutTimer -= delta;
        if (_fadeoutTimer > 0)
        {
            // Falls in a straight line: from 0.8 with 0.05 of 0.2 seconds left, the volume is 0.2.
            _source.Volume = _fadeoutTimer * _fadeoutVolume / FadeoutDuration;
            return;
        }
        _source.Stop();
        _state = State.End;
        (_source.Volume, _source.Loops) = (_nextVolume, IsLoop);
        StartPending();
    }

    private void OnAssetLoadComplete(AssetData? asset)
    {
        loading = null;
        // The channel must count as free before StartPending, or Load would put the request back
        // in the queue.
        _state = State.End;
        if (asset is not null && _inPool)
            owner.Keep(asset);
        if (_pendingLoad is not null || asset is null)
        {
            asset?.AddRef();
            asset?.DecRef();
            StartPending();
            return;
        }
        // Taken before the old reference is dropped, so replaying the same asset never lets go of
        // it in between.
        asset.AddRef();
        _assetData?.DecRef();
        _assetData = asset;
        _source.Clip = asset.AssetObject as SoundClip;
        if (_source.Clip is null)
            return;
        _source.Play();
        _state = State.Playing;
    }

    private void StartPending()
    {
        if (_pendingLoad is not { } next)
            return;
        // Must be cleared before Load: a clip that is there at once would otherwise find a request
        // still waiting and start it again without end.
        _pendingLoad = null;
        Load(next.Path, next.IsAsync, false);
    }

    private sealed record LoadRequest(string Path, bool IsAsync);
}
