namespace Vexa.Game.Battle.Services;

/// <summary>The merchant of the battlefield.</summary>
public sealed partial class BattleShopService : ServiceBase;
