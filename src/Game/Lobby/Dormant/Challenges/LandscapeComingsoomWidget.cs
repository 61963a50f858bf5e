namespace Vexa.Game.Lobby;

/// <summary>The same on a wide page.</summary>
public sealed partial class LandscapeComingsoomWidget : UIWindowWidget;
