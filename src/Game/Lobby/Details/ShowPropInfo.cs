namespace Vexa.Game.Lobby;

/// <summary>What a window of details gets; which fields count depends on the <see cref="ShowPropType"/>.</summary>
public readonly record struct ShowPropInfo(ShowPropType type)
{
    /// <summary>The piece or gem that the player has, else the item.</summary>
    public int ParamInt1 { get; init; }

    /// <summary>For sale: the item. Else the level.</summary>
    public int ParamInt2 { get; init; }

    /// <summary>How many of it.</summary>
    public int ParamInt3 { get; init; }

    /// <summary>In what its price is paid.</summary>
    public int ParamInt4 { get; init; }

    /// <summary>The price.</summary>
    public int ParamInt5 { get; init; }
    public PropQuality ParamQuality1 { get; init; }
    public IReadOnlyList<int>? ParamIntArr1 { get; init; }
    public IReadOnlyList<PropInfo>? ParamPropInfo1 { get; init; }
    public DrawCardPoolType ParamPoolType1 { get; init; }

    /// <summary>Runs when the player buys.</summary>
    public Action? CallBack { get; init; }
}
