namespace Vexa.Game.Lobby;

/// <summary>The coin rush.</summary>
public sealed class GoldChallengeWidget() : PosterWidget(100101);
