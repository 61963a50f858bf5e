namespace Vexa.Engine.Drawing;

/// <summary>Neighbours in the order that go to the graphics card in one call, with the textures they take turns in and the round area that holds them all.</summary>
internal readonly record struct Batch(int View, int FirstQuad, int Quads, int FirstTexture, int Textures, bool HasEffects, RoundLimit Round);
