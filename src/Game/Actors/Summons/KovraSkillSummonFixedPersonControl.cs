namespace Vexa.Game.Actors;

/// <summary>Only stands for somebody; it does nothing.</summary>
public sealed class KovraSkillSummonFixedPersonControl : KovraSummonBaseControl;

/// <summary>No skill makes it yet.</summary>
public sealed class KovraSkillSummonCatapultControl : KovraSummonBaseControl;
