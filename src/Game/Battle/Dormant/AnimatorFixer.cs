namespace Vexa.Game.Battle;

/// <summary>Lets an animator go on as fast as it was when it was hidden.</summary>
public sealed class AnimatorFixer : Component
{
    [NotCopied] private float? oldSpeed;

    protected override void OnShown()
    {
        if (oldSpeed is { } speed)
            Get<Animator>()?.Speed = speed;
    }

    protected override void OnHidden() => oldSpeed = Get<Animator>()?.Speed;
}
