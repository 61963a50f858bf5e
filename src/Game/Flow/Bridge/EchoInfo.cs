namespace Vexa.Game.Flow;

/// <summary>Which battle it is: goes into the fight with the hero, and comes back with the result.</summary>
public readonly record struct EchoInfo
{
    public WarType Type { get; init; }
    public BattleType Tag { get; init; }
    public BattleDiff Dif { get; init; }

    /// <summary>The chapter, floor or stage.</summary>
    public int Index { get; init; }

    /// <summary>Row of the map.</summary>
    public int MapID { get; init; }

    /// <summary>A new player's first battle.</summary>
    public bool Novice { get; init; }
}
