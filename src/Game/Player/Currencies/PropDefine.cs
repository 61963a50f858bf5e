namespace Vexa.Game.Player;

/// <summary>Items that the code knows by name.</summary>
public enum PropDefine
{
    Diamonds = 1001001,
    GoldCoin = 1001002,
    Enegry = 1001003,
    ReviveCoin = 1001004,
    TalentPoint = 1001005,

    /// <summary>The player's experience.</summary>
    Exp = 1001006,

    /// <summary>Gold for so many hours of patrol.</summary>
    PatrolGold = 1001007,
    ChallengePoin = 1001008,
    EndlessKey = 1001010,

    /// <summary>Draws a magic card.</summary>
    SummonTicket = 1001011,

    /// <summary>The common key.</summary>
    NormalKey = 2001001,
    HeightKey = 2001002,

    /// <summary>Pays in battle.</summary>
    BattleCoin = 2001006,

    /// <summary>Battle coins as a reward of the lobby.</summary>
    BattleCoinHandful = 2001007,

    /// <summary>Points of the present season.</summary>
    SeasonCoin = 2006004,
    HeroStar = 4001999,
}
