namespace Vexa.Server;

/// <summary>A player's points on a board, with the description that others see beside them.</summary>
internal sealed record Score(int Board, int Player, int Points, string Description, long Time);
