namespace Vexa.Game.Actors;

/// <summary>Casts an actor's skills, one at a time.</summary>
public sealed class KovraPlayerSkillControl : KovraPlayerSubControl
{
    public bool IsDoingSkill { get; private set; }

    public void SkillFinish() => IsDoingSkill = false;
}
