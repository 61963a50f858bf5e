namespace Vexa.Game.Actors;

/// <summary>The passive skills of an actor.</summary>
public sealed class KovraPlayerPassiveSkillControl : KovraPlayerSubControl;
