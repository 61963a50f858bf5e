namespace Vexa.Forge;

/// <summary>What a look at the content has found: a line for each thing, with file and line.</summary>
/// <param name="Mistakes">What would harm the game.</param>
/// <param name="Remarks">What harms nobody while the game is being built, but waits for a use or has lost it.</param>
public sealed record Findings(IReadOnlyList<string> Mistakes, IReadOnlyList<string> Remarks);
