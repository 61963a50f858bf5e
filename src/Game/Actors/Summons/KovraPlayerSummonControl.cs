namespace Vexa.Game.Actors;

/// <summary>What an actor's skills have put into the world.</summary>
public sealed class KovraPlayerSummonControl : KovraPlayerSubControl;
