namespace Vexa.Game.Battle;

/// <summary>The side that a unit is on.</summary>
public enum CharacterCamp { HERO = 0, MONSTER = 1, NEUTRAL = 2 }
