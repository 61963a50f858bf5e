/*
 * Animates a button's node on pointer news: down shrinks it, up brings it back, and a click plays
 * a sound without touching the size.
 */
using System.Numerics;
using Vexa.Engine;
using Vexa.Engine.UI;

namespace Vexa.Framework;

/// <summary>A button shrinks under the finger and clicks audibly.</summary>
public sealed class ButtonEffect : Component, IPointerHandler
{
    private const string ClickSound = "Sound/Common/Sound_Btn" + AssetEndings.Sound;

    [Setting] private float downScale = 0.9f;
    [Setting] private float downTime = 0.1f;
    [Setting] private bool playSound = true;
    /// <summary>
    /// The size at creation. Both animations aim from it and not from the current size, so quick
    /// repeated presses do not shrink the button further: 2 always goes to 1.8 with a downScale of
    /// 0.9.
    /// </summary>
    [NotCopied] private Vector2 scale = Vector2.One;

    public bool Handles(PointerKind kind) => kind is PointerKind.Down or PointerKind.Up or PointerKind.Click;

    public void Handle(PointerKind kind, PointerEvent news)
    {
        if (kind == PointerKind.Click)
            PlayClick();
        else
            Tween.Of(this).Scale(Node, kind == PointerKind.Down ? scale * downScale : scale, downTime);
    }

    protected override void OnCreated() => scale = Node.Scale;

    /// <summary>
    /// Hiding can cut a press short, so the full size is set directly.
    /// </summary>
    protected override void OnHidden() => Node.Scale = scale;

    /// <summary>The gallery shows buttons without a game that could make sounds.</summary>
    private void PlayClick()
    {
        if (playSound && GameRun.IsRunning)
            AudioMgr.Instance.Play(AudioType.Sound, ClickSound);
    }
}
