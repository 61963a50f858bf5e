namespace Vexa.Game.Battle.Services;

/// <summary>Offers skills and keeps those that were picked.</summary>
public sealed partial class SkillGroupService : ServiceBase;
