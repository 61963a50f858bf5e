namespace Vexa.Game.Battle.Services;

/// <summary>Lays out numbers that fly up.</summary>
public sealed partial class TextService : ServiceBase;
