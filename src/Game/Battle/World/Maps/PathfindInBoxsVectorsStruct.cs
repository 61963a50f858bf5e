namespace Vexa.Game.Battle;

/// <summary>Something that blocks the way: its four corners, and the id by which it is changed or removed.</summary>
public readonly record struct PathfindInBoxsVectorsStruct(Vector2[] point, int id);
