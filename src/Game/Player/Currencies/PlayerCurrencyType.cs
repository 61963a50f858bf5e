namespace Vexa.Game.Player;

/// <summary>What a player holds an amount of outside the bag.</summary>
public enum PlayerCurrencyType
{
    Level = 0,
    Exp = 1,
    GoldCoin = 2,
    Diamonds = 3,
    Energy = 4,
    ReviveCoin = 5,
    TalentPoint = 6,
    ChallengePoint = 7,
    EndlessChallengePoint = 8,
}
