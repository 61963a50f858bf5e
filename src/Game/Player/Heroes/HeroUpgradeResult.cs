namespace Vexa.Game.Player;

/// <summary>How the raising of a hero ended.</summary>
public enum HeroUpgradeResult
{
    Success = 0,

    /// <summary>The player has too little; he has been told of what.</summary>
    Insufficient1 = 1,
    Insufficient2 = 2,
    NeedEvolution = 3,
    Max = 4,
    Error = 5,
}
