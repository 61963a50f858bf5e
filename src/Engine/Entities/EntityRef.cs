namespace Vexa.Engine.Entities;

/// <summary>An entity that is told apart from a later one with the same id.</summary>
public readonly record struct EntityRef(int Id, int Generation);
