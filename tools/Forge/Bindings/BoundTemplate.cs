namespace Vexa.Forge;

/// <summary>A template with the fields that its nodes ask for.</summary>
public sealed record BoundTemplate(string Path, IReadOnlyList<BoundField> Fields);
