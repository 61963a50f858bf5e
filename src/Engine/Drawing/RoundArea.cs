namespace Vexa.Engine.Drawing;

/// <summary>An upright rectangle of the world with round corners; nothing shows outside.</summary>
public sealed record RoundArea(Rect Area, float Radius);
