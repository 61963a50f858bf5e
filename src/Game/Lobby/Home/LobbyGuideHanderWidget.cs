namespace Vexa.Game.Lobby;

/// <summary>A hand that points at something in the lobby.</summary>
public sealed class LobbyGuideHanderWidget : UIWindowWidget;
