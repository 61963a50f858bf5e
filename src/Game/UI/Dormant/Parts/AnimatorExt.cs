namespace Vexa.Game.UI;

/// <summary>Plays one state in its first frame on the screen and takes itself off.</summary>
public sealed class AnimatorExt : Component
{
    [Setting] public string AnimName { get; set; } = "";

    protected override void OnStarted()
    {
        Get<Animator>()?.Play(AnimName);
        Destroy();
    }
}
