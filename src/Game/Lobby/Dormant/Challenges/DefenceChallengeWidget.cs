namespace Vexa.Game.Lobby;

/// <summary>The defence of the camp.</summary>
public sealed class DefenceChallengeWidget() : PosterWidget(100103);
