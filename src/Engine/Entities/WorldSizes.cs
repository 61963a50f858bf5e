namespace Vexa.Engine.Entities;

/// <summary>Room that a world starts with; it grows as needed, and 0 asks for the default.</summary>
public readonly record struct WorldSizes(
    int Entities = 0,
    int RecycledEntities = 0,
    int Pools = 0,
    int Filters = 0,
    int Records = 0,
    int RecycledRecords = 0)
{
    internal static int Or(int size, int standard) => size > 0 ? size : standard;
}
