namespace Vexa.Game.Flow;

/// <summary>Kinds of battle that the lobby can start.</summary>
public enum WarType
{
    /// <summary>A chapter of the main line.</summary>
    Level = 0,

    /// <summary>Defence.</summary>
    Challenge = 1,
    DayChallenge = 2,
    CoinChallenge = 3,
    PVP = 4,

    /// <summary>A chapter of the world map.</summary>
    AreaChapter = 5,
    EndLess = 6,
}

/// <summary>What a battle is about; it can be both.</summary>
[Flags]
public enum BattleType
{
    None = 0,
    Def = 1,

    /// <summary>Tasks are to be done in it.</summary>
    Task = 2,
}

/// <summary>Easy, hard and hell.</summary>
public enum BattleDiff { Dif1 = 1, Dif2 = 2, Dif3 = 3 }
