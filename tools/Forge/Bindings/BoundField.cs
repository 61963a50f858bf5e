namespace Vexa.Forge;

/// <summary>A node whose name begins with m_, and the field that leads to it.</summary>
public sealed record BoundField(string Name, string Type, string Path, string Place);
