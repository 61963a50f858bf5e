/*
 * Steps through a list of sprites on the fixed clock and puts the current one on the node's image.
 * The public methods only set the playing flag, the direction and, for Stop and Rewind, the
 * picture; OnFixed does the stepping. Playing in either direction starts from the current picture,
 * not from an end of the list.
 */
using Vexa.Engine.Drawing;
using Vexa.Engine.UI;

namespace Vexa.Game.UI;

/// <summary>Shows one picture after the other on an image.</summary>
public sealed class ImageFrameAnimation : Component
{
    private int mCurFrame;
    private double mDelta;

    /// <summary>Pictures a second.</summary>
    [Setting] public float FPS { get; set; } = 5;

    [Setting] public List<Sprite> SpriteFrames { get; set; } = [];

    [Setting] public bool AutoPlay { get; set; }

    [Setting] public bool Loop { get; set; }

    public bool IsPlaying { get; private set; }

    public bool Foward { get; private set; } = true;

    public void Play() => (IsPlaying, Foward) = (true, true);

    public void PlayReverse() => (IsPlaying, Foward) = (true, false);

    public void Pause() => IsPlaying = false;

    public void Resume() => IsPlaying = true;

    /// <summary>Stands still at the first picture.</summary>
    public void Stop()
    {
        Show(0);
        IsPlaying = false;
    }

    public void Rewind()
    {
        Show(0);
        Play();
    }

    protected override void OnStarted()
    {
        if (AutoPlay)
            Play();
    }

    protected override void OnFixed()
    {
        if (!IsPlaying || SpriteFrames.Count == 0)
            return;
        // Time gathers only while playing, so a pause keeps the part of the wait already spent. At
        // 5 pictures a second a step comes once more than 0.2 seconds have gathered.
        mDelta += Scene.Clocks.Fixed.Delta;
        if (mDelta <= 1 / FPS)
            return;
        mDelta = 0;
        var next = mCurFrame + (Foward ? 1 : -1);
        if (next >= 0 && next < SpriteFrames.Count)
            Show(next);
        else if (Loop)
            Show(Foward ? 0 : SpriteFrames.Count - 1);
        else
            IsPlaying = false;
    }

    private void Show(int frame)
    {
        // The position is kept even when there is no image or sprite to show.
        mCurFrame = frame;
        if (Get<Image>() is not { } image || frame >= SpriteFrames.Count)
            return;
        image.Sprite = SpriteFrames[frame];
        image.SetNativeSize();
    }
}
