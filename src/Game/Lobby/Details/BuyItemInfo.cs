namespace Vexa.Game.Lobby;

/// <summary>Something for sale, and its price.</summary>
public readonly record struct BuyItemInfo(int PropID, int PropCount, PropQuality Quality, int CostID, int CostCount);
