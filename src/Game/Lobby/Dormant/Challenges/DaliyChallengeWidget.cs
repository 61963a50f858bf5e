namespace Vexa.Game.Lobby;

/// <summary>The daily challenge.</summary>
public sealed class DaliyChallengeWidget() : PosterWidget(100102);
