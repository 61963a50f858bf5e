namespace Vexa.Game.Actors;

/// <summary>Shows that something was taken off; nothing more.</summary>
public sealed class KovraBuffComputeDispel : KovraBuffCompute;

/// <summary>Shows that its bearer looks different; nothing more.</summary>
public sealed class KovraBuffComputeDeformation : KovraBuffCompute;
