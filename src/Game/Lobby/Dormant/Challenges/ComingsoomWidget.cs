namespace Vexa.Game.Lobby;

/// <summary>Announces what is to come.</summary>
public sealed partial class ComingsoomWidget : UIWindowWidget;
