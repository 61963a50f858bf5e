namespace Vexa.Game.Lobby;

/// <summary>The daily challenge on a wide page.</summary>
public sealed class LandscapeDaliyChallengeWidget() : PosterWidget(100102);
