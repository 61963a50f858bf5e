namespace Vexa.Game.UI;

/// <summary>Plays a state on an animator that may still be hidden.</summary>
public static class AnimatorExtension
{
    /// <summary>The state plays once the animator shows; until then a later call replaces it.</summary>
    public static void PlayExtension(this Animator animator, string stateName) =>
        animator.Node.GetOrAdd<AnimatorExt>().AnimName = stateName;
}
