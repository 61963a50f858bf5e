namespace Vexa.Game.Player;

/// <summary>The price of raising a piece: gold, and drawings by their items.</summary>
public readonly record struct EquipmentUpMat(float GoldCoin, IReadOnlyDictionary<int, int> PropDic);
