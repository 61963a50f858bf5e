namespace Vexa.Game.Battle.Screens;

/// <summary>Whose skill a button serves.</summary>
public enum UseType
{
    ActiveSkill,
    WeaponSkill,
}
