namespace Vexa.Game.Battle;

/// <summary>Leaves the monster out of searches for enemies.</summary>
public struct FriendComponent;
