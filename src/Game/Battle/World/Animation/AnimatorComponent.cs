namespace Vexa.Game.Battle;

/// <summary>The animator of the entity's node.</summary>
public struct AnimatorComponent
{
    public Animator? animator;
}
