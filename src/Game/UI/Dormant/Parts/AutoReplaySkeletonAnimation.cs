namespace Vexa.Game.UI;

/// <summary>Plays a figure's clip from its beginning each time the node shows.</summary>
public sealed class AutoReplaySkeletonAnimation : Component
{
    [Setting] public string animationName { get; set; } = "";

    protected override void OnShown() => Replay();

    protected override void OnHidden() => Replay();

    private void Replay()
    {
        if (Get<Figure>() is not { } figure)
            return;
        var runs = figure.Player.ClipOn(0)?.Name == animationName;
        figure.Player.Play(animationName, from: 0, loops: runs ? null : false);
    }
}
