namespace Vexa.Game.Player;

/// <summary>A part of the player's save is there but makes no sense.</summary>
public sealed class UnreadableRecordException(string name, Exception cause) : Exception($"The player's {name} cannot be read.", cause);
