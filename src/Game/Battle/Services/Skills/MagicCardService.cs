namespace Vexa.Game.Battle.Services;

/// <summary>Keeps the magic cards that are awake.</summary>
public sealed partial class MagicCardService : ServiceBase;
