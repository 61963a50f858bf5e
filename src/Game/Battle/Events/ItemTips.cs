namespace Vexa.Game.Battle;

/// <summary>A pick-up that the edge of the screen points to.</summary>
public readonly record struct ItemTips(int id, Vector2 position, float distance);
