namespace Vexa.Game.Battle;

/// <summary>A set of frame clips; the number of a clip is the animation state.</summary>
public sealed class Frame : IAsset, IResourceContent
{
    private readonly FrameUVInfo[][] frames;
    private readonly Dictionary<string, int> nameStateDic = [];

    public Frame(RenderLayer rendererLayer, params FrameClipInfo[] clips)
    {
        (this.rendererLayer, this.clips) = (rendererLayer, clips);
        frames = Array.ConvertAll(clips, static clip => Array.ConvertAll(clip.sprites, FrameUVInfo.Of));
        for (var state = 0; state < clips.Length; state++)
            nameStateDic.TryAdd(clips[state].name, state);
    }

    public RenderLayer rendererLayer { get; }

    public FrameClipInfo[] clips { get; }

    /// <summary>There is only one picture to show.</summary>
    public bool IsStill => clips is [{ sprites.Length: 1 }];

    /// <summary>A collision box of its own; without one it is what lies inside the first sprite's borders.</summary>
    public ContentBorder? Border { get; init; }

    /// <summary>The frame shown at a time of a clip; a clip without length shows its last.</summary>
    public static int IndexAt(float time, float during, int length)
    {
        var share = time / during;
        return Math.Clamp((int)((share < 1 ? share : 1) * length), 0, Math.Max(0, length - 1));
    }

    public int GetStateIndex(int state, float time) => IndexAt(time, clips[state].during, clips[state].sprites.Length);

    /// <summary>None past the end of the clip.</summary>
    public FrameUVInfo? GetSpriteUVInfo(int state, int stateIndex) =>
        state < frames.Length && stateIndex < frames[state].Length ? frames[state][stateIndex] : null;

    public FrameUVInfo? GetSpriteUVInfo(int state, float time) => GetSpriteUVInfo(state, GetStateIndex(state, time));

    public FrameClipInfo GetClipsByState(int state) => clips[state];

    /// <summary>The clip of that name, or else the first.</summary>
    public int GetAnimStateByName(string name) => nameStateDic.GetValueOrDefault(name);

    public ContentBorder GetBorder() => Border ?? frames[0][0].border;

    public float GetDuration() => clips[0].during;
}
